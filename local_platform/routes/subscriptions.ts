import type { Endpoint } from '../endpoint';

/** Channels that one follows, and their notices. */
export const subscriptions = {} satisfies Record<string, Endpoint>;
