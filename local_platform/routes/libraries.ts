import type { Endpoint } from '../endpoint';

/** Release libraries: their categories and published files. */
export const libraries = {} satisfies Record<string, Endpoint>;
