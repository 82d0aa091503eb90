import type { OwnCall } from '../endpoint';
import { now } from '../time';
import { addressOf } from './addresses';
import { noticesOf, unreadOf } from './notices';
import { isStanding } from './publications';

/** Channels that one can follow. Some are for other apps. */
const channels = [
  { id: 1, msg_type: 'approval', title: '审批助手' },
  { id: 2, msg_type: 'mp_approval', title: '墨汀号审批' },
  { id: 3, msg_type: 'daily', title: '今日动态' },
  { id: 4, msg_type: 'work', title: '工作小助手' },
  { id: 5, msg_type: 'portrait', title: '每日画像' },
  { id: 6, msg_type: 'security', title: '安全助手' },
  { id: 7, msg_type: 'email', title: '私信' },
];

type Latest = { time: number; msg: object };

/** The latest message of each kind of channel. */
const latest: Record<string, (call: OwnCall) => Latest | undefined> = {
  approval({ newsroom, person }) {
    const notice = noticesOf(newsroom, person).find((one) => one.msg_type === 'approval');
    const sender = notice?.approval.starter.alias;
    return notice && { time: notice.produce_time, msg: { sender, approval_type: notice.event } };
  },
  work({ newsroom, person }) {
    const notice = noticesOf(newsroom, person).find((one) => one.msg_type === 'work');
    return notice && { time: notice.produce_time, msg: { slogan: `审批单已生成：${notice.approval.name}` } };
  },
  daily({ newsroom }) {
    const news = newsroom.publications.find(isStanding);
    return news && { time: news.updated_at, msg: { type: '要闻', title: news.content.alias } };
  },
  mp_approval({ newsroom }) {
    const [latest] = newsroom.submissions;
    return latest && { time: latest.commit_time, msg: { sender: latest.account.name, approval_type: 'approval_msg' } };
  },
  portrait: () => ({ time: now() - 9 * 3600, msg: { slogan: '您昨天的内容画像已生成' } }),
  security: () => ({ time: now() - 30 * 3600, msg: { slogan: '您的账号在新设备上登录' } }),
};

/** The channels that somebody follows, as the app lists them. */
export const followedBy = (call: OwnCall) =>
  channels.map(({ id, msg_type, title }) => {
    const { time = null, msg = null } = latest[msg_type]?.(call) ?? {};
    return {
      name: title,
      msg_type,
      default_slogan: '',
      msg,
      time,
      avatar: addressOf(`pictures/list/${id}.svg`),
      unread_count: unreadOf(call.newsroom, call.person, msg_type),
      is_default: 1,
      assistant_id: id,
    };
  });
