import { View } from 'react-native';
import { AIApprovalPage } from './ai_approval_page';
import { BeingApprovalPage } from './being_approval_page';
import { useCardStyles } from './card_styles';
import type { Approval } from './load_approval';
import { SponsorApprovalPage } from './sponsor_approval_page';
import { isRobot } from './step_state';

type Props = { approval: Approval; createdAt: number | null };

/** The way that the approval takes, from its start on. */
export function ApprovalSteps({ approval: { logs, steps }, createdAt }: Props) {
  const { card } = useCardStyles();
  const processLogs = logs.processLogs ?? [];
  return (
    <View style={card}>
      <SponsorApprovalPage logs={logs} createdAt={createdAt} isLast={steps.length === 0} />
      {steps.map((step, index) => {
        const Step = isRobot(step) ? AIApprovalPage : BeingApprovalPage;
        const isLast = index === steps.length - 1;
        // biome-ignore lint/suspicious/noArrayIndexKey: a step has no other name than its place.
        return <Step key={index} processIndex={step} processLogs={processLogs} isLast={isLast} />;
      })}
    </View>
  );
}
