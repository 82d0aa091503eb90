import { int, list, model } from '~/core/src/models/model';

/** The number of comments in a state. The numbers of the states differ from those in the comments: see `CommentState`. */
class CommentCountModel extends model('CommentCountModel', { state: int(), count: int() }) {}

export class CommentCounts extends model('CommentCounts', {
  commentCounts: list(CommentCountModel, 'comment_counts').required,
}) {}
