import { now } from '../time';
import type { Approval } from './approvals';
import type { Event, Notice } from './notices';
import type { Person } from './people';

/** The events of an approval about which a person got a notice, with their times. */
function* eventsOf(approval: Approval, person: Person): Generator<[Event, at: number]> {
  const { id, status, starter, copies, steps, created_at, updated_at } = approval;
  const hasTurn = steps.some((step) => step.approvers.some((one) => one.person === person && one.state > 0));
  if (hasTurn) yield ['approval_msg', created_at];
  if (copies.has(person)) yield ['approval_cc_msg', created_at];
  if (starter === person && status === 3) yield ['approval_pass', updated_at];
  if (starter === person && status === 2) yield ['approval_fail', updated_at];
  if (hasTurn && id % 11 === 0) yield ['print', updated_at];
}

const twoHours = 7200;

/** A person's notices about the sample approvals, oldest first. Those of the last two hours are unread. */
export function sampleNotices(approvals: Approval[], person: Person): Notice[] {
  const notices = approvals.flatMap((approval) =>
    [...eventsOf(approval, person)].map(
      ([event, produce_time], index): Notice => ({
        id: approval.id * 10 + index,
        person,
        msg_type: event === 'print' ? 'work' : 'approval',
        event,
        approval,
        produce_time,
        isRead: produce_time < now() - twoHours,
      }),
    ),
  );
  return notices.sort((a, b) => a.produce_time - b.produce_time);
}
