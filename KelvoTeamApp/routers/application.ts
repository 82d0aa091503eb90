import type { PropsOf } from '~/core/src/router/route_table';
import { createRouter } from '~/core/src/router/router';
import type { routes } from './routers';

export const Application = createRouter<typeof routes>();

/** What the page at a path is given. */
export type PageProps<P extends keyof typeof routes> = PropsOf<(typeof routes)[P]>;
