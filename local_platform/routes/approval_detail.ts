import { endpoint, Refusal } from '../endpoint';
import { type Approval, type Step, stateOf } from '../newsroom/approvals';
import { documentOf, hashOf, sampleAudio, sampleVideo, scene, seriesOf } from '../newsroom/documents';
import type { Person } from '../newsroom/people';
import { type Place, pathTo, placeWithId } from '../newsroom/places';
import { writeTime } from '../time';
import { approvalCalled, currentProcesses, postTo } from './approvals';

/** Who did something in an approval, and what was said. */
const actor = (person: Person | undefined, msg: string, updated_at: number) => ({
  uid: person?.uid ?? 'robot',
  userid: person?.id ?? 0,
  user_alias: person?.alias ?? 'AI助手',
  user_avatar: person?.avatar ?? '',
  msg,
  updated_at,
});

/** The people of a step; the automatic check counts as one. */
const actorsOf = ({ approvers, check }: Step) =>
  check
    ? [{ person: undefined, state: check.state, at: check.at, msg: JSON.stringify(check.result) }]
    : approvers.map((one) => ({ ...one, person: one.person }));

/** A step, with the one after it inside. */
function chain(steps: Step[], index = 0): object[] {
  const step = steps[index];
  if (!step) return [];
  const actors = actorsOf(step);
  return [
    {
      index,
      node_status: stateOf(step),
      users_status: actors.map(({ person, state, at, msg }, place) => ({
        user_node_id: step.id * 100 + place,
        user_id: person?.uid ?? 'robot',
        user_info: { ...actor(person, person ? msg : '', at), status: state || null },
        status: state || null,
      })),
      next_index: chain(steps, index + 1),
      dependent: step.either,
      updated_at: Math.max(...actors.map((one) => one.at)),
      msg: '',
    },
  ];
}

const logsOf = ({ steps }: Approval) =>
  steps
    .flatMap((step) => actorsOf(step).map((one, place) => ({ ...one, id: step.id * 100 + place })))
    .filter((one) => one.state > 1)
    .map(({ id, person, at, msg }) => ({
      id,
      users: [actor(person, msg, at)],
      updated_at: at,
      msg: person ? msg : '',
    }));

function listInfo({ place, area }: Approval) {
  const path = pathTo(place);
  const [repository, channel, group] = path as [Place, Place, Place];
  const module = group.type === 'group' ? group : channel;
  return {
    repository_id: repository.id,
    repository_alias: repository.alias,
    group_id: module.id,
    group_alias: module.alias,
    category_list_id: place.id,
    category_list_alias: place.alias,
    target_id: place.id,
    target_type: 3,
    list_relation_type: area,
    channel_id: channel.id,
    channel_alias: channel.alias,
    ancestors: path.slice(2, -1).map(({ id, alias }) => ({ id, alias })),
  };
}

const fileTypes = { img: 'image', video: 'video', audio: 'audio' } as Record<string, string>;
const fileUrls: Record<string, string> = { video: sampleVideo, audio: sampleAudio };

/** The file of a repository that is to be approved. Half of them lie in a folder. */
function fileInfo(approval: Approval) {
  const { id, kind, name, starter, place, created_at } = approval;
  const catalog = fileTypes[kind] ?? 'doc';
  const library = place.children.find((one) => one.type === 'library');
  const time = writeTime(created_at);
  return {
    id,
    url: fileUrls[catalog] ?? scene(id),
    thumb: scene(id),
    alias: name,
    author: starter.id,
    size: 1_250_000,
    directory_id: Math.floor(id / 12) % 2 ? 0 : library?.children[0]?.id,
    repository_id: place.id,
    repository_alias: place.alias,
    catalog,
    series: seriesOf(approval),
    hashid: hashOf(approval),
    state: 1,
    created_at: time,
    updated_at: time,
  };
}

/** What the approval is about; which of these there is follows from its type. */
function subject(approval: Approval) {
  const { approval_type, place } = approval;
  const [repository] = pathTo(place) as [Place];
  const names = { repository_id: repository.id, repository_alias: repository.alias };
  return {
    category_list_info: approval_type === 2 ? listInfo(approval) : null,
    category_info: approval_type === 8 ? [{ ...names, category_id: place.id, category_alias: place.alias }] : null,
    assets_info: approval_type === 4 ? fileInfo(approval) : null,
    mp_account_info:
      approval_type === 5
        ? {
            ...names,
            mp_user_id: `mp${repository.id}`,
            mp_name: `${repository.alias}发布`,
            group_id: 1,
            group_name: 'news',
            group_alias: '新闻发布',
          }
        : null,
  };
}

const numbers = ['ad', 'collect_num', 'forward_num', 'ori_read_count', 'ori_thumbup_count', 'star_num', 'view_num'];

/** The manuscript's settings: every value of them is a text. */
const metaOf = (approval: Approval) => {
  const { title, sub_title, series, style, summary, keywords, source, payload, brief } = documentOf(approval);
  const { starter } = approval;
  return {
    ...Object.fromEntries(numbers.map((name) => [name, '0'])),
    ...{ title, sub_title, series, style, summary, keywords, source, payload, brief },
    author: starter.alias,
    commit_user_id: starter.uid,
    commit_user_name: starter.alias,
    comment_available: 'true',
    statement: 'false',
    emoji: '-1',
    online_time: '0',
    offline_time: '0',
    relation_news: '[]',
  };
};

export const approvalDetail = {
  'GET approval/flow/status': endpoint({ id: 'text' }, ({ id }, { newsroom }) => {
    const approval = approvalCalled(newsroom, id);
    return {
      name: approval.name,
      process_type: 1,
      approval_type: approval.approval_type,
      last_index: approval.steps.length - 1,
      create_by: approval.starter.uid,
      create_by_info: { ...actor(approval.starter, '', approval.created_at), status: 3 },
      processIndexes: chain(approval.steps),
    };
  }),
  'GET approval/flow/logs': endpoint({ id: 'text' }, ({ id }, { newsroom }) => {
    const approval = approvalCalled(newsroom, id);
    const processes = currentProcesses(approval);
    return {
      workflow_id: approval.workflow_id,
      name: approval.name,
      process_type: 1,
      approval_type: approval.approval_type,
      state: approval.status,
      user: actor(approval.starter, '', approval.created_at),
      process_logs: logsOf(approval),
      pub_media_id: approval.id,
      repository_id: (pathTo(approval.place)[0] as Place).id,
      ...subject(approval),
      hash_id: hashOf(approval),
      post_to: postTo(approval),
      isurgent: Number(approval.is_urgent),
      approval_id: `SP${writeTime(approval.created_at).slice(0, 10).replaceAll('-', '')}${approval.id}`,
      current_processes: processes,
      node_id: processes[0]?.id ?? 0,
    };
  }),
  'GET media/commit/meta': endpoint({ id: 'text', categorylist_id: 'text?' }, ({ id }, { newsroom }) => {
    const approval = newsroom.approvals.find((one) => String(one.id) === id);
    if (!approval) throw new Refusal(40004, '稿件不存在');
    return metaOf(approval);
  }),
  'GET media/repo/{id}/file/position/{mid}': endpoint({ id: 'int', mid: 'int' }, ({ id, mid }) => {
    const folder = placeWithId(mid, 'folder');
    const path = folder ? pathTo(folder).filter((place) => place.type === 'folder') : [];
    const time = writeTime(0);
    return path.map((place) => ({
      id: place.id,
      alias: place.alias,
      task_id: 0,
      parent_id: place.parent?.id,
      repository_id: id,
      author: 1003,
      created_at: time,
      updated_at: time,
    }));
  }),
  'GET doc/new/{hashid}': endpoint({ hashid: 'text' }, ({ hashid }, { newsroom }) => {
    const approval = newsroom.approvals.find((one) => hashOf(one) === hashid);
    return approval ? documentOf(approval) : {};
  }),
};
