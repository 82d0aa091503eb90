import { type Id, type JsonObject, text } from '~/core/src/models/model';
import { CommentCounts } from '~/core/src/models/workbench/comment_count_model';
import { CommentPage } from '~/core/src/models/workbench/comment_list_model';
import { get, post } from '~/core/src/networking/base_api';

/** Calls of the workbench and the help page. */
export const WorkBenchService = {
  /** The address of the help page. */
  getHelpUrl: get('system/help', text()),

  getCommentList: post('comment/list', CommentPage).takes<{ repo_id: Id[]; keywords: string; state: number }>(),
  getCommentCount: get('comment/count/{repo_id}', CommentCounts, { fresh: true }),
  /** Changes the states of a list of comments. It has succeeded only if the data is "update succ". */
  commentUpdate: post('comment/update', text(), { bodyOf: 'comments' }).takes<{ comments: JsonObject[] }>(),

  /** Refused with code 20022 if the user has no access to official accounts. */
  checkRepositoryInfo: get('repository/info', undefined, { fresh: true }).takes<{ type: 'private' | 'pub' | 'mp' }>(),
};
