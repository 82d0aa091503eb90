import { bool, id, int, json, list, model, one, text } from '~/core/src/models/model';

/** The starter or an approver. */
export class Info extends model('Info', {
  uid: text(),
  userid: id(),
  userAlias: text('user_alias'),
  userAvatar: text('user_avatar'),
  msg: text(),
  status: int(),
}) {}

/** One approver of a step, with their own decision. */
export class UsersStatus extends model('UsersStatus', {
  userNodeId: id('user_node_id'),
  userId: text('user_id'),
  userInfo: one(Info, 'user_info').or(new Info()),
  status: int(),
}) {}

/** One step of an approval. `nextIndex` holds the next step as JSON that is not read yet. */
export class ProcessIndex extends model('ProcessIndex', {
  index: int(),
  nodeStatus: int('node_status'),
  usersStatus: list(UsersStatus, 'users_status'),
  nextIndex: json('next_index'),
  /** True when one approver decides for all. */
  dependent: bool(),
  updatedAt: int('updated_at'),
  updateDate: int(),
  msg: text(),
  rejectStr: text(),
}) {}

export class ApprovalDetailStatusModel extends model('ApprovalDetailStatusModel', {
  name: text(),
  processType: int('process_type'),
  approvalType: int('approval_type'),
  lastIndex: int('last_index'),
  createBy: text('create_by'),
  createByInfo: one(Info, 'create_by_info').required,
  processIndexes: list(ProcessIndex).required,
}) {}

/** The steps in order. The first is left out if it has no approvers; a later one without approvers ends the list. */
export function stepsOf({ processIndexes: [first] }: { processIndexes: ProcessIndex[] }): ProcessIndex[] {
  const steps = first?.usersStatus ? [first] : [];
  for (let step = first && after(first); step?.usersStatus; step = after(step)) steps.push(step);
  return steps;
}

/** The next step; undefined if there is none or it can't be read. */
function after({ nextIndex }: ProcessIndex): ProcessIndex | undefined {
  const next = Array.isArray(nextIndex) ? (nextIndex[0] as unknown) : undefined;
  try {
    return next === undefined ? undefined : ProcessIndex.fromJson(next);
  } catch {
    return undefined;
  }
}
