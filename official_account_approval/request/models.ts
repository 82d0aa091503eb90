import { bool, id, int, list, model, one, text } from '~/core/src/models/model';

/** What an official account has sent and somebody has to decide on. Each kind fills some of the fields. */
export class Item extends model('Item', {
  mpUid: text('mp_uid'),
  mpName: text('mp_name'),
  mpLogo: text('mp_logo'),
  title: text(),
  /** The template of a content: "video", "svideo", "live" or an article's. */
  series: text(),
  /** What a comment says. */
  content: text(),
  hashId: text('hash_id'),
  /** The step that waits for the decision. */
  nodeId: id('node_id'),
  topicId: id('topic_id'),
  topicAlias: text('topic_alias'),
  /** 1 when a topic is new, 2 when it is to be changed. */
  approvalType: int('approval_type'),
  commitId: id('commit_id'),
  workflowId: text('workflow_id'),
  status: int(),
  commitTime: int('commit_time'),
  /** 1 when a person wants the account. */
  mpType: int('mp_type'),
  /** The codes of what an account may publish, joined by "|". */
  mpPermission: text('mp_permission'),
  commentAvailable: bool('comment_available'),
}) {}

export class ItemList extends model('ItemList', { count: int(), data: list(Item) }) {}

/** How much of each kind waits. */
export class MpCount extends model('MpCount', {
  contentCount: int('content_count').or(0),
  commentCount: int('comment_count').or(0),
  topicCount: int('topic_count').or(0),
  mpaccountCount: int('mpaccount_count').or(0),
  activityCount: int('activity_count').or(0),
  questionCount: int('question_count').or(0),
}) {}

export class ApprovalGroup extends model('ApprovalGroup', { id: id(), alias: text() }) {}
export class ApprovalGroups extends model('ApprovalGroups', { data: list(ApprovalGroup).or([]) }) {}

/** What a notice says about its item. */
export class MsgClass extends model('MsgClass', {
  hashId: text('hash_id'),
  nodeId: id('node_id'),
  topicId: id('topic_id'),
  title: text(),
  series: text(),
  mpPermission: text('mp_permission'),
  commentAvailable: bool('comment_available').or(false),
  commitId: id('commit_id'),
}) {}

/** Tells an approver of an item. */
export class Notice extends model('Notice', {
  mpUid: text('mp_uid'),
  mpName: text('mp_name'),
  workflowId: text('workflow_id'),
  approvalType: int('approval_type').or(0),
  status: int(),
  state: int(),
  msg: one(MsgClass).required,
  contentType: int('content_type'),
  createdTime: int('created_time'),
  /** True while it waits for the reader's decision. */
  needCheck: bool('need_check'),
}) {}
export class ApprovalHelper extends model('ApprovalHelper', { notices: list(Notice).required, count: int() }) {}
