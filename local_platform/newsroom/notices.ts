import type { Call } from '../endpoint';
import { now } from '../time';
import type { Approval } from './approvals';
import type { Person } from './people';
import { hashOf } from './pieces';
import { libraryOf } from './places';

/** What happened: an approval waits for somebody, was copied to them, has passed, was rejected, or its form was printed. */
type Event = 'approval_msg' | 'approval_cc_msg' | 'approval_pass' | 'approval_fail' | 'print';
export type Notice = {
  person: Person;
  /** The channel in which it appears. */
  msg_type: 'approval' | 'work';
  event: Event;
  approval: Approval;
  produce_time: number;
  isRead: boolean;
};

const content = (event: Event, approval: Approval) => ({
  msg: event,
  data: {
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
  },
});

/** Puts a notice into somebody's channel, and sends it to the app if that is open. */
export function tell({ newsroom, notify }: Call, person: Person, event: Event, approval: Approval): void {
  const msg_type = event === 'print' ? 'work' : 'approval';
  const produce_time = now();
  newsroom.notices.push({ person, msg_type, event, approval, produce_time, isRead: false });
  const unread = newsroom.notices.filter((one) => one.person === person && one.msg_type === msg_type && !one.isRead);
  const wsg_content = event === 'print' ? `审批单已生成：${approval.name}` : content(event, approval);
  notify({ count: unread.length, msg_type, wsg_content, produce_time }, person);
}
