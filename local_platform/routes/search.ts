import { type Endpoint, endpoint } from '../endpoint';
import { searchMedia } from '../newsroom/search';

/** Searching everything or one kind of thing. */
export const search = {
  'GET search/media': endpoint({ q: 'text', offset: 'int', limit: ['20'], catalog: 'text?' }, (given, call) =>
    searchMedia(call, { ...given, limit: 20 }),
  ),
} satisfies Record<string, Endpoint>;
