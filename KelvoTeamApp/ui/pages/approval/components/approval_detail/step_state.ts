import { ApprovalState, isDecided } from '~/core/src/models/approval/approval_codes';
import type { ProcessLog } from '~/core/src/models/approval/approval_detail_logs';
import type { ProcessIndex } from '~/core/src/models/approval/approval_detail_status';
import { KelvoDateUtil } from '~/core/src/util/date_util';

/** If one approver decides for all, the step has the state of the first decision. Otherwise all must agree. */
function stateOf({ usersStatus, dependent }: ProcessIndex): number | undefined {
  const states = (usersStatus ?? []).flatMap(({ status }) => status ?? []);
  if (usersStatus?.length === 1) return states[0];
  const decisive = states.find((state) => (dependent ? isDecided(state) : state !== ApprovalState.passed)) ?? states[0];
  return decisive === undefined || isDecided(decisive) ? decisive : ApprovalState.inProgress;
}

/** The state of a step, with the time and, after a rejection, the message of the latest log entry by one of its approvers. */
export function summaryOf(step: ProcessIndex, logs: ProcessLog[]) {
  const log = logs.findLast(
    ({ users: [user] }) => user?.uid && step.usersStatus?.some(({ userId }) => userId === user.uid),
  );
  const state = stateOf(step);
  return { state, time: timeOf(log?.users[0]?.updatedAt), message: state === ApprovalState.rejected ? log?.msg : null };
}

/** Formats a time of the timeline. */
export const timeOf = (seconds: number | null | undefined): string | undefined =>
  seconds ? KelvoDateUtil.getFormatTimeDetail(new Date(seconds * 1000), { hasYear: false }) : undefined;

export const isRobot = ({ usersStatus }: ProcessIndex): boolean => usersStatus?.[0]?.userId === 'robot';
