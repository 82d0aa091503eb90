import type { Endpoint } from '../endpoint';

/** Manuscripts: reading, creating and changing them, and registering files that were uploaded. */
export const doc = {} satisfies Record<string, Endpoint>;
