import { KelvoDateUtil } from './date_util';

test('date texts and seconds in every form', () => {
  const time = '2021-09-03T06:05:09Z';
  expect(KelvoDateUtil.getFormatTimeDetail(time)).toBe('2021年09月03日 14:05');
  expect(KelvoDateUtil.getFormatTimeDetail(time, { hasYear: false })).toBe('09月03日 14:05');
  expect(KelvoDateUtil.getFormatTimeOperation(time)).toBe('2021.09.03 14:05');
  expect(KelvoDateUtil.getFormatTimeYMD(time)).toBe('2021年09月03日');
  expect(KelvoDateUtil.getFormatTimeLive(time)).toBe('2021.09.03 14:05');
  expect(KelvoDateUtil.getFormatTime(time)).toBe('2021-09-03 14:05:09');
  expect(KelvoDateUtil.getYMDHNSFormat(1630649109)).toBe('2021-09-03 14:05:09');
  expect(KelvoDateUtil.getYMDHNSFormat('1630649109')).toBe('2021-09-03 14:05:09');
});

test('an invalid time is shown as two dashes', () => {
  for (const text of [undefined, null, '', '0', 'soon']) {
    expect(KelvoDateUtil.getFormatTimeDetail(text)).toBe('- -');
    expect(KelvoDateUtil.getCommonTimeAgo(text)).toBe('- -');
    expect(KelvoDateUtil.getYMDHNSFormat(text === '0' ? '1.5' : text)).toBe('- -');
  }
  expect(KelvoDateUtil.getSubscribeTimeAgo(undefined)).toBe('');
});

const MINUTE = 60;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;
test.each([
  [-HOUR, '1秒前'],
  [44, '1秒前'],
  [45, '约1分钟前'],
  [90, '2分钟前'],
  [44 * MINUTE + 40, '45分钟前'],
  [45 * MINUTE, '约1小时前'],
  [90 * MINUTE, '约2小时前'],
  [23 * HOUR + 40 * MINUTE, '约24小时前'],
  [47 * HOUR, '约1天前'],
  [29 * DAY + 13 * HOUR, '约30日前'],
  [30 * DAY, '约1个月前'],
  [60 * DAY, '约2月前'],
  [729 * DAY, '约1年前'],
  [730 * DAY, '约2年前'],
])('%d seconds ago', (seconds, shown) => {
  const now = Date.UTC(2024, 2, 5);
  jest.useFakeTimers({ now });
  expect(KelvoDateUtil.getSubscribeTimeAgo(now / 1000 - seconds)).toBe(shown);
  expect(KelvoDateUtil.getCommonTimeAgo(new Date(now - seconds * 1000).toISOString())).toBe(shown);
  jest.useRealTimers();
});
