import type { Data } from '~/core/src/models/content/my_file_list_model';
import { id, page, value } from '~/core/src/router/route_table';

/** Pages that show one item after the other, in the order of the list that opened them. */
export const previewRoutes = {
  '/content-contentPreviewPage': page(() => import('~/KelvoTeamApp/ui/pages/preview/content_preview_page'), {
    data: value<Data>(),
  }),
  '/content-contentGalleryPage': page(() => import('~/KelvoTeamApp/ui/pages/preview/content_gallery_page')),
  '/content-edmFileGalleryPage': page(() => import('~/KelvoTeamApp/ui/pages/preview/edm_file_gallery_page'), {
    pubId: id,
  }),
  '/content-mEpmAreasGalleryPage': page(() => import('~/KelvoTeamApp/ui/pages/preview/epm_areas_gallery_page'), {
    pubId: id,
  }),
};
