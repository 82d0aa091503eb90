import type { mediaRoutes } from './media_routes';
import { createRouter } from './router';

export const MediaPages = createRouter<typeof mediaRoutes>();
