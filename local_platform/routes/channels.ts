import type { Endpoint } from '../endpoint';

/** Channels of release libraries: their groups, lists, areas and entries. */
export const channels = {} satisfies Record<string, Endpoint>;
