import { int, model, text } from '~/core/src/models/model';

/** The number of unread notices of one type. */
export class NoticeCount extends model('NoticeCount', {
  msgType: text('msg_type'),
  unreadCount: int('unread_count'),
}) {}
