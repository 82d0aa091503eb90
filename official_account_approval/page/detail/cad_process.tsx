import { View } from 'react-native';
import { type ProcessIndex, stepsOf } from '~/core/src/models/approval/approval_detail_status';
import { S } from '~/core/src/texts/l10n';
import { BeingApprovalPage } from '~/core/src/ui/approval/being_approval_page';
import { SponsorApprovalPage } from '~/core/src/ui/approval/sponsor_approval_page';
import { formatTime } from '~/core/src/util/date_util';
import type { MpMedia } from '../../request/detail_models';
import { Panel } from '../../widget/panel';

const stepTime = (seconds: number | null) =>
  seconds ? formatTime(new Date(seconds * 1000), 'YYYY-MM-DD hh:mm') : undefined;

/** 审批进程: the timeline of an item, with its sender and all steps. */
export function CadProcess({ record }: { record: MpMedia }) {
  const steps = stepsOf(record);
  const { createByInfo: sender, commitTime } = record;
  return (
    <Panel title={S.approvalProcess}>
      <View>
        {sender ? <SponsorApprovalPage user={sender} time={stepTime(commitTime)} isLast={steps.length === 0} /> : null}
        {steps.map((step, at) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: steps have no id.
          <Step key={at} step={step} isLast={at === steps.length - 1} />
        ))}
      </View>
    </Panel>
  );
}

const Step = ({ step, isLast }: { step: ProcessIndex; isLast: boolean }) => (
  <BeingApprovalPage
    processIndex={step}
    state={step.nodeStatus}
    time={stepTime(step.updatedAt)}
    message={step.msg}
    isLast={isLast}
    showsRule={false}
  />
);
