/*
 * Answers the app's questions about where something can be published, by walking one tree of
 * places shared by the whole module. Most handlers find a place by id and required type, take its
 * children and turn them into replies, so the app descends one level per request. The replies
 * share a common base, in which parent_id is 0 unless the parent has the same type as the place
 * itself. Nothing here changes the tree.
 */
import { endpoint, Refusal } from '../endpoint';
import { type Place, pathTo, places, placeWithId } from '../newsroom/places';
import { writeTime } from '../time';

/**
 * Seconds in a day. Multiplied by a place's id it gives places distinct creation times that stay
 * the same between requests: id 3 is dated three days after the base time.
 */
const day = 86_400;
/** Places were set up one after the other, some years ago. */
const madeAt = ({ id }: Place): string => writeTime(1_677_000_000 + id * day);

const creator = { id: 1003, uid: 'u1003', name: 'chief', alias: '总编室', avatar: '', tel: '', mail: '', sex: '' };

/** What every place has, whether it is a repository, a channel, a group, a folder or a list. */
const common = (place: Place) => ({
  id: place.id,
  uuid: `place-${place.id}`,
  name: `place_${place.id}`,
  alias: place.alias,
  brief: '',
  repository_id: (pathTo(place)[0] as Place).id,
  parent_id: place.parent?.type === place.type ? place.parent.id : 0,
  approval_template_id: 1,
  creator: creator.id,
  creator_alias: creator.alias,
  logo_url: '',
  created_at: madeAt(place),
  updated_at: madeAt(place),
  child_count: place.children.length,
  has_child: place.children.length > 0,
});

/**
 * The count is derived from the id and not from real entries, so it stays stable and lies between
 * 12 and 41 for non-negative ids: id 45 gives 12 + 15 = 27. The column kind depends on the alias,
 * and an alias without an entry gets 'blank'.
 */
const list = (place: Place) => ({
  ...common(place),
  list_type: place.type === 'list' ? 4 : 5,
  relation_type: place.relation_type,
  location: place.alias === '推荐' ? 1 : 0,
  columns: { 视频: 'video', 直播: 'live' }[place.alias] ?? 'blank',
  count: 12 + (place.id % 30),
  state: 1,
});

/** The entries below a place; the app has followed an id that another reply gave it. */
function childrenOf(id: number, ...types: Place['type'][]): Place[] {
  // The types are part of the lookup, so an id that belongs to another kind of place is refused
  // like an unknown one.
  const place = placeWithId(id, ...types);
  if (!place) throw new Refusal(404, `there is no ${types.join(' or ')} ${id}`, 404);
  return place.children;
}

export const destinations = {
  'GET repository/pub/media/repositories': endpoint({}, () =>
    places.filter((place) => place.type === 'repository').map((place) => ({ ...common(place), catalog: 'pub' })),
  ),
  'GET publish/category/channels': endpoint({ repository_id: 'int' }, ({ repository_id }) =>
    childrenOf(repository_id, 'repository')
      .filter((place) => place.type !== 'library')
      .map((place) => ({
        ...common(place),
        platform: place.type === 'site' ? 'pc' : 'app',
        platform_type: place.type === 'site' ? 'default_pc' : 'default_app',
        creator_info: creator,
      })),
  ),
  'GET publish/listgroups': endpoint(
    { rid: 'int', cid: 'int', limit: ['20'], offset: 'int', less: ['true'] },
    ({ cid, offset }) => {
      const groups = childrenOf(cid, 'app');
      // The page size is fixed at 20 because the endpoint accepts no other limit. The count below
      // is taken before slicing, so it covers the groups on later pages too.
      const page = groups.slice(offset, offset + 20);
      return {
        groups: page.map((place) => ({ ...common(place), channel_id: cid, list_count: place.children.length })),
        count: groups.length,
      };
    },
  ),
  'GET publish/mlists': endpoint({ rid: 'int', cid: 'int', gid: 'int' }, ({ gid }) =>
    childrenOf(gid, 'group').map(list),
  ),
  'GET publish/mlists/{id}/contents': endpoint({ id: 'int', type: ['contents'] }, ({ id }) => {
    // The children of a list are sent as contents, with their own id repeated as the target.
    const datas = childrenOf(id, 'list').map((place) => ({ ...list(place), target_id: place.id, target_type: 3 }));
    return { version: '1', contents: { count: datas.length, datas } };
  }),
  'GET publish/categorylists': endpoint({ rid: 'int', cid: 'int', list_id: 'int' }, ({ cid, list_id }) =>
    childrenOf(list_id || cid, 'site', 'category').map(list),
  ),
  'GET publish/repo/{id}/category/{category_id}/categories': endpoint(
    { id: 'int', category_id: 'int' },
    ({ id, category_id }) => {
      // A category_id of 0 asks for the top level, which is the library among the repository's
      // children. The repository is looked up even when a category is given, so an unknown
      // repository id is refused in both cases.
      const library = childrenOf(id, 'repository').find((place) => place.type === 'library');
      return childrenOf(category_id || (library?.id ?? 0), 'library', 'folder').map(common);
    },
  ),
  'GET media/categorylist/detail': endpoint({ id: 'int' }, ({ id }) => {
    // Needs the place itself and not its children, and so does its own lookup, with a different
    // refusal code.
    const place = placeWithId(id, 'list', 'category');
    if (!place) throw new Refusal(40004, '频道不存在');
    return { ...list(place), creator_info: creator };
  }),
};
