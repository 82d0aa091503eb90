import { ApprovalState } from '~/core/src/models/approval/approval_codes';
import type { ProcessLog } from '~/core/src/models/approval/approval_detail_logs';
import { type ProcessIndex, stepsOf } from '~/core/src/models/approval/approval_detail_status';
import { BeingApprovalPage } from '~/core/src/ui/approval/being_approval_page';
import { SponsorApprovalPage } from '~/core/src/ui/approval/sponsor_approval_page';
import { AIApprovalPage } from './ai_approval_page';
import { Card } from './card';
import type { Approval } from './load_approval';
import { isRobot, summaryOf, timeOf } from './step_state';

type Props = { approval: Approval; createdAt: number | null };

/** The timeline of an approval: its start, and all steps. */
export function ApprovalSteps({ approval: { logs, status }, createdAt }: Props) {
  const { user, state, processLogs } = logs;
  const steps = stepsOf(status);
  return (
    <Card>
      <SponsorApprovalPage
        user={user}
        time={timeOf(createdAt)}
        isRevoked={state === ApprovalState.revoked}
        isLast={steps.length === 0}
      />
      {steps.map((step, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: steps have no id.
        <Step key={index} processIndex={step} processLogs={processLogs ?? []} isLast={index === steps.length - 1} />
      ))}
    </Card>
  );
}

type StepProps = { processIndex: ProcessIndex; processLogs: ProcessLog[]; isLast: boolean };

function Step(step: StepProps) {
  const { processIndex, processLogs, isLast } = step;
  if (isRobot(processIndex)) return <AIApprovalPage {...step} />;
  return <BeingApprovalPage processIndex={processIndex} isLast={isLast} {...summaryOf(processIndex, processLogs)} />;
}
