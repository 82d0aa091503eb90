import { page } from '~/core/src/services/ui/route_table';
import { loginRoutes } from './login/login_route';

/** Every page of the app by its path, with what it reads and what it answers. */
export const routes = {
  '/': page(() => import('~/KelvoTeamApp/ui/pages/home_page')),
  ...loginRoutes,
};
