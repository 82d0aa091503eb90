import { ApprovalDayDataModel, ApprovalMonthDataModel } from '~/core/src/models/approval/approval_calendar';
import { ApprovalCategoryDetailModel } from '~/core/src/models/approval/approval_category_detail_model';
import { ApprovalDetailLogs } from '~/core/src/models/approval/approval_detail_logs';
import { ApprovalDetailMediaModel } from '~/core/src/models/approval/approval_detail_media_model';
import { ApprovalDetailPath } from '~/core/src/models/approval/approval_detail_path';
import { ApprovalDetailStatusModel } from '~/core/src/models/approval/approval_detail_status';
import { ApprovalPublishChannel } from '~/core/src/models/approval/approval_publish_channel';
import { ApprovalPublishGroup } from '~/core/src/models/approval/approval_publish_group';
import { ApprovalCountModel, WaitApprovalModel } from '~/core/src/models/approval/datum';
import { GroupModulesData } from '~/core/src/models/approval/group_modules_data';
import { EdmFileInfo } from '~/core/src/models/content/enterprise/edmfile_info_model';
import { type Id, list } from '~/core/src/models/model';
import { get, post } from '~/core/src/networking/base_api';

/** Where something is to be published. */
type Destination = { destination_type: number; destination_id: Id };
type Wanted = Destination & { where?: string; order: string };

export const ApprovalService = {
  getWaitApprovalList: get('approval/flows/check', WaitApprovalModel).takes<Wanted & { node_status: string }>(),
  getSendApprovalList: get('approval/flows/cc', WaitApprovalModel).takes<Wanted & { state: string }>(),
  getSponsorApprovalList: get('approval/flows/launched', WaitApprovalModel).takes<Wanted>(),
  getApprovalCount: get('approval/flow/count', ApprovalCountModel).takes<Destination>(),
  getApprovalDataByMonth: get('approval/statistics', ApprovalMonthDataModel).takes<{ s: number; e: number }>(),
  getApprovalDataByDay: get('approval/statisticsday', ApprovalDayDataModel).takes<{ s: number; e: number }>(),

  getApprovalPublishGroups: get('repository/pub/media/repositories', list(ApprovalPublishGroup)),
  getApprovalPublishChannels: get('publish/category/channels', list(ApprovalPublishChannel)).takes<{
    repository_id: Id | string;
  }>(),
  getPublishListGroups: get('publish/listgroups', GroupModulesData).takes<{
    rid: Id | string;
    cid: Id | string;
    group_type?: number;
    less: boolean;
  }>(),

  approvalDetailLogs: get('approval/flow/logs', ApprovalDetailLogs).takes<{ id: string }>(),
  approvalDetailStatus: get('approval/flow/status', ApprovalDetailStatusModel).takes<{ id: string }>(),
  approvalDetailMedia: get('media/commit/meta', ApprovalDetailMediaModel).takes<{
    id: Id;
    categorylist_id?: Id | string;
  }>(),
  approvalDetailPath: get('media/repo/{id}/file/position/{mid}', list(ApprovalDetailPath).or([])),
  approvalCategoryDetail: get('media/categorylist/detail', ApprovalCategoryDetailModel).takes<{ id: Id }>(),

  /** The manuscript as readers see it. */
  previewDocData: get('doc/new/{hashid}', EdmFileInfo, { mayLack: true }),

  approvalCheck: post('approval/flow/check').takes<{ workflow_id: string; id: Id; checked: number; msg?: string }>(),
  approvalSignRead: post('approval/flow/update/state').takes<{ workflow_id?: string; state: number }>(),
  approvalDetailRevert: post('approval/flow/revert').takes<{ workflow_id: string }>(),
  approvalIsUrgent: get('approval/isurgent', undefined, { fresh: true }).takes<{ id: string }>(),
  approvalTransfer: post('approval/flow/transfer').takes<{
    workflow_id: string;
    node_id: Id;
    uid: string;
    transfer_uid: string;
  }>(),
  approvalFlowPrint: post('approval/flow/print').takes<{ id: string }>(),
  approvalCategoryUpdate: post('approval/categorylist/update/position').takes<{ id: string; relation_type: number }>(),
};

/** Whether a decision was refused because somebody else has ended the step. The platform has two codes for this. */
export const stepEnded = (code: number): boolean => code === 30003 || code === 60006;
