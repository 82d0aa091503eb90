import { ApprovalCategoryDetailModel } from '~/core/src/models/approval/approval_category_detail_model';
import { ApprovalDetailLogs } from '~/core/src/models/approval/approval_detail_logs';
import { ApprovalDetailMediaModel } from '~/core/src/models/approval/approval_detail_media_model';
import { ApprovalDetailPath } from '~/core/src/models/approval/approval_detail_path';
import { ApprovalDetailStatusModel } from '~/core/src/models/approval/approval_detail_status';
import { ApprovalCountModel, WaitApprovalModel } from '~/core/src/models/approval/datum';
import { list } from '~/core/src/models/model';
import { get, post } from '~/core/src/networking/base_api';

export const ApprovalService = {
  getWaitApprovalList: get('approval/flows/check', WaitApprovalModel),
  getSendApprovalList: get('approval/flows/cc', WaitApprovalModel),
  getSponsorApprovalList: get('approval/flows/launched', WaitApprovalModel),
  getApprovalCount: get('approval/flow/count', ApprovalCountModel),

  approvalDetailLogs: get('approval/flow/logs', ApprovalDetailLogs),
  approvalDetailStatus: get('approval/flow/status', ApprovalDetailStatusModel),
  approvalDetailMedia: get('media/commit/meta', ApprovalDetailMediaModel),
  approvalDetailPath: get('media/repo/{id}/file/position/{mid}', list(ApprovalDetailPath).or([])),
  approvalCategoryDetail: get('media/categorylist/detail', ApprovalCategoryDetailModel),

  approvalCheck: post('approval/flow/check'),
  approvalSignRead: post('approval/flow/update/state'),
  approvalDetailRevert: post('approval/flow/revert'),
  approvalIsUrgent: get('approval/isurgent', undefined, { fresh: true }),
  approvalTransfer: post('approval/flow/transfer'),
  approvalFlowPrint: post('approval/flow/print'),
  approvalCategoryUpdate: post('approval/categorylist/update/position'),
};

/** True when a decision came too late: somebody else has ended the step. Two codes say so. */
export const stepEnded = (code: number): boolean => code === 30003 || code === 60006;
