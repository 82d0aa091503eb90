import { int, model, text } from '~/core/src/models/model';

/** How many notices of a type wait to be read. */
export class NoticeCount extends model('NoticeCount', {
  msgType: text('msg_type'),
  unreadCount: int('unread_count'),
}) {}
