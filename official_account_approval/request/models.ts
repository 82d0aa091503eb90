import { bool, id, int, list, model, one, text } from '~/core/src/models/model';

/** Something that an official account has sent for approval. Each kind of item has only some of the fields. */
export class Item extends model('Item', {
  mpUid: text('mp_uid'),
  mpName: text('mp_name'),
  mpLogo: text('mp_logo'),
  title: text(),
  /** The kind of a content: "video", "svideo", "live", or one for articles. */
  series: text(),
  /** The text of a comment. */
  content: text(),
  hashId: text('hash_id'),
  /** The step that waits for the decision. */
  nodeId: id('node_id'),
  topicId: id('topic_id'),
  topicAlias: text('topic_alias'),
  /** 1 for a new topic, 2 for a change of a topic. */
  approvalType: int('approval_type'),
  commitId: id('commit_id'),
  workflowId: text('workflow_id'),
  status: int(),
  commitTime: int('commit_time'),
  /** 1 for the account of a person, otherwise that of an organisation. */
  mpType: int('mp_type'),
  /** The codes of what the account may publish: "1|3". */
  mpPermission: text('mp_permission'),
  commentAvailable: bool('comment_available'),
}) {}

export class ItemList extends model('ItemList', { count: int(), data: list(Item) }) {}

/** The number of waiting items of each kind. */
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

/** The data of the item in a notice. */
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

/** A notice for an approver about an item. */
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
