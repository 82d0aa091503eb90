import { int, list, model } from '~/core/src/models/model';

/** How many comments are in a state. Counts number the states in their own way: see `CommentState`. */
class CommentCountModel extends model('CommentCountModel', { state: int(), count: int() }) {}

export class CommentCounts extends model('CommentCounts', {
  commentCounts: list(CommentCountModel, 'comment_counts').required,
}) {}
