import { ApprovalCountModel, WaitApprovalModel } from '~/core/src/models/approval/datum';
import { get, post } from '~/core/src/networking/base_api';

export const ApprovalService = {
  getWaitApprovalList: get('approval/flows/check', WaitApprovalModel),
  getSendApprovalList: get('approval/flows/cc', WaitApprovalModel),
  getSponsorApprovalList: get('approval/flows/launched', WaitApprovalModel),
  getApprovalCount: get('approval/flow/count', ApprovalCountModel),

  approvalCheck: post('approval/flow/check'),
  approvalSignRead: post('approval/flow/update/state'),
};

/** True when a decision came too late: somebody else has ended the step. Two codes say so. */
export const stepEnded = (code: number): boolean => code === 30003 || code === 60006;
