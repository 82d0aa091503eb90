import type { PropsOf } from '~/core/src/router/route_table';
import { createRouter } from '~/core/src/router/router';
import type { routes } from './routers';

export const Application = createRouter<typeof routes>();

/** The props of the page at a path. */
export type PageProps<P extends keyof typeof routes> = PropsOf<(typeof routes)[P]>;
