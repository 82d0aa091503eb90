import { CurrentProcesses } from '~/core/src/models/approval/approval_detail_logs';
import { id, int, type JsonObject, kind, list, model, one, text } from '~/core/src/models/model';

/** A text that is read as null unless it is one of `known`. */
const oneOf = (...known: string[]) =>
  kind<string | null>('text', (json) => (typeof json === 'string' ? (known.includes(json) ? json : null) : undefined));

/** Renames a key. These models write it under another name than they read. */
const renamed = (json: JsonObject, from: string, to: string): JsonObject =>
  Object.fromEntries(Object.entries(json).map(([key, value]) => [key === from ? to : key, value]));

class UserModel extends model('UserModel', { uid: text(), updatedAt: int('updated_at') }) {}

class ProcessLogs extends model('ProcessLogs', {
  id: int(),
  msg: text(),
  users: list(UserModel).required,
  updatedAt: int('updated_at'),
}) {}

/** The approval that a notice of the approval helper is about. */
export class MsgClass extends model('MsgClass', {
  nid: id(),
  id: text(),
  workflowId: text('workflow_id'),
  msg: oneOf('审批通过', '审批失败', '')(),
  repoId: int('repo_id'),
  repoType: oneOf('pub')('repo_type'),
  mediaId: int('media_id'),
  title: text(),
  /** The name with which the notice begins. */
  alias: text(),
  catalog: oneOf('doc')(),
  series: oneOf('imagetext')(),
  state: int(),
  /** What has happened: "approval_msg", "approval_pass", "approval_fail" or "approval_cc_msg". */
  t: text(),
  time: int(),
  hashid: text(),
  approvalType: int('approval_type'),
  postTo: text('post_to'),
  untilNow: text('until_now'),
  isurgent: int(),
  /** The id of the step that waits for a decision, as text. */
  curprocessId: text('curprocess_id'),
  fileTypes: list(text, 'file_types'),
  processesLogs: list(ProcessLogs, 'processes_logs'),
  currentProcesses: list(CurrentProcesses, 'current_processes'),
  isTransfer: int('is_transfer'),
}) {
  override toJson(): JsonObject {
    return renamed(super.toJson(), 'curprocess_id', 'curprocessId');
  }
}

/** A notice of the approval helper. */
export class Notice extends model('Notice', {
  t: oneOf('normal')(),
  state: int(),
  msg: one(MsgClass).required,
  createdAt: int('created_at'),
  /** Below 2: the approval is still in progress. */
  processesStatus: int('processes_status'),
}) {
  override toJson(): JsonObject {
    return renamed(super.toJson(), 'processes_status', 'processeStatus');
  }
}

export class ApprovalHelper extends model('ApprovalHelper', { notices: list(Notice).required, count: int() }) {}
