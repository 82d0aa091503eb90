import { page } from '~/core/src/router/route_table';
import { mediaRoutes } from '~/core/src/ui/media_routes';
import { officialAccountRoutes } from '~/official_account_approval/route/routers';
import { approvalRoutes } from './approval/approval_route';
import { commonRoutes } from './common/common_route';
import { contactRoutes } from './contact/contact_route';
import { assetRoutes } from './content_repo/asset_route';
import { channelRoutes } from './content_repo/channel_route';
import { libraryRoutes } from './content_repo/library_route';
import { myContentRoutes } from './content_repo/my_content_route';
import { previewRoutes } from './content_repo/preview_route';
import { docRoutes } from './doc/doc_route';
import { publishSettingsRoutes } from './doc/publish_settings_route';
import { loginRoutes } from './login/login_route';
import { personalRoutes } from './personal/personal_route';
import { scanRoutes } from './scan/scan_route';
import { searchRoutes } from './search/search_route';
import { statisticsRoutes } from './statistics/statistics_route';
import { subscribeRoutes } from './subscribe/subscribe_route';
import { teamRoutes } from './team/team_route';
import { workbenchRoutes } from './workbench/workbench_route';

/** All pages of the app by their paths, with their parameters and results. */
export const routes = {
  '/': page(() => import('~/KelvoTeamApp/ui/pages/home/home_page')),
  ...loginRoutes,
  ...approvalRoutes,
  ...workbenchRoutes,
  ...assetRoutes,
  ...channelRoutes,
  ...libraryRoutes,
  ...myContentRoutes,
  ...previewRoutes,
  ...contactRoutes,
  ...personalRoutes,
  ...docRoutes,
  ...publishSettingsRoutes,
  ...commonRoutes,
  ...mediaRoutes,
  ...searchRoutes,
  ...subscribeRoutes,
  ...teamRoutes,
  ...scanRoutes,
  ...statisticsRoutes,
  ...officialAccountRoutes,
};
