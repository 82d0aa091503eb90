import type { Endpoint } from '../endpoint';

/** Pages that show a manuscript as readers will see it. */
export const previews = {} satisfies Record<string, Endpoint>;
