import type { ApprovalDetailLogsUser } from '~/core/src/models/approval/approval_detail_logs';
import { S } from '~/core/src/texts/l10n';
import { UserAvatarWidget } from '~/core/src/ui/pictures/avatars';
import { ProcessStep } from './process_step';

type Props = {
  user: Pick<ApprovalDetailLogsUser, 'userAlias' | 'userAvatar'>;
  time: string | undefined;
  isRevoked?: boolean;
  isLast: boolean;
};

/** The first step of the timeline: who started the approval, and whether they revoked it. */
export const SponsorApprovalPage = ({ user, time, isRevoked = false, isLast }: Props) => (
  <ProcessStep
    head={<UserAvatarWidget url={user.userAvatar} size={42} />}
    badge="approval/sponsor_approval.png"
    title={user.userAlias}
    time={time}
    state={isRevoked ? S.hasRevocation : S.sponsorApproval}
    tone={isRevoked ? undefined : 'good'}
    isPassed
    isLast={isLast}
  />
);
