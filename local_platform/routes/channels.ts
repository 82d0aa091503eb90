/*
 * Shows the channels of a library down to the entries of their lists, and lets people add, remove
 * and hide entries. Reading goes through `areaPage`, which also reports the list's version;
 * publishing sends that version back, so a change based on an old view is refused. Publishing
 * checks its whole request before it changes a list, because lists and entries are shared newsroom
 * objects.
 */
import { checked, type Endpoint, endpoint, type OwnCall, Refusal } from '../endpoint';
import { areas, type Entry, enter, hide, leave, listCalled, mustFit } from '../newsroom/channels';
import { creator, entryReply, listReply, partReply, placeReply } from '../newsroom/place_replies';
import { libraryOf, type Place, placeCalled } from '../newsroom/places';
import { publicationCalled, publicationToChange } from '../newsroom/publications';
import { needRight, submitToList } from '../newsroom/publishing';

/**
 * The names are also parts of field names: publishing reads `add_tops`, `del_tops` and so on from
 * them.
 */
const areaNames = ['tops', 'banners', 'newsletters', 'contents'] as const;
type AreaName = (typeof areaNames)[number];

/**
 * `filter` makes a new array, so the sort leaves the newsroom's own order alone. The highest
 * `order` comes first.
 */
const entriesOf = ({ newsroom }: OwnCall, list: Place): Entry[] =>
  newsroom.entries.filter((entry) => entry.list === list).sort((a, b) => (a.order < b.order ? 1 : -1));

/** The number of entries in a list; in a cascade the lists below it count, too. */
const countOf = (call: OwnCall, list: Place) => entriesOf(call, list).length + list.children.length;

/**
 * `limit` is text, as it comes from the query; without it a page runs to the end.
 */
type Wanted = { id: number; type: AreaName; offset?: number | undefined; limit?: string | undefined };

/** A page of one area. */
function areaPage(call: OwnCall, { id, type, offset = 0, limit }: Wanted, word = '') {
  const list = listCalled(call, id);
  const entries = entriesOf(call, list).filter((entry) => entry.area === areas[type]);
  // In a list of relation type 3 the contents are the lists below it, not entries. Its other areas
  // still have entries.
  const all = list.relation_type === 3 && type === 'contents' ? list.children.map(partReply) : entries.map(entryReply);
  // An empty word is part of any alias, so without a search nothing is dropped.
  const found = all.filter(({ alias }) => alias.includes(word));
  // The count is that of all matches: for 45 matches, offset 40 and limit 20 give the last 5 and a
  // count of 45.
  const datas = found.slice(offset, offset + Number(limit ?? found.length));
  return { version: String(list.version), [type]: { count: found.length, datas } };
}

const page = { id: 'int', type: areaNames, offset: 'int', limit: ['20', '30'] } as const;

/**
 * The form of one item in an `add_` field. The route accepts those fields as `any`, so each item
 * is checked against this later.
 */
const added = {
  fix_position: [0],
  order: 'int',
  pub_time: 'int',
  style: 'text',
  target_id: 'int',
  target_type: [3],
} as const;

/** Channels of release libraries: their groups, lists, areas and entries. */
export const channels = {
  'GET publish/category/channels': endpoint({ repository_id: 'int' }, ({ repository_id }, { newsroom }) =>
    placeCalled(newsroom.places, repository_id, 'library')
      .children.filter((place) => place.type !== 'category')
      .map((place) => ({
        ...placeReply(place),
        platform: place.type === 'site' ? 'pc' : 'app',
        platform_type: place.type === 'site' ? 'default_pc' : 'default_wap',
        creator_info: creator,
      })),
  ),
  'GET publish/listgroups': endpoint(
    { rid: 'int', cid: 'int', group_type: 'int?', limit: ['20'], offset: 'int', less: ['true'] },
    ({ cid, offset }, { newsroom }) => {
      // `count` is the number of all groups, not of those on the page, so the app can tell whether
      // more follow.
      const groups = placeCalled(newsroom.places, cid, 'app').children;
      const found = groups.slice(offset, offset + 20);
      return {
        groups: found.map((place) => ({ ...placeReply(place), channel_id: cid, list_count: place.children.length })),
        count: groups.length,
      };
    },
  ),
  'GET publish/mlists': endpoint(
    { rid: 'int', cid: 'int', gid: 'int', keywords: 'text?' },
    ({ gid, keywords = '' }, call) =>
      placeCalled(call.newsroom.places, gid, 'group')
        .children.filter(({ alias }) => alias.includes(keywords))
        .map((list) => listReply(list, countOf(call, list))),
  ),
  'GET publish/categorylists': endpoint({ rid: 'int', cid: 'int', list_id: 'int' }, ({ cid, list_id }, { newsroom }) =>
    placeCalled(newsroom.places, list_id || cid, 'site', 'column').children.map((list) => listReply(list)),
  ),
  'GET media/categorylist/detail': endpoint({ id: 'int' }, ({ id }, call) => {
    const list = listCalled(call, id);
    return { ...listReply(list, countOf(call, list)), creator_info: creator };
  }),
  'GET publish/mlists/{id}/contents': endpoint(
    { ...page, offset: 'int?', limit: 'text?', key: 'text?' },
    ({ key, ...given }, call) => areaPage(call, given, key),
  ),
  'GET publish/search/mlists/{id}/contents': endpoint({ ...page, word: 'text' }, ({ word, ...given }, call) =>
    areaPage(call, given, word),
  ),

  /** Adds publications to areas and removes entries. Refused if the list has changed since the app has loaded it. */
  'POST publish/mlists/publish': endpoint(
    {
      list_id: 'int',
      version: 'text',
      add_ids: 'int[]',
      add_tops: 'any',
      add_banners: 'any',
      add_newsletters: 'any',
      add_contents: 'any',
      del_tops: 'int[]?',
      del_banners: 'int[]?',
      del_newsletters: 'int[]?',
      del_contents: 'int[]?',
      targets_sort: 'any',
      targets_fix: 'any',
      logs: 'any',
    },
    ({ list_id, version, ...given }, call) => {
      // Giving the version makes this lookup refuse a list that has changed in the meantime.
      const list = listCalled(call, list_id, version);
      needRight(call, libraryOf(list), 'channel_media_add');
      // Wrapping and flattening accepts a single item as well as an array of them.
      for (const item of [given.targets_sort].flat()) {
        const sorted = checked({ order: 'id', relation_id: 'int', relation_type: areaNames }, item);
        // An entry that no longer exists has no order and is refused as well.
        if (call.newsroom.entries.find((one) => one.id === sorted.relation_id)?.order !== sorted.order)
          throw new Refusal(400, 'order must come back as it was', 400);
      }
      // Goes through all the arriving publications before the first `enter`, so an item that
      // doesn't fit stops the request while the list is still unchanged.
      const arriving = areaNames.flatMap((name) =>
        [given[`add_${name}`]].flat().map((item) => {
          const publication = publicationToChange(call.newsroom, checked(added, item).target_id);
          mustFit(publication, list, areas[name]);
          return { publication, area: areas[name] };
        }),
      );
      const leaving = areaNames.flatMap((name) => given[`del_${name}`] ?? []);
      // Each is added at the top, so the first one must be added last.
      for (const { publication, area } of arriving.toReversed()) enter(call, publication, list, area);
      // Compares the list, too, so the id of an entry in another list removes nothing.
      leave(call, (entry) => entry.list === list && leaving.includes(entry.id));
    },
  ),
  'POST publish/pubmedia/hide': endpoint({ categorylist_id: 'int', data: 'any' }, ({ categorylist_id, data }, call) => {
    // No version is given here, so hiding works even if the list has changed since it was loaded.
    const list = listCalled(call, categorylist_id);
    needRight(call, libraryOf(list), 'channel_media_add');
    for (const item of [data].flat()) {
      // State 7 hides the entry and 0 shows it again.
      const { id, state } = checked({ id: 'int', state: [7, 0] }, item);
      hide(call, list, id, state === 7);
    }
  }),
  'POST publish/mlists/content': endpoint({ data: 'any' }, ({ data }, call) => {
    for (const item of [data].flat()) {
      // The check lets 0 through on purpose, so that a missing choice gets its own message below
      // and not the general one for a wrong field.
      const given = checked(
        { list_id: 'int', target_type: [3], target_id: 'int', relation_type: [4, 3, 7, 5, 0] },
        item,
      );
      if (given.relation_type === 0) throw new Refusal(40010, '请选择子频道');
      const publication = publicationCalled(call.newsroom, given.target_id);
      // The other values of `relation_type` are passed on as the area in which the publication is
      // to appear.
      submitToList(call, publication, listCalled(call, given.list_id), given.relation_type);
    }
  }),
} satisfies Record<string, Endpoint>;
