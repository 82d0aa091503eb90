import type { Data } from '~/core/src/models/content/my_file_list_model';
import { id, page, value } from '~/core/src/router/route_table';
import { empty } from '../empty';

/** Pieces shown one after the other, as the list has them from which they were opened. */
export const previewRoutes = {
  '/content-contentPreviewPage': page(empty, { data: value<Data>() }),
  '/content-contentGalleryPage': page(empty),
  '/content-edmFileGalleryPage': page(empty, { pubId: id }),
  '/content-mEpmAreasGalleryPage': page(empty, { pubId: id }),
};
