import { get, post } from '~/core/src/networking/base_api';
import { ApprovalGroups, ApprovalHelper, ItemList, MpCount } from './models';

/** An earlier answer would bring back what has been decided. */
const fresh = { fresh: true } as const;

/** What official accounts send, and the decisions on it. */
export const MpService = {
  mpGroups: get('mp/groups', ApprovalGroups, fresh),
  approvalCount: get('mp/approval/count', MpCount, fresh),
  getMpApproval: get('mp/approval', ItemList, fresh),
  getMpApprovalCC: get('mp/approval/cc', ItemList, fresh),
  subscribeMpApproval: get('notice/mpapproval', ApprovalHelper, fresh),

  mediaCheck: post('mp/media/check'),
  commentCheck: post('mp/comment/check'),
  processTopicApproval: post('mp/topic/check'),
  processActivityApproval: post('mp/activity/check'),
  questionnaireCheck: post('mp/question/check'),
  mpAccountCheck: post('mp/mpaccount/check'),
};
