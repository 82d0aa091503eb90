import type { Data, Folder } from '~/core/src/models/content/my_file_list_model';
import type { ApprovalSearchData } from '~/core/src/models/search/approval_search_list_model';
import type { SubscribeSearchModel } from '~/core/src/models/search/subscribe_search_list_model';
import type { AppModel } from '~/core/src/models/workbench/app_list_model';
import { page, value } from '~/core/src/router/route_table';
import type { ContactInfo } from '~/KelvoTeamApp/ui/pages/contact/config/contact_info';

export const searchRoutes = {
  '/search-GlobalSearchPage': page(() => import('~/KelvoTeamApp/ui/pages/search/global_search_page')),
  '/search-WorkAppSearchLatest': page(() => import('~/KelvoTeamApp/ui/pages/search/latest/work_app_search_latest'), {
    apps: value<AppModel[]>(),
  }),
  '/search-ContactSearchLatest': page(() => import('~/KelvoTeamApp/ui/pages/search/latest/contact_search_latest'), {
    contacts: value<ContactInfo[]>(),
  }),
  '/search-SubscribeSearchLatest': page(() => import('~/KelvoTeamApp/ui/pages/search/latest/subscribe_search_latest'), {
    subscriptions: value<SubscribeSearchModel[]>(),
  }),
  '/search-ApprovalSearchLatest': page(() => import('~/KelvoTeamApp/ui/pages/search/latest/approval_search_latest'), {
    approvals: value<ApprovalSearchData[]>(),
  }),
  '/search-MyContentSearchLatest': page(
    () => import('~/KelvoTeamApp/ui/pages/search/latest/my_content_search_latest'),
    { items: value<(Data | Folder)[]>() },
  ),
};
