import { ApprovalState } from '~/core/src/models/approval/approval_codes';
import { S } from '~/core/src/texts/l10n';
import type { ImageName } from '~/core/src/ui/pictures/images';

type StepLook = { text: () => string; color: string; badge: ImageName; colorInDark?: string };

/** The colour of a step's state. */
export const colorOf = (look: StepLook | undefined, isDarkMode: boolean) =>
  look && { color: (isDarkMode && look.colorInDark) || look.color };

/** How a step, or one approver of it, stands. Before its turn it has no state. */
export const stepLooks: Record<number, StepLook | undefined> = {
  [ApprovalState.inProgress]: {
    text: () => S.beingApproval,
    color: '#995C00',
    colorInDark: '#D48806',
    badge: 'approval/being_approval.png',
  },
  [ApprovalState.rejected]: {
    text: () => S.hasRejected,
    color: '#D32F2F',
    colorInDark: '#FF8F8C',
    badge: 'approval/approval_error.png',
  },
  [ApprovalState.passed]: {
    text: () => S.hasPass,
    color: '#237804',
    colorInDark: '#389E0D',
    badge: 'approval/sponsor_approval.png',
  },
};
