import { type Endpoint, endpoint, Refusal } from '../endpoint';
import { type Notice, noticesOf, subjectOf } from '../newsroom/notices';
import { followedBy } from '../newsroom/subscriptions';
import { currentProcesses, lasted, postTo } from './approval_lists';

const remarks: Partial<Record<Notice['event'], string>> = { approval_pass: '审批通过', approval_fail: '审批失败' };

/** A notice of the approval helper, with the approval as it stands now. */
const noticeReply = ({ id, event, approval, produce_time, isRead }: Notice) => {
  const [current] = currentProcesses(approval);
  return {
    t: 'normal',
    state: Number(isRead),
    created_at: produce_time,
    processes_status: approval.status,
    msg: {
      ...subjectOf(approval),
      nid: id,
      msg: remarks[event] ?? '',
      // A sentence about one's own piece begins with nobody's name.
      alias: event === 'approval_msg' ? approval.starter.alias : '',
      t: event,
      time: produce_time,
      post_to: postTo(approval),
      until_now: lasted(approval),
      isurgent: Number(approval.is_urgent),
      curprocess_id: String(current?.id ?? ''),
      file_types: [approval.kind],
      processes_logs: [],
      current_processes: current
        ? [{ id: current.id, uid: current.uid, node_status: current.node_status, dependent: current.dependent }]
        : [],
      is_transfer: Number(approval.is_transfer),
    },
  };
};

const approvalKinds = ['approval_msg', 'approval_pass', 'approval_fail', 'approval_cc_msg'];

/** Channels that one follows, and their notices. */
export const subscriptions = {
  'GET notice/subscribe/latest': endpoint({}, (_, call) => followedBy(call)),
  'POST notice/subscribe/readed': endpoint(
    { msg_type: ['approval', 'mp_approval', 'work', 'portrait', 'security', 'daily'] },
    ({ msg_type }, { newsroom, person }) => {
      for (const one of noticesOf(newsroom, person)) if (one.msg_type === msg_type) one.isRead = true;
    },
  ),
  'POST notice/msg': endpoint(
    { offset: 'int', limit: [10], state: [2], notice_types: 'text[]' },
    ({ offset, notice_types }, { newsroom, person }) => {
      if (String(notice_types) !== String(approvalKinds))
        throw new Refusal(400, `notice_types must be ${approvalKinds.join(', ')}`, 400);
      const found = noticesOf(newsroom, person).filter((one) => one.msg_type === 'approval');
      return { notices: found.slice(offset, offset + 10).map(noticeReply), count: found.length };
    },
  ),
} satisfies Record<string, Endpoint>;
