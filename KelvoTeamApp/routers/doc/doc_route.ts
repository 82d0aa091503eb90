import { parseObject } from '~/core/src/models/json';
import { longText, optionalText, page, value } from '~/core/src/router/route_table';
import type { PickedFile } from '~/device/media/media_picker';
import type { Picture } from '~/KelvoTeamApp/ui/pages/doc/gallery/gallery';
import type { Broadcast } from '~/KelvoTeamApp/ui/pages/doc/live/use_broadcast';

/** The browser's address names the manuscript alone, which the page then loads by itself. */
const editing = {
  docInfo: longText((text) => ({ hashid: parseObject(text)?.['hashid'] ?? '' })),
  hashid: optionalText,
  /** What is handed over has not reached the platform yet. */
  isUnsaved: value(false),
};

const editingFilm = { ...editing, film: value<PickedFile>() };

/** The manuscript templates. `docInfo`, the JSON text of a manuscript, or `hashid` names one to edit; without, a new one begins. */
export const docRoutes = {
  '/doc-live': page(() => import('~/KelvoTeamApp/ui/pages/doc/templates/live'), { written: value<Broadcast>() }),
  '/doc-h5-new': page(() => import('~/KelvoTeamApp/ui/pages/doc/templates/h5_new'), editing),
  '/doc-news': page(() => import('~/KelvoTeamApp/ui/pages/doc/templates/news'), editing),
  '/doc-gallery': page(() => import('~/KelvoTeamApp/ui/pages/doc/templates/gallery'), {
    ...editing,
    pictures: value<Picture[]>(),
  }),
  '/doc-video': page(() => import('~/KelvoTeamApp/ui/pages/doc/templates/video'), editingFilm),
  '/doc-svideo': page(() => import('~/KelvoTeamApp/ui/pages/doc/templates/svideo'), editingFilm),
  '/doc-link': page(() => import('~/KelvoTeamApp/ui/pages/doc/templates/link')),
  '/doc-edit-image': page(() => import('~/KelvoTeamApp/ui/pages/doc/templates/edit_image')),
};
