import type { Endpoint } from '../endpoint';

/** The applications and their numbers. */
export const workbench = {} satisfies Record<string, Endpoint>;
