import { S } from '~/core/src/generated/l10n';
import type { ImageName } from '~/core/src/ui/images';

type Look = { text: () => string; color: string; badge: ImageName };

/** How a step, or one approver of it, stands: by 1 in progress, 2 rejected, 3 passed. Before its turn it has no state. */
export const stepLooks: Record<number, Look | undefined> = {
  1: { text: () => S.beingApproval, color: '#D48806', badge: 'approval/being_approval.png' },
  2: { text: () => S.hasRejected, color: '#E14040', badge: 'approval/approval_error.png' },
  3: { text: () => S.hasPass, color: '#389E0D', badge: 'approval/sponsor_approval.png' },
};
