import { handedText, optionalText, page } from '~/core/src/router/route_table';
import { empty } from '../empty';

/** `docInfo` hands the manuscript over as JSON text, and `hashid` names it in the browser's address, which would not hold it. */
const editing = { docInfo: handedText, hashid: optionalText };

/** The manuscript templates. `docInfo`, the JSON text of a manuscript, or `hashid` names one to edit; without, a new one begins. */
export const docRoutes = {
  '/doc-live': page(empty),
  '/doc-h5-new': page(() => import('~/KelvoTeamApp/ui/pages/doc/templates/h5_new'), editing),
  '/doc-news': page(() => import('~/KelvoTeamApp/ui/pages/doc/templates/news'), editing),
  '/doc-gallery': page(empty, { hashid: optionalText }),
  '/doc-video': page(empty, { hashid: optionalText }),
  '/doc-svideo': page(empty, { hashid: optionalText }),
  '/doc-link': page(empty),
  '/doc-edit-image': page(empty),
};
