import { page, value } from '~/core/src/router/route_table';
import type { StreamPlayer } from '~/core/src/ui/player/stream_player';

/** The addresses of pictures, and the one to begin with: the first when it is none of them. */
export type DocPics = {
  current: string;
  all: string[];
  /** They show somebody's papers: no copy stays on the phone. */
  isPrivate?: true;
};

/** Pages that show pictures and films over the whole screen. The app and the official-account module both open them. */
export const mediaRoutes = {
  '/Doc-Image-Preview': page(() => import('~/core/src/ui/pictures/doc_img_preview_page'), { pics: value<DocPics>() }),
  '/doc-video-preview': page(() => import('~/core/src/ui/player/video_content_preview'), { url: String }),
  '/full-screen-player': page(() => import('~/core/src/ui/player/full_screen_player'), {
    player: value<StreamPlayer>(),
    url: '',
  }),
};
