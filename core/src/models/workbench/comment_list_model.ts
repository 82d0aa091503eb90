import { id, int, list, model, one, text } from '~/core/src/models/model';

/** Who wrote a comment. */
class OwnerUser extends model('OwnerUser', { userId: text('user_id'), alias: text(), avatar: text() }) {}

/** What a reader wrote below a published piece. */
export class CommentListModel extends model('CommentListModel', {
  id: id(),
  /** Identifies the comment in changes. */
  gid: text(),
  ownerUser: one(OwnerUser, 'owner_user'),
  commentType: int('comment_type'),
  catalog: text(),
  series: text(),
  mediaId: id('media_id'),
  content: text(),
  state: int(),
  /** The title of the piece. */
  title: text(),
  listId: id('list_id'),
  listAlias: text('list_alias'),
  /** In seconds. */
  createdAt: int('created_at'),
  repoId: id('repo_id'),
}) {}

export class CommentPage extends model('CommentPage', { comments: list(CommentListModel).or([]) }) {}
