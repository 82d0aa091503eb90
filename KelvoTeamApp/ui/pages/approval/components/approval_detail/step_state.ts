import { S } from '~/core/src/generated/l10n';
import type { ProcessLog } from '~/core/src/models/approval/approval_detail_logs';
import type { ProcessIndex } from '~/core/src/models/approval/approval_detail_status';
import type { ImageName } from '~/core/src/ui/images';

type Look = { text: () => string; color: string; badge: ImageName };

/** How a step, or one approver of it, stands: by 1 in progress, 2 rejected, 3 passed. Before its turn it has no state. */
export const stepLooks: Record<number, Look | undefined> = {
  1: { text: () => S.beingApproval, color: '#D48806', badge: 'approval/being_approval.png' },
  2: { text: () => S.hasRejected, color: '#E14040', badge: 'approval/approval_error.png' },
  3: { text: () => S.hasPass, color: '#389E0D', badge: 'approval/sponsor_approval.png' },
};

/** Where one decides for all, the first decision counts; otherwise the first approver who has not agreed. */
export function stateOf({ usersStatus, dependent }: ProcessIndex): number | undefined {
  const states = (usersStatus ?? []).flatMap(({ status }) => status ?? []);
  if (usersStatus?.length === 1) return states[0];
  const isDecided = (state: number) => state === 2 || state === 3;
  const decisive = states.find((state) => (dependent ? isDecided(state) : state !== 3)) ?? states[0];
  return decisive === undefined || isDecided(decisive) ? decisive : 1;
}

/** The last thing that one of a step's approvers did. */
export const lastLog = (logs: ProcessLog[], { usersStatus }: ProcessIndex): ProcessLog | undefined =>
  logs.findLast(({ users: [user] }) => user?.uid && usersStatus?.some(({ userId }) => userId === user.uid));

export const isRobot = ({ usersStatus }: ProcessIndex): boolean => usersStatus?.[0]?.userId === 'robot';
