import { type Id, one } from '~/core/src/models/model';
import { get, post } from '~/core/src/networking/base_api';
import { MpInfo, OfficialAccountDetailData, TopicCreatedContentModel, TopicUpdatedContentModel } from './detail_models';
import { ApprovalGroups, ApprovalHelper, ItemList, MpCount } from './models';

/** A cached reply would show items that are decided already. */
const fresh = { fresh: true } as const;

/** The error code for an item that does not exist any more. */
export const GONE = 30001;

/** For items whose approval has steps. */
type Decision = { workflow_id: string; node_id: Id; status: number; msg?: string; content_type: number };

/** The items that official accounts send, and the decisions on them. */
export const MpService = {
  mpGroups: get('mp/groups', ApprovalGroups, fresh),
  approvalCount: get('mp/approval/count', MpCount, fresh).takes<{ group_id?: Id }>(),
  getMpApproval: get('mp/approval', ItemList, fresh).takes<{
    group_id: Id;
    keyword: string;
    content_type: number;
    status?: string;
  }>(),
  getMpApprovalCC: get('mp/approval/cc', ItemList, fresh).takes<{
    group_id: Id;
    keyword: string;
    content_type: number;
  }>(),
  subscribeMpApproval: get('notice/mpapproval', ApprovalHelper, fresh),

  // The state of an item's approval. It is an `MpMedia`, which the page parses itself.
  getMpMediaDetail: get('mp/media/detail/{workflow_id}', undefined, { ...fresh, keepIds: true }).takes<{
    mp_uid: string;
  }>(),
  getActivityDetailedInfo: get('mp/activity/detail/{workflow_id}', undefined, fresh).takes<{ mp_uid: string }>(),
  getTopicDetailedInfo: get('mp/topic/detail/{workflow_id}', undefined, fresh).takes<{ mp_uid: string }>(),
  getQuestionnaireDetailedInfo: get('mp/question/detail/{workflow_id}', undefined, fresh).takes<{ mp_uid: string }>(),
  // The item itself; null if it was deleted.
  getMpMediaInfo: get('mp/media/info/{hash_id}', one(MpInfo), { ...fresh, keepIds: true }),
  getActivityContent: get('mp/activity/info/{hash_id}', one(MpInfo), fresh),
  getTopicCreated: get('mp/topic/info/{commit_id}', one(TopicCreatedContentModel), fresh),
  getTopicUpdated: get('mp/topic/info/{commit_id}', one(TopicUpdatedContentModel), fresh),
  getQuestionnaireContent: get('mp/question/info/{hash_id}', one(MpInfo), fresh),
  getMpDetail: get('mp/mpaccount/detail/{workflow_id}', OfficialAccountDetailData, { ...fresh, keepIds: true }),

  mediaCheck: post('mp/media/check').takes<Decision>(),
  commentCheck: post('mp/comment/check').takes<{ workflow_id: string; reason?: string; state: number }>(),
  processTopicApproval: post('mp/topic/check').takes<Decision>(),
  processActivityApproval: post('mp/activity/check').takes<Decision>(),
  questionnaireCheck: post('mp/question/check').takes<Decision>(),
  mpAccountCheck: post('mp/mpaccount/check').takes<{
    workflow_id: string;
    checked: boolean;
    msg?: string;
    mp_permission: string;
    comment_available: number;
  }>(),
};
