import { page, value } from '~/core/src/router/route_table';

export const scanRoutes = {
  '/scan-scanPage': page(() => import('~/KelvoTeamApp/ui/pages/scan/scan_page')),
  // What was scanned signs somebody in: it must not stand in an address.
  '/scan-scanLoginPage': page(() => import('~/KelvoTeamApp/ui/pages/scan/scan_login_page'), {
    result: value<string>(),
  }),
};
