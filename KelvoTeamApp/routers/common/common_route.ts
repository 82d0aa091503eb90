import { id, optionalText, page } from '~/core/src/router/route_table';

export const commonRoutes = {
  '/doc-content-preview': page(() => import('~/KelvoTeamApp/ui/pages/preview/doc_content_preview'), {
    hashId: optionalText,
    title: optionalText,
    format: optionalText,
  }),
  '/doc-live-preview': page(() => import('~/KelvoTeamApp/ui/pages/preview/live_content_preview'), {
    edmFileId: id,
    pubId: id,
  }),
};
