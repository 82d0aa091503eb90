import type { Endpoint } from '../endpoint';

/** What a piece says of itself when it is published, and its publishing. */
export const publishSettings = {} satisfies Record<string, Endpoint>;
