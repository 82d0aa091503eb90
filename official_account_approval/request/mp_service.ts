import { one } from '~/core/src/models/model';
import { get, post } from '~/core/src/networking/base_api';
import { MpInfo, OfficialAccountDetailData, TopicCreatedContentModel, TopicUpdatedContentModel } from './detail_models';
import { ApprovalGroups, ApprovalHelper, ItemList, MpCount } from './models';

/** An earlier answer would bring back what has been decided. */
const fresh = { fresh: true } as const;

/** The code of a refusal that says: there is no such item any more. */
export const GONE = 30001;

/** What official accounts send, and the decisions on it. */
export const MpService = {
  mpGroups: get('mp/groups', ApprovalGroups, fresh),
  approvalCount: get('mp/approval/count', MpCount, fresh),
  getMpApproval: get('mp/approval', ItemList, fresh),
  getMpApprovalCC: get('mp/approval/cc', ItemList, fresh),
  subscribeMpApproval: get('notice/mpapproval', ApprovalHelper, fresh),

  // How the approval of an item stands: an `MpMedia`, which its page reads by itself.
  getMpMediaDetail: get('mp/media/detail/{workflow_id}', undefined, { ...fresh, keepIds: true }),
  getActivityDetailedInfo: get('mp/activity/detail/{workflow_id}', undefined, fresh),
  getTopicDetailedInfo: get('mp/topic/detail/{workflow_id}', undefined, fresh),
  getQuestionnaireDetailedInfo: get('mp/question/detail/{workflow_id}', undefined, fresh),
  // What was sent; nothing when it is no more.
  getMpMediaInfo: get('mp/media/info/{hash_id}', one(MpInfo), { ...fresh, keepIds: true }),
  getActivityContent: get('mp/activity/info/{hash_id}', one(MpInfo), fresh),
  getTopicCreated: get('mp/topic/info/{commit_id}', one(TopicCreatedContentModel), fresh),
  getTopicUpdated: get('mp/topic/info/{commit_id}', one(TopicUpdatedContentModel), fresh),
  getQuestionnaireContent: get('mp/question/info/{hash_id}', one(MpInfo), fresh),
  getMpDetail: get('mp/mpaccount/detail/{workflow_id}', OfficialAccountDetailData, { ...fresh, keepIds: true }),

  mediaCheck: post('mp/media/check'),
  commentCheck: post('mp/comment/check'),
  processTopicApproval: post('mp/topic/check'),
  processActivityApproval: post('mp/activity/check'),
  questionnaireCheck: post('mp/question/check'),
  mpAccountCheck: post('mp/mpaccount/check'),
};
