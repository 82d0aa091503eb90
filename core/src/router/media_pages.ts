import type { mediaRoutes } from '~/core/src/ui/media_routes';
import { createRouter } from './router';

export const MediaPages = createRouter<typeof mediaRoutes>();
