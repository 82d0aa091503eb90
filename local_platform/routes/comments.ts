import type { Endpoint } from '../endpoint';

/** Comments of readers and their moderation. */
export const comments = {} satisfies Record<string, Endpoint>;
