import type { Endpoint } from '../endpoint';

/** The own repository. */
export const myContent = {} satisfies Record<string, Endpoint>;
