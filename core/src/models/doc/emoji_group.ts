import { id, int, list, model, text } from '~/core/src/models/model';

class Emoji extends model('Emoji', { id: id(), url: text(), name: text() }) {}

/** The emojis with which readers can react to a piece. */
export class EmojiGroupModel extends model('EmojiGroupModel', {
  id: text(),
  groupName: text('group_name'),
  emojis: list(Emoji),
  createAt: int('create_at'),
  modifyAt: int('modify_at'),
}) {}
