import { type Endpoint, endpoint, Refusal } from '../endpoint';
import { creator, listReply, placeReply } from '../newsroom/place_replies';
import { placeCalled } from '../newsroom/places';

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
      const groups = placeCalled(newsroom.places, cid, 'app').children;
      const page = groups.slice(offset, offset + 20);
      return {
        groups: page.map((place) => ({ ...placeReply(place), channel_id: cid, list_count: place.children.length })),
        count: groups.length,
      };
    },
  ),
  'GET publish/mlists': endpoint({ rid: 'int', cid: 'int', gid: 'int' }, ({ gid }, { newsroom }) =>
    placeCalled(newsroom.places, gid, 'group').children.map(listReply),
  ),
  'GET publish/mlists/{id}/contents': endpoint({ id: 'int', type: ['contents'] }, ({ id }, { newsroom }) => {
    const { children, version } = placeCalled(newsroom.places, id, 'list');
    const datas = children.map((place) => ({ ...listReply(place), target_id: place.id, target_type: 3 }));
    return { version: String(version), contents: { count: datas.length, datas } };
  }),
  'GET publish/categorylists': endpoint({ rid: 'int', cid: 'int', list_id: 'int' }, ({ cid, list_id }, { newsroom }) =>
    placeCalled(newsroom.places, list_id || cid, 'site', 'column').children.map(listReply),
  ),
  'GET media/categorylist/detail': endpoint({ id: 'int' }, ({ id }, { newsroom }) => {
    const place = newsroom.places.find((one) => one.id === id);
    if (!place || !['list', 'column'].includes(place.type)) throw new Refusal(40004, '频道不存在');
    return { ...listReply(place), creator_info: creator };
  }),
} satisfies Record<string, Endpoint>;
