/*
 * Builds the part of an approval's details that says what it is about. `subjectOf` chooses by
 * `approval_type` and leaves the other fields null; lists and files need more data and have their
 * own functions. The place of the approval means a list, a category or a library, depending on the
 * type.
 */
import { scene } from '../newsroom/addresses';
import type { Approval } from '../newsroom/approvals';
import { fileReply } from '../newsroom/piece_replies';
import { type Place, pathTo } from '../newsroom/places';

/** The list for which a manuscript was submitted, and the places above it. */
function listInfo({ place, area }: Approval) {
  const path = pathTo(place);
  // The cast relies on a list being at least three levels deep: library, channel, then a group or
  // the list itself.
  const [repository, channel, group] = path as [Place, Place, Place];
  // Under an app the third place is a group. Otherwise the channel stands in for it, so `group_id`
  // always has a value.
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

/** The file that needs the approval. Half of these files are in a folder. */
function fileInfo({ id, place, publication }: Approval) {
  // The content's own id is replaced by that of the publication.
  const file = fileReply({ ...publication.content, id: publication.id });
  // The fields after the spread win over those of the file. For `directory_id`, approval 24 gives
  // 2, which is even, so the first child of the place is used; approval 36 gives 3 and thus 0, no
  // folder.
  return {
    ...file,
    url: file.url || scene(id),
    author: publication.source.owner.id,
    directory_id: Math.floor(id / 12) % 2 ? 0 : place.children[0]?.id,
    repository_id: place.id,
    repository_alias: place.alias,
  };
}

/** What an approval is about. Only the field for its type is set. */
export function subjectOf(approval: Approval) {
  const { approval_type, place } = approval;
  // For a library the path has just the library itself, so `names` works for places at any depth.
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
