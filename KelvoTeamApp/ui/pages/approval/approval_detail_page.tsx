import { useEffect, useEffectEvent } from 'react';
import { Datum } from '~/core/src/models/approval/datum';
import { parseObject } from '~/core/src/models/json';
import { ApprovalService } from '~/core/src/services/ui/approval_service';
import { ApprovalList } from '~/KelvoTeamApp/provider/approval/approval_list_view_mode';
import type { PageProps } from '~/KelvoTeamApp/routers/application';
import { EventBusUtil } from '~/KelvoTeamApp/util/event_bus_util';
import { ApprovalDetail } from './components/approval_detail/approval_detail';
import { roleInList } from './components/approval_detail/approval_role';

/** An approval opened from a list, a notice or a search. */
export default function ApprovalDetailPage({
  DatumModelStr,
  approvalStatus,
  noticeState,
}: PageProps<'/approval-detail'>) {
  const list = Number(approvalStatus);
  const datum = Datum.fromJson(parseObject(DatumModelStr) ?? {});

  const markRead = useEffectEvent(async () => {
    if (list !== ApprovalList.copied || noticeState !== '0' || !datum.workflowId) return;
    const { ok } = await ApprovalService.approvalSignRead({ workflow_id: datum.workflowId, state: 1 });
    if (!ok) return;
    EventBusUtil.fire('approvalCopyRefresh', datum.workflowId);
    EventBusUtil.fire('approval_count');
  });
  useEffect(() => void markRead(), []);

  return <ApprovalDetail withList datum={datum} roleOf={(approval) => roleInList(list, approval)} />;
}
