import type { Call } from '../endpoint';
import { now } from '../time';
import type { Approval } from './approvals';
import type { Newsroom } from './newsroom';
import type { Person } from './people';
import { hashOf } from './pieces';
import { libraryOf } from './places';

/** The reason for a notice: an approval waits for the person, was copied to them, passed, was rejected, or printed. */
export type Event = 'approval_msg' | 'approval_cc_msg' | 'approval_pass' | 'approval_fail' | 'print';
export type Notice = {
  id: number;
  person: Person;
  /** The channel in which it appears. */
  msg_type: 'approval' | 'work';
  event: Event;
  approval: Approval;
  produce_time: number;
  isRead: boolean;
};

/** The data about the approval in a notice. */
export const noticeData = (approval: Approval) => ({
  id: String(approval.id),
  workflow_id: approval.workflow_id,
  msg: '',
  repo_id: libraryOf(approval.place).id,
  repo_type: 'pub',
  media_id: approval.publication.id,
  title: approval.name,
  alias: approval.starter.alias,
  catalog: approval.publication.source.catalog,
  series: approval.publication.content.series,
  state: approval.status,
  hashid: hashOf(approval.publication),
  approval_type: approval.approval_type,
});

/** A person's notices, newest first. A newer one replaces an earlier one about the same event. */
export function noticesOf(newsroom: Newsroom, person: Person): Notice[] {
  const since = newsroom.notices.filter((one) => one.person === person);
  const isKnown = ({ approval, event }: Notice) =>
    since.some((one) => one.approval === approval && one.event === event);
  return [...newsroom.earlierNoticesOf(person).filter((one) => !isKnown(one)), ...since].reverse();
}

const unreadOf = (newsroom: Newsroom, person: Person, msg_type: string): number =>
  noticesOf(newsroom, person).filter((one) => one.msg_type === msg_type && !one.isRead).length;

/** Adds a notice to a person's channel, and sends it to their open apps. */
export function tell({ newsroom, notify }: Omit<Call, 'log'>, person: Person, event: Event, approval: Approval): void {
  const msg_type = event === 'print' ? 'work' : 'approval';
  const produce_time = now();
  newsroom.notices.push({ id: newsroom.newId(), person, msg_type, event, approval, produce_time, isRead: false });
  const wsg_content = event === 'print' ? null : { msg: event, data: noticeData(approval) };
  notify({ count: unreadOf(newsroom, person, msg_type), msg_type, wsg_content, produce_time }, person);
}
