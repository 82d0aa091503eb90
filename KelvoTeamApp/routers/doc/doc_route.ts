import { optionalText, page } from '~/core/src/router/route_table';
import { empty } from '../empty';

/** The manuscript templates. `docInfo`, the JSON text of a manuscript, or `hashid` names one to edit; without, a new one begins. */
export const docRoutes = {
  '/doc-live': page(empty),
  '/doc-h5-new': page(empty, { docInfo: optionalText }),
  '/doc-news': page(empty, { docInfo: optionalText }),
  '/doc-gallery': page(empty, { hashid: optionalText }),
  '/doc-video': page(empty, { hashid: optionalText }),
  '/doc-svideo': page(empty, { hashid: optionalText }),
  '/doc-link': page(empty),
  '/doc-edit-image': page(empty),
};
