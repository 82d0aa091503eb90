import { Info, ProcessIndex } from '~/core/src/models/approval/approval_detail_status';
import { parseJson, writeJson } from '~/core/src/models/json';
import { bool, id, int, kind, list, model, one, text } from '~/core/src/models/model';

/** What the automatic check has found in one category: words, and addresses of pictures and films. */
export class AiCommonTypeModel extends model('AiCommonTypeModel', {
  words: list(text),
  images: list(text),
  videos: list(text),
}) {}

/** A wrong word, and the right one. */
export class AiGhostWordModel extends model('AiGhostWordModel', {
  oriFrag: text('ori_frag'),
  correctFrag: text('correct_frag'),
}) {}

export class AiNoPass extends model('AiNoPass', {
  terrorism: one(AiCommonTypeModel),
  porn: one(AiCommonTypeModel),
  political: one(AiCommonTypeModel),
  promotion: one(AiCommonTypeModel),
  disgusting: one(AiCommonTypeModel),
  other: one(AiCommonTypeModel),
  correct: list(AiGhostWordModel),
}) {}

/** The findings are sent as JSON text, or as "" if there are none. */
const findings = kind<AiNoPass | null>('text', (json) => {
  if (typeof json !== 'string') return undefined;
  return json === '' ? null : AiNoPass.fromJson(parseJson(json));
});

export class AiProcess extends model('AiProcess', { status: int(), message: findings() }) {
  override toJson() {
    return { ...super.toJson(), message: this.message ? writeJson(this.message) : '' };
  }
}

/** The state of an item's approval, and all data of the item except its content. */
export class MpMedia extends model('MpMedia', {
  /** The covers of a content as JSON text. */
  style: text(),
  mpName: text('mp_name'),
  mpType: int('mp_type'),
  topicId: id('topic_id'),
  topicAlias: text('topic_alias'),
  workflowId: text('workflow_id'),
  nodeId: id('node_id'),
  status: int(),
  commitTime: int('commit_time'),
  createByInfo: one(Info, 'create_by_info'),
  processIndexes: list(ProcessIndex, 'process_indexes').or([]),
  reviewerEnable: bool('reviewer_enable'),
  aiProcess: one(AiProcess, 'ai_process'),
  /** True while it waits for the user's decision. */
  needCheck: bool('need_check'),
}) {}

/** The content itself, of an article, a film, a live programme, an activity or a questionnaire. */
export class MpInfo extends model('MpInfo', {
  title: text(),
  series: text(),
  /** The HTML of an article. For all others JSON text with an address. */
  content: text(),
  brief: text(),
}) {}

class Director extends model('Director', { alias: text(), avatar: text() }) {}
export class TopicCreatedContentModel extends model('TopicCreatedContentModel', {
  title: text(),
  brief: text(),
  permission: text(),
  open: bool(),
  director: list(Director),
}) {}

class TopicInfo extends model('TopicInfo', { alias: text(), brief: text(), permission: text(), open: bool() }) {}
export class TopicUpdatedContentModel extends model('TopicUpdatedContentModel', {
  oldInfo: one(TopicInfo, 'old_info').required,
  newInfo: one(TopicInfo, 'new_info').required,
}) {}

/** An application for an official account. */
export class OfficialAccountDetailData extends model('OfficialAccountDetailData', {
  mpUid: text('mp_uid'),
  mpName: text('mp_name'),
  mpIntroduce: text('mp_introduce'),
  mpLogo: text('mp_logo'),
  mpType: int('mp_type'),
  appTel: text('app_tel'),
  mpPermission: text('mp_permission').or(''),
  commentAvailable: bool('comment_available').or(false),
  mpAuthInfo: text('mp_auth_info'),
  mpUserName: text('mp_user_name'),
  mpTel: text('mp_tel'),
  mpAddress: text('mp_address'),
  mpIdCard: text('mp_id_card'),
  mpIdPic1: text('mp_id_pic1'),
  mpIdPic2: text('mp_id_pic2'),
  mpMail: text('mp_mail'),
  status: int(),
}) {}
