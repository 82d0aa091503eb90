import { page, value } from '~/core/src/services/ui/route_table';
import { empty } from '../empty';

export const loginRoutes = {
  '/login-Select': page(() => import('~/KelvoTeamApp/ui/pages/login/login_select_page')),
  '/forgot-password': page(empty),
  // The code is handed over: it must not stand in an address.
  '/reset-password': page(empty, { tel: value<string>(), verify_code: value<string>() }),
  '/init-password': page(empty, { hintStr: String, account: String }),
};
