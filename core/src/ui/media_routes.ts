import { page, value } from '~/core/src/router/route_table';
import type { StreamPlayer } from '~/core/src/ui/player/stream_player';

/** The addresses of the pictures. `current` is shown first; if it is not among them, the first one is. */
export type DocPics = {
  current: string;
  all: string[];
  /** Personal documents: no copy is stored on the phone. */
  isPrivate?: true;
};

/** Full-screen pages for pictures and films, used by the app and by the official-account module. */
export const mediaRoutes = {
  '/Doc-Image-Preview': page(() => import('~/core/src/ui/pictures/doc_img_preview_page'), { pics: value<DocPics>() }),
  '/doc-video-preview': page(() => import('~/core/src/ui/player/video_content_preview'), { url: String }),
  '/full-screen-player': page(() => import('~/core/src/ui/player/full_screen_player'), {
    player: value<StreamPlayer>(),
    url: '',
  }),
};
