import type { ApprovalSearchData } from '~/core/src/models/search/approval_search_list_model';
import type { SubscribeSearchModel } from '~/core/src/models/search/subscribe_search_list_model';
import type { AppModel } from '~/core/src/models/workbench/app_list_model';
import { page, value } from '~/core/src/router/route_table';
import type { ContactInfo } from '~/KelvoTeamApp/ui/pages/contact/config/contact_info';
import { empty } from '../empty';

export const searchRoutes = {
  '/search-GlobalSearchPage': page(empty),
  '/search-WorkAppSearchLatest': page(empty, { apps: value<AppModel[]>() }),
  '/search-ContactSearchLatest': page(empty, { contacts: value<ContactInfo[]>() }),
  '/search-SubscribeSearchLatest': page(empty, { subscriptions: value<SubscribeSearchModel[]>() }),
  '/search-ApprovalSearchLatest': page(empty, { approvals: value<ApprovalSearchData[]>() }),
  '/search-MyContentSearchLatest': page(empty, { items: value<unknown[]>() }),
};
