import { page, value } from '~/core/src/router/route_table';

export const scanRoutes = {
  '/scan-scanPage': page(() => import('~/KelvoTeamApp/ui/pages/scan/scan_page')),
  // Passed as a value: the scanned code signs somebody in, so it must not appear in the address.
  '/scan-scanLoginPage': page(() => import('~/KelvoTeamApp/ui/pages/scan/scan_login_page'), {
    result: value<string>(),
  }),
};
