import type { Data } from '~/core/src/models/content/my_file_list_model';
import { id, page, value } from '~/core/src/router/route_table';

/** Pieces shown one after the other, as the list has them from which they were opened. */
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
