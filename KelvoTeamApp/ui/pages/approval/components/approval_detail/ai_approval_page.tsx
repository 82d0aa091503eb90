import { Image } from 'react-native';
import { ApprovalState } from '~/core/src/models/approval/approval_codes';
import type { ProcessLog } from '~/core/src/models/approval/approval_detail_logs';
import type { ProcessIndex } from '~/core/src/models/approval/approval_detail_status';
import { S } from '~/core/src/texts/l10n';
import { useLook } from '~/core/src/theme/look';
import { makeStyles } from '~/core/src/theme/make_styles';
import { ProcessStep } from '~/core/src/ui/approval/process_step';
import { stepLooks } from '~/core/src/ui/approval/step_looks';
import { CircleHeadIcon } from '~/core/src/ui/pictures/avatars';
import { img } from '~/core/src/ui/pictures/images';
import { CheckFindings } from './check_findings';
import { readCheck } from './check_result';
import { timeOf } from './step_state';

type Props = { processIndex: ProcessIndex; processLogs: ProcessLog[]; isLast: boolean };

const texts: Record<number, string> = {
  [ApprovalState.inProgress]: S.beingApproval,
  [ApprovalState.rejected]: S.approvalError,
  [ApprovalState.passed]: S.approvalPass,
};

/** The step of the automatic check, with what it found. */
export function AIApprovalPage({ processIndex, processLogs, isLast }: Props) {
  const s = useStyles();
  const { colors } = useLook();
  const robot = processLogs.find(({ users: [user] }) => user?.uid === 'robot')?.users[0];
  const { failed, findings } = readCheck(robot?.msg);
  const own = processIndex.usersStatus?.[0]?.status ?? 0;
  const state = failed ? ApprovalState.rejected : own;
  const look = stepLooks[state];
  return (
    <ProcessStep
      head={
        <CircleHeadIcon size={42} color={colors.filled}>
          <Image source={img('approval/ai.png')} style={s.robot} />
        </CircleHeadIcon>
      }
      badge={look?.badge}
      title={S.aiHelper}
      time={timeOf(robot?.updatedAt)}
      state={texts[state]}
      tone={look?.tone}
      isPassed={own === ApprovalState.passed}
      isLast={isLast}
    >
      {findings ? <CheckFindings findings={findings} /> : null}
    </ProcessStep>
  );
}

const useStyles = makeStyles(({ px }) => ({ robot: { width: px(21), height: px(21) } }));
