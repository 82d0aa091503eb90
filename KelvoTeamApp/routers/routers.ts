import { page } from '~/core/src/router/route_table';
import { approvalRoutes } from './approval/approval_route';
import { commonRoutes } from './common/common_route';
import { contactRoutes } from './contact/contact_route';
import { contentRepoRoutes } from './content_repo/content_repo_route';
import { docRoutes } from './doc/doc_route';
import { loginRoutes } from './login/login_route';
import { personalRoutes } from './personal/personal_route';
import { scanRoutes } from './scan/scan_route';
import { searchRoutes } from './search/search_route';
import { statisticsRoutes } from './statistics/statistics_route';
import { subscribeRoutes } from './subscribe/subscribe_route';
import { teamRoutes } from './team/team_route';
import { workbenchRoutes } from './workbench/workbench_route';

/** Every page of the app by its path, with what it reads and what it answers. */
export const routes = {
  '/': page(() => import('~/KelvoTeamApp/ui/pages/home/home_page')),
  ...loginRoutes,
  ...approvalRoutes,
  ...workbenchRoutes,
  ...contentRepoRoutes,
  ...contactRoutes,
  ...personalRoutes,
  ...docRoutes,
  ...commonRoutes,
  ...searchRoutes,
  ...subscribeRoutes,
  ...teamRoutes,
  ...scanRoutes,
  ...statisticsRoutes,
};
