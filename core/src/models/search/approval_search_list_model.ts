import { bool, id, int, json, list, model, one, text } from '~/core/src/models/model';

class ApprovalSearchUser extends model('User', {
  uid: text(),
  userid: id(),
  userAlias: text('user_alias'),
  userAvatar: text('user_avatar'),
}) {}

/** A step that waits for a decision. */
class ApprovalSearchProcess extends model('CurrentProcesses', {
  id: id(),
  uid: list(text).or([]),
  users: list(ApprovalSearchUser).omitNull,
  name: text(),
  nodeStatus: int('node_status'),
  dependent: bool(),
}) {}

/** An approval that a search has found. */
export class ApprovalSearchData extends model('ApprovalSearchData', {
  workflowId: text('workflow_id'),
  processType: int('process_type'),
  name: text(),
  status: int(),
  uid: text(),
  user: one(ApprovalSearchUser).omitNull,
  categoryInfo: json('category_info'),
  createdAt: int('created_at'),
  updatedAt: int('updated_at'),
  currentProcesses: list(ApprovalSearchProcess, 'current_processes').omitNull,
  approvalType: int('approval_type'),
  postTo: text('post_to'),
  approvalRatio: text('approval_ratio'),
  untilNow: text('until_now'),
}) {}

export class ApprovalSearchListModel extends model('ApprovalSearchListModel', {
  count: int(),
  data: list(ApprovalSearchData).omitNull,
}) {}
