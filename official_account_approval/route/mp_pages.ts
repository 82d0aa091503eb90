import type { PropsOf } from '~/core/src/router/route_table';
import { createRouter } from '~/core/src/router/router';
import type { officialAccountRoutes } from './routers';

export const MpPages = createRouter<typeof officialAccountRoutes>();

export type MpPageProps<P extends keyof typeof officialAccountRoutes> = PropsOf<(typeof officialAccountRoutes)[P]>;
