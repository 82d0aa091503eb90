import { createRouter } from '~/core/src/router/router';
import type { mediaRoutes } from '~/core/src/ui/media_routes';

export const MediaPages = createRouter<typeof mediaRoutes>();
