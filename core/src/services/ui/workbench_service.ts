import { type Id, type JsonObject, text } from '~/core/src/models/model';
import { CommentCounts } from '~/core/src/models/workbench/comment_count_model';
import { CommentPage } from '~/core/src/models/workbench/comment_list_model';
import { get, post } from '~/core/src/networking/base_api';

/** What the workbench and the help page ask the platform for. */
export const WorkBenchService = {
  /** The address of the help page. */
  getHelpUrl: get('system/help', text()),

  getCommentList: post('comment/list', CommentPage).takes<{ repo_id: Id[]; keywords: string; state: number }>(),
  getCommentCount: get('comment/count/{repo_id}', CommentCounts, { fresh: true }),
  /** Changes the states of a list of comments. Only "update succ" says that it has. */
  commentUpdate: post('comment/update', text(), { bodyOf: 'comments' }).takes<{ comments: JsonObject[] }>(),

  /** Refused with 20022 where official accounts are none of the user's business. */
  checkRepositoryInfo: get('repository/info', undefined, { fresh: true }).takes<{ type: 'private' | 'pub' | 'mp' }>(),
};
