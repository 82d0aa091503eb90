import { ApprovalState } from '~/core/src/models/approval/approval_codes';
import type { Id } from '~/core/src/models/model';
import { customTextSnackBar, EasyLoadingInit } from '~/core/src/router/overlay';
import { ApprovalService, stepEnded } from '~/core/src/services/ui/approval_service';
import { S } from '~/core/src/texts/l10n';
import { decisionAbout } from '~/core/src/ui/approval/decision';
import { decideOnce } from '~/core/src/ui/taps/decide_once';
import { EventBusUtil } from '~/KelvoTeamApp/util/event_bus_util';

/** About the step `id` of an approval: 3 agrees, 2 rejects with a reason. */
type Decision = { workflow_id: string | null; id: Id } & ({ checked: 3 } | { checked: 2; msg: string });
/** Where the user decides: among the approval helper's notices, in a list, or on the approval's own page. */
type Source = 'notice' | 'list' | 'page';

const rejectionReports = {
  notice: '消息审批助手-驳回接口-报错',
  list: '审批列表-驳回接口-报错',
  page: '审批详情-驳回接口-报错',
};
const agreementReport = (source: Source) =>
  source === 'page' ? S.sentryApprovalDetailAgree : S.sentryApprovalListAgree;

/** Sends a decision and tells the pages that show the approval. False when the platform has not taken it. */
export async function decide(decision: Decision, source: Source): Promise<boolean> {
  const isRejection = decision.checked === 2;
  const report = isRejection ? rejectionReports[source] : agreementReport(source);
  const reply = await ApprovalService.approvalCheck(decision, { report });
  if (!reply.ok) {
    customTextSnackBar(stepEnded(reply.code) ? '当前审核环节已结束' : S.operateFailed);
    return false;
  }
  if (isRejection || source === 'notice') EventBusUtil.fire('approval_operate_helper');
  const workflowId = decision.workflow_id;
  if (isRejection && source === 'page') EventBusUtil.fire('approvalRejectBack', workflowId);
  const status = isRejection ? ApprovalState.rejected : ApprovalState.passed;
  if (source !== 'notice') EventBusUtil.fire('approval_operate', { inList: source === 'list', workflowId, status });
  return true;
}

/** What 同意 and 驳回 do about the step that waits for the user. */
export function useDecision(
  workflowId: string | null,
  id: Id | null | undefined,
  source: Source,
  onAgreed?: () => void,
) {
  return decisionAbout(id, async (reason) => {
    const step = id as Id;
    const choice = reason === undefined ? ({ checked: 3 } as const) : ({ checked: 2, msg: reason } as const);
    const isTaken = decideOnce(step, () => decide({ workflow_id: workflowId, id: step, ...choice }, source));
    if (!isTaken) return undefined;
    const status = reason === undefined ? ApprovalState.passed : ApprovalState.rejected;
    EventBusUtil.fire('approval_decided', { workflowId, status, isTaken });
    // A list shows by itself what becomes of a card.
    const isOver = await (source === 'list' ? isTaken : EasyLoadingInit.during(isTaken));
    if (isOver && reason === undefined) onAgreed?.();
    return isOver;
  });
}
