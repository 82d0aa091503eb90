import { parseDate } from './parse_date';

type Time = Date | string | null | undefined;
type Seconds = number | string | null | undefined;

/** Formats the server's times, which are date texts or seconds since 1970. */
export const KelvoDateUtil = {
  getFormatTimeDetail: (time: Time, { hasYear = true } = {}) =>
    formatTime(time, hasYear ? 'YYYY年MM月DD日 hh:mm' : 'MM月DD日 hh:mm'),
  getFormatTimeOperation: (time: Time) => formatTime(time, 'YYYY.MM.DD hh:mm'),
  getFormatTimeYMD: (time: Time) => formatTime(time, 'YYYY年MM月DD日'),
  getFormatTimeLive: (time: Time) => formatTime(time, 'YYYY.MM.DD hh:mm'),
  getFormatTime: (time: Time) => formatTime(time, 'YYYY-MM-DD hh:mm:ss'),
  getYMDHNSFormat: (seconds: Seconds) => formatTime(ofSeconds(seconds), 'YYYY-MM-DD hh:mm:ss'),
  getCommonTimeAgo: (time: Time) => timeAgo(dateOf(time)),
  getSubscribeTimeAgo: (seconds: Seconds, now?: number) => (seconds == null ? '' : timeAgo(ofSeconds(seconds), now)),
};

const UNREADABLE = '- -';

const dateOf = (time: Time) => (time instanceof Date ? time : parseDate(time ?? ''));
const ofSeconds = (seconds: Seconds) => new Date(/^-?\d+$/.test(`${seconds}`) ? Number(seconds) * 1000 : Number.NaN);

/** Formats a time in the local time zone with YYYY, MM, DD, hh, mm and ss; "- -" for an invalid time. */
export function formatTime(time: Time, form: string) {
  const date = dateOf(time);
  if (Number.isNaN(date.getTime())) return UNREADABLE;
  const parts: Record<string, number> = {
    YYYY: date.getFullYear(),
    MM: date.getMonth() + 1,
    DD: date.getDate(),
    hh: date.getHours(),
    mm: date.getMinutes(),
    ss: date.getSeconds(),
  };
  return form.replace(/YYYY|MM|DD|hh|mm|ss/g, (part) => `${parts[part]}`.padStart(part.length, '0'));
}

function timeAgo(date: Date, now = Date.now()) {
  const seconds = (now - date.getTime()) / 1000;
  const minutes = seconds / 60;
  const hours = minutes / 60;
  const days = hours / 24;
  if (Number.isNaN(seconds)) return UNREADABLE;
  if (seconds < 45) return '1秒前';
  if (seconds < 90) return '约1分钟前';
  if (minutes < 45) return `${Math.round(minutes)}分钟前`;
  if (minutes < 90) return '约1小时前';
  if (hours < 24) return `约${Math.round(hours)}小时前`;
  if (hours < 48) return '约1天前';
  if (days < 30) return `约${Math.round(days)}日前`;
  if (days < 60) return '约1个月前';
  if (days < 365) return `约${Math.round(days / 30)}月前`;
  if (days < 730) return '约1年前';
  return `约${Math.round(days / 365)}年前`;
}
