import { addressOf, sampleVideo, scene } from './addresses';
import type { Person } from './people';
import { pick } from './pick';
import { sampleArticles } from './sample_html';
import { ContentType, type Submission, turnIn } from './submissions';
import { paragraphs } from './topics';

const userOf = (person: Person) => ({ uid: person.uid, user_alias: person.alias, user_avatar: person.avatar });

/** A step, with the following steps nested in it. */
function chain({ turns }: Submission, index = 0): object[] {
  const turn = turns[index];
  if (!turn) return [];
  return [
    {
      index,
      node_status: turn.state,
      users_status: turn.people.map((person, place) => ({
        user_node_id: turn.id * 100 + place,
        user_id: person.uid,
        user_info: userOf(person),
        status: turn.state,
      })),
      next_index: chain({ turns } as Submission, index + 1),
      dependent: turn.either,
      updated_at: turn.at,
      msg: turn.msg,
    },
  ];
}

const findings = {
  terrorism: null,
  porn: null,
  political: null,
  promotion: { words: ['全网最低', '包治百病'], images: [31, 32, 33, 34, 35].map(scene), videos: null },
  disgusting: { words: null, images: null, videos: [sampleVideo] },
  other: null,
  correct: [{ ori_frag: '以经', correct_frag: '已经' }],
};

/** The result of the automatic check. Some items were not checked. */
function checkOf({ seed }: Submission) {
  if (seed % 4 === 3) return null;
  const hasFailed = seed % 4 === 0;
  return { status: hasFailed ? 2 : 1, message: hasFailed ? JSON.stringify(findings) : '' };
}

/** The progress of an item's approval. */
export function recordReply(one: Submission) {
  const { account, seed, topic } = one;
  const cover = { uid: `p${seed}`, url: scene(seed), thumb: scene(seed) };
  return {
    ...(one.type === ContentType.content && { style: JSON.stringify({ data: [cover], model: 2, alias: '大图' }) }),
    mp_name: account.name,
    mp_type: account.type,
    topic_id: 1,
    topic_alias: topic,
    workflow_id: one.workflow_id,
    node_id: turnIn(one)?.id,
    status: one.status,
    commit_time: one.commit_time,
    create_by_info: { uid: account.uid, user_alias: account.name, user_avatar: account.logo },
    process_indexes: chain(one),
    reviewer_enable: seed % 2 === 0,
    ai_process: checkOf(one),
    need_check: one.status === 1,
  };
}

const article = (seed: number) =>
  paragraphs.map((_, at) => `<p>${pick(paragraphs, seed + at)}</p><p><img src="${scene(seed + at)}"></p>`).join('');

/** A live programme as the preview service shows it. */
export const programme = ({ title, series, account, seed }: Submission) => ({
  title,
  series,
  source: account.name,
  payload: JSON.stringify({ live_url: sampleVideo, thumb: scene(seed) }),
  brief: `<p>${pick(paragraphs, seed)}</p>`,
});

/** The content of an item: its text, or where it can be seen. */
export function infoReply({ type, title, series, seed }: Submission, preview_url: string) {
  const url = addressOf('vindrelh5/help.html');
  const contents: Record<string, string> = {
    imagetext: seed === 7 ? (sampleArticles[0]?.payload ?? '') : article(seed),
    video: JSON.stringify({ uid: `v${seed}`, url: sampleVideo }),
    svideo: JSON.stringify({ uid: `v${seed}`, url: sampleVideo }),
    live: JSON.stringify({ preview_url }),
    h5: JSON.stringify({ url }),
  };
  if (type === ContentType.content) return { title, series, content: contents[series] };
  return { title, series: 'h5', content: contents['h5'], brief: pick(paragraphs, seed) };
}

/** A new topic, or the old and new values of a changed one. */
export function topicReply({ topic, seed, permission, approval_type, turns }: Submission) {
  const brief = pick(paragraphs, seed);
  const open = seed % 3 > 0;
  if (approval_type === 2) {
    const old_info = { alias: topic, brief, permission: '2|1', open };
    return { old_info, new_info: { ...old_info, alias: `${topic}（第二季）`, permission: '1|2' } };
  }
  const director = (turns[0]?.people ?? []).map(({ alias, avatar }) => ({ alias, avatar }));
  return { title: topic, brief, permission, open, director };
}

/** An application for an official account. */
export function applicationReply({ account, status, permission, comment_available, seed }: Submission) {
  return {
    mp_uid: account.uid,
    mp_name: account.name,
    mp_introduce: '记录身边的人和事，每周三更新。',
    mp_logo: account.logo,
    mp_type: account.type,
    app_tel: `1380000${1000 + seed - 5000}`,
    mp_permission: permission,
    comment_available,
    mp_auth_info: account.type === 1 ? '' : '青澜市登记管理局',
    mp_user_name: '林样本',
    mp_tel: `1380000${1000 + seed - 5000}`,
    mp_address: '青澜市东桥区',
    mp_id_card: '000000190001010000',
    mp_id_pic1: scene(61),
    mp_id_pic2: seed % 2 ? '' : scene(62),
    mp_mail: 'sample@newsroom.test',
    status,
  };
}
