import { page } from '~/core/src/router/route_table';
import { empty } from '../empty';

/** The user's own repository. */
export const myContentRoutes = {
  '/content-repo': page(empty),
  '/content-collectPage': page(empty),
  '/content-recyclePage': page(empty),
  '/content-move-folderList': page(empty, { itemType: String }),
  '/content-detail': page(empty),
  '/folder-detail': page(empty),
  '/content-search-dir-page': page(empty),
};
