import type { Endpoint } from '../endpoint';

/** What official accounts send and its approval. */
export const officialAccounts = {} satisfies Record<string, Endpoint>;
