import type { ApprovalDetailLogsUser } from '~/core/src/models/approval/approval_detail_logs';
import { S } from '~/core/src/texts/l10n';
import { makeStyles } from '~/core/src/theme/make_styles';
import { UserAvatarWidget } from '~/core/src/ui/pictures/avatars';
import { Text } from '~/core/src/ui/text';
import { ProcessStep } from './process_step';

type Props = {
  user: Pick<ApprovalDetailLogsUser, 'userAlias' | 'userAvatar'>;
  time: string | undefined;
  isRevoked?: boolean;
  isLast: boolean;
};

/** The first step: who started the approval, and whether they took it back. */
export function SponsorApprovalPage({ user, time, isRevoked = false, isLast }: Props) {
  const s = useStyles();
  return (
    <ProcessStep
      head={<UserAvatarWidget url={user.userAvatar} size={42} />}
      badge="approval/sponsor_approval.png"
      title={user.userAlias}
      time={time}
      state={
        isRevoked ? (
          <Text style={s.state}>{S.hasRevocation}</Text>
        ) : (
          <Text style={[s.state, s.started]}>{S.sponsorApproval}</Text>
        )
      }
      way={isLast ? undefined : 'taken'}
    />
  );
}

const useStyles = makeStyles(({ text, colors }) => ({
  state: text.bodyText3,
  started: { color: colors.tones.good.color },
}));
