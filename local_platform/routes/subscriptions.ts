import { type Endpoint, endpoint, Refusal } from '../endpoint';
import { addressOf, scene } from '../newsroom/addresses';
import { numberOf } from '../newsroom/approvals';
import { dailyNews, portraits } from '../newsroom/daily';
import { type Notice, noticeData, noticesOf } from '../newsroom/notices';
import { pathText } from '../newsroom/places';
import { safetyPage } from '../newsroom/safety';
import { channelCalled, channels, followedBy, isFollowed, markRead } from '../newsroom/subscriptions';
import { sinceFounding } from '../time';
import { currentProcesses, lasted } from './approval_lists';

const remarks: Partial<Record<Notice['event'], string>> = { approval_pass: '审批通过', approval_fail: '审批失败' };

/** A notice about an approval, with the approval's current state. */
const noticeReply = ({ id, event, approval, produce_time, isRead }: Notice) => {
  const [current] = currentProcesses(approval);
  return {
    t: 'normal',
    state: Number(isRead),
    created_at: produce_time,
    processes_status: approval.status,
    msg: {
      ...noticeData(approval),
      nid: id,
      msg: remarks[event] ?? '',
      // In other notices the text doesn't begin with a name.
      alias: event === 'approval_msg' ? approval.starter.alias : '',
      t: event,
      time: produce_time,
      post_to: pathText(approval.place),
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

const configOf = (channel: (typeof channels)[number] | undefined) => ({
  ...channel,
  parent_id: 0,
  platform_id: 1,
  image: addressOf(`pictures/list/${channel?.id}.svg`),
  ...sinceFounding,
});

/** The channels that people follow, and their notices. */
export const subscriptions = {
  'GET notice/subscribe/latest': endpoint({}, (_, call) => followedBy(call)),
  'POST notice/subscribe/readed': endpoint(
    { msg_type: ['approval', 'mp_approval', 'work', 'portrait', 'security', 'daily'] },
    ({ msg_type }, call) => markRead(call, msg_type),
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
  'GET notice/work': endpoint({ offset: 'int', limit: ['10'] }, ({ offset }, { newsroom, person }) => {
    const forms = noticesOf(newsroom, person).filter((one) => one.msg_type === 'work');
    return {
      data: forms.slice(offset, offset + 10).map(({ approval, produce_time }) => ({
        workflow_id: approval.workflow_id,
        approval_id: numberOf(approval),
        created_by: approval.starter.alias,
        source: addressOf(`pictures/form/${approval.id}.svg`),
        created_at: produce_time,
      })),
    };
  }),
  'POST approval/export/pdf': endpoint({ name: 'text', content: 'text' }, ({ content }) => {
    const document = Buffer.from(content, 'base64').toString();
    if (!/^<html .*<\/html>$/s.test(document)) throw new Refusal(400, 'content is no document', 400);
  }),
  'GET notice/security': endpoint({ offset: 'int', limit: ['10'] }, ({ offset }, { newsroom, person }) =>
    safetyPage(newsroom, person, offset),
  ),

  'GET notice/dailynews': endpoint(
    { start: 'text', end: 'text', limit: ['10'], offset: 'int', more: 'bool?' },
    (given, { newsroom }) => dailyNews(newsroom, given),
  ),
  'GET notice/portrait': endpoint({ limit: ['5'], s: 'int', tagtop: ['50'] }, ({ s }, { newsroom }) =>
    portraits(newsroom, s),
  ),

  'GET subscribe/config': endpoint({}, () => [
    ...[1, 2, 3].map((id) => ({ ...configOf(channelCalled(id)), title: 'banner', image: scene(40 + id) })),
    ...channels.filter(({ msg_type }) => msg_type !== 'mp_approval').map(configOf),
  ]),
  'GET subscribe/configinfo': endpoint({ id: 'int' }, ({ id }) => {
    const channel = channelCalled(id);
    if (!channel) throw new Refusal(40004, '该订阅不存在');
    return { ...configOf(channel), image: addressOf(`pictures/poster/${id}.svg`) };
  }),
  'GET subscribe/usersubscribe': endpoint({ id: 'int' }, ({ id }, call) =>
    [channelCalled(id) ?? []]
      .flat()
      .filter((one) => isFollowed(call, one.id))
      .map(configOf),
  ),
  'GET subscribe/usersubscribestatus/{id}/{type}': endpoint(
    { id: 'int', type: ['1', '2'] },
    ({ id, type }, { newsroom, person }) => {
      const channel = channelCalled(id);
      if (!channel || channel.is_default) throw new Refusal(40003, '默认订阅不能取消');
      const key = `${person.uid} ${channel.id}`;
      if (type === '2') newsroom.left.add(key);
      else newsroom.left.delete(key);
    },
  ),
} satisfies Record<string, Endpoint>;
