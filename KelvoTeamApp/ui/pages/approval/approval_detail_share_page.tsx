import { Datum } from '~/core/src/models/approval/datum';
import { parseObject } from '~/core/src/models/json';
import type { PageProps } from '~/KelvoTeamApp/routers/application';
import { ApprovalDetail } from './components/approval_detail/approval_detail';
import { roleByAccount } from './components/approval_detail/approval_role';

/** An approval opened by a link from outside. */
export default function ApprovalDetailSharePage({ jsonStr }: PageProps<'/approval-detail-share'>) {
  // The other fields of the link may be outdated, above all the current step.
  const { workflow_id: id, created_at: seconds } = parseObject(jsonStr) ?? {};
  const datum = new Datum({ workflowId: id ? String(id) : null, createdAt: Number(seconds) || null });
  return <ApprovalDetail datum={datum} roleOf={roleByAccount} />;
}
