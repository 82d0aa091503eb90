import { type Endpoint, endpoint, type OwnCall } from '../endpoint';
import { isListed } from '../newsroom/approvals';
import { searchMedia } from '../newsroom/search';
import { followedBy } from '../newsroom/subscriptions';
import { sinceFounding } from '../time';
import { row } from './approval_lists';

type Wanted = { q: string; offset: number; limit: number };
const page = <Item>(found: Item[], { offset, limit }: Wanted) => found.slice(offset, offset + limit);

/** Finds approvals in the person's four lists, by name. */
function approvals({ newsroom, person }: OwnCall, wanted: Wanted) {
  const found = newsroom.approvals.filter(
    (one) => one.name.includes(wanted.q) && Object.values(isListed).some((concerns) => concerns(one, person)),
  );
  return { count: found.length, data: page(found, wanted).map((one) => row(one, person)) };
}

/** Finds the followed channels by name. */
const channels = (call: OwnCall, wanted: Wanted) =>
  page(
    followedBy(call).filter(({ name }) => name.includes(wanted.q)),
    wanted,
  ).map(({ name, avatar, assistant_id, msg_type, time, unread_count }) => ({
    id: assistant_id,
    parent_id: 0,
    platform_id: 1,
    title: name,
    image: avatar,
    is_default: true,
    ...sinceFounding,
    desc: JSON.stringify({ count: unread_count, msg_type, wsg_content: null, produce_time: time }),
  }));

const some = { q: 'text', offset: 'int', limit: ['10'] } as const;

/** Searching everything or one kind of thing. */
export const search = {
  'GET search/media': endpoint({ q: 'text', offset: 'int', limit: ['20'], catalog: 'text?' }, (given, call) =>
    searchMedia(call, { ...given, limit: 20 }),
  ),
  'GET search/approval': endpoint({ ...some, t: ['0'] }, (given, call) => approvals(call, { ...given, limit: 10 })),
  'GET search/subscribe': endpoint(some, (given, call) => channels(call, { ...given, limit: 10 })),
  'GET search/whole': endpoint({ q: 'text', limit: ['10'] }, ({ q }, call) => {
    const wanted = { q, offset: 0, limit: 10 };
    return {
      medias: searchMedia(call, wanted),
      approvals: approvals(call, wanted),
      subscribe: channels(call, wanted),
    };
  }),
} satisfies Record<string, Endpoint>;
