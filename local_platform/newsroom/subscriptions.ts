import type { OwnCall } from '../endpoint';
import { now, readTime, writeTime } from '../time';
import { addressOf } from './addresses';
import { noticesOf } from './notices';
import { isPublished } from './publications';

/** The channels that people can follow. Some are only shown in other apps. */
export const channels = [
  { id: 1, msg_type: 'approval', title: '审批助手', desc: '待您审批和已有结果的内容', is_default: true },
  { id: 2, msg_type: 'mp_approval', title: '墨汀号审批', desc: '移动审批，高效处理', is_default: false },
  { id: 3, msg_type: 'daily', title: '今日动态', desc: '全社每小时发布的新闻', is_default: false },
  { id: 4, msg_type: 'work', title: '工作小助手', desc: '打印好的审批单', is_default: true },
  { id: 5, msg_type: 'portrait', title: '每日画像', desc: '读者每天在看什么', is_default: false },
  { id: 6, msg_type: 'security', title: '安全助手', desc: '账号的登录和变更', is_default: true },
  { id: 7, msg_type: 'email', title: '私信', desc: '', is_default: true },
];

const midnight = () => readTime(`${writeTime(now()).slice(0, 10)} 00:00:00`);

type Latest = { time: number; msg: object };
type News = { latest?: Latest | undefined; unread: number };

function approvalNews({ newsroom, person }: OwnCall, type: 'approval' | 'work'): News {
  const notices = noticesOf(newsroom, person).filter((one) => one.msg_type === type);
  const [notice] = notices;
  const unread = notices.filter((one) => !one.isRead).length;
  if (!notice) return { unread };
  const { event, approval, produce_time: time } = notice;
  const slogan = `${approval.starter.alias}的审批单已生成`;
  const msg = type === 'work' ? { slogan } : { sender: approval.starter.alias, approval_type: event };
  return { latest: { time, msg }, unread };
}

/** The latest notice of each channel, and the number of notices since `readAt`. */
const news: Record<string, (call: OwnCall, readAt: number) => News> = {
  approval: (call) => approvalNews(call, 'approval'),
  work: (call) => approvalNews(call, 'work'),
  daily({ newsroom }, readAt) {
    const standing = newsroom.publications.filter(isPublished).sort((a, b) => b.updated_at - a.updated_at);
    const [first] = standing;
    const today = standing.filter((one) => one.updated_at >= midnight()).length;
    const msg = { type: '新闻', title: `今日已发布${today}条` };
    return {
      latest: first && { time: first.updated_at, msg },
      unread: standing.filter((one) => one.updated_at > readAt).length,
    };
  },
  portrait: (_, readAt) => ({
    latest: { time: midnight(), msg: { slogan: '您昨天的内容画像已生成' } },
    unread: Number(midnight() > readAt),
  }),
  security({ newsroom, person }, readAt) {
    const logs = newsroom.safetyLogs.filter((one) => one.person === person);
    const last = logs.at(-1);
    const slogan = last?.type ? '您的账号信息已变更' : '您的账号在新设备上登录';
    return { latest: last && { time: last.at, msg: { slogan } }, unread: logs.filter((one) => one.at > readAt).length };
  },
  mp_approval({ newsroom }, readAt) {
    const [latest] = newsroom.submissions;
    const msg = { sender: latest?.account.name, approval_type: 'approval_msg' };
    return {
      latest: latest && { time: latest.commit_time, msg },
      unread: newsroom.submissions.filter((one) => one.commit_time > readAt).length,
    };
  },
};

/** For the channel of official accounts the app sends 0 instead of its id. */
export const channelCalled = (id: number) => channels.find((one) => one.id === (id || 2));

export const isFollowed = ({ newsroom, person }: OwnCall, id: number): boolean =>
  !newsroom.left.has(`${person.uid} ${id}`);

/** The channels that a person follows, with their latest notices. */
export const followedBy = (call: OwnCall) =>
  channels
    .filter(({ id }) => isFollowed(call, id))
    .map(({ id, msg_type, title, is_default }) => {
      const readAt = call.newsroom.readAt.get(`${call.person.uid} ${msg_type}`) ?? now() - 1800;
      const { latest, unread } = news[msg_type]?.(call, readAt) ?? { unread: 0 };
      return {
        name: title,
        msg_type,
        default_slogan: '',
        msg: latest?.msg ?? null,
        time: latest?.time ?? null,
        avatar: addressOf(`pictures/list/${id}.svg`),
        unread_count: unread,
        is_default: Number(is_default),
        assistant_id: id,
      };
    });

/** Marks all notices of a type as read. */
export function markRead({ newsroom, person }: OwnCall, msg_type: string): void {
  newsroom.readAt.set(`${person.uid} ${msg_type}`, now());
  for (const one of noticesOf(newsroom, person)) if (one.msg_type === msg_type) one.isRead = true;
}
