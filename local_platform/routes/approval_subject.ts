import { sampleAudio, sampleVideo, scene } from '../newsroom/addresses';
import type { Approval } from '../newsroom/approvals';
import { documentOf, hashOf, seriesOf } from '../newsroom/documents';
import { type Place, pathTo } from '../newsroom/places';
import { writeTime } from '../time';

/** The publish list for which a manuscript is meant, and what it lies in. */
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

/** What an approval is about, as its page asks for it; which of these there is follows from its type. */
export function subjectOf(approval: Approval) {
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
export const metaOf = (approval: Approval) => {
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
