import { page } from '~/core/src/services/ui/route_table';

export const loginRoutes = {
  '/login-Select': page(() => import('~/KelvoTeamApp/ui/pages/login/login_select_page')),
};
