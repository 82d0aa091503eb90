import type { Endpoint } from '../endpoint';

/** Searching everything or one kind of thing. */
export const search = {} satisfies Record<string, Endpoint>;
