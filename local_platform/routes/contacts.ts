import type { Endpoint } from '../endpoint';

/** Departments and their people. */
export const contacts = {} satisfies Record<string, Endpoint>;
