import { id, int, model, one, text } from '~/core/src/models/model';
import { approvalText, isAboutApprovals } from './notice_message';

/** The latest message of a channel. */
class Msg extends model('Msg', {
  sender: text(),
  /** What has happened to an approval. */
  approvalType: text('approval_type'),
  pid: text(),
  state: int(),
  slogan: text(),
  /** The section of a piece of news. */
  type: text(),
  title: text(),
}) {}

/** A channel that the user follows. */
export class NoticeSubscribe extends model('NoticeSubscribe', {
  name: text(),
  msgType: text('msg_type'),
  /** Shown instead of the latest message, unless it is empty. */
  defaultSlogan: text('default_slogan'),
  msg: one(Msg),
  /** The time of the latest message, in seconds. */
  time: int(),
  avatar: text(),
  unreadCount: int('unread_count').or(0),
  isDefault: int('is_default'),
  id: id('assistant_id'),
}) {
  /** The latest message in one line. */
  get wsgText(): string {
    const { defaultSlogan, msgType, msg } = this;
    if (defaultSlogan || !msg) return defaultSlogan ?? '';
    if (isAboutApprovals(msgType)) return approvalText(msg.approvalType, msg.sender) ?? '';
    if (msgType === 'daily') return `${msg.type ? `【${msg.type}】` : ''}${msg.title ?? ''}`;
    return msg.slogan ?? '';
  }
}
