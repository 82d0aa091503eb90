import { page, value } from '~/core/src/router/route_table';

export const loginRoutes = {
  '/login-Select': page(() => import('~/KelvoTeamApp/ui/pages/login/login_select_page')),
  '/forgot-password': page(() => import('~/KelvoTeamApp/ui/pages/login/forget_password_page')),
  // Passed as values: the SMS code must not appear in the address.
  '/reset-password': page(() => import('~/KelvoTeamApp/ui/pages/login/reset_password_page'), {
    tel: value<string>(),
    verify_code: value<string>(),
  }),
  '/init-password': page(() => import('~/KelvoTeamApp/ui/pages/login/init_password_page'), {
    hintStr: String,
    account: String,
  }),
};
