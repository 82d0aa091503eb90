import { id, optionalText, page } from '~/core/src/router/route_table';
import { empty } from '../empty';

export const commonRoutes = {
  '/doc-content-preview': page(empty, { hashId: optionalText, title: optionalText, format: optionalText }),
  '/doc-live-preview': page(empty, { edmFileId: id, pubId: id }),
};
