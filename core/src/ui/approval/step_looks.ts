import { ApprovalState } from '~/core/src/models/approval/approval_codes';
import { S } from '~/core/src/texts/l10n';
import type { Tone } from '~/core/src/theme/colors';
import type { ImageName } from '~/core/src/ui/pictures/images';

type StepLook = { text: string; tone: Tone; badge: ImageName };

/** The key is the `ApprovalState` of a step or of one approver. A step that has not started has no state. */
export const stepLooks: Record<number, StepLook | undefined> = {
  [ApprovalState.inProgress]: { text: S.beingApproval, tone: 'warning', badge: 'approval/being_approval.png' },
  [ApprovalState.rejected]: { text: S.hasRejected, tone: 'bad', badge: 'approval/approval_error.png' },
  [ApprovalState.passed]: { text: S.hasPass, tone: 'good', badge: 'approval/sponsor_approval.png' },
};
