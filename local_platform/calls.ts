import type { ApprovalService } from '~/core/src/services/ui/approval_service';
import type { ConfigService } from '~/core/src/services/ui/config_service';
import type { ContactService } from '~/core/src/services/ui/contact_service';
import type { DocService } from '~/core/src/services/ui/doc_service';
import type { EnterPriseContentService } from '~/core/src/services/ui/enterprise_content_service';
import type { MyContentService } from '~/core/src/services/ui/my_content_service';
import type { SearchService } from '~/core/src/services/ui/search_service';
import type { StatisticsService } from '~/core/src/services/ui/statistics_service';
import type { SubscribeService } from '~/core/src/services/ui/subscribe_service';
import type { UserService } from '~/core/src/services/ui/user_service';
import type { WorkBenchService } from '~/core/src/services/ui/workbench_service';
import type { MpService } from '~/official_account_approval/request/mp_service';
import type { Tables } from './api';

type Services =
  | typeof ApprovalService
  | typeof ConfigService
  | typeof ContactService
  | typeof DocService
  | typeof EnterPriseContentService
  | typeof MyContentService
  | typeof SearchService
  | typeof StatisticsService
  | typeof SubscribeService
  | typeof UserService
  | typeof WorkBenchService
  | typeof MpService;

type Routes = Tables['/vindrel/v1/'] & Tables['/pellow/v1/'];
/** Not compared: previews have other addresses, and the body of a comment update is a list, so it has no names. */
type Special = 'POST ' | 'GET apis/v1/urls' | 'POST comment/update';

/** The parameter names in P, without those for paging. */
type Names<P> = P extends object ? Exclude<keyof P, 'limit' | 'offset'> : never;
type NamesAt<Route> = Route extends keyof Routes ? Names<Routes[Route]['shape']> : 'no such route';

/** The route of a call whose parameter names differ from its endpoint's. Calls that allow any names are left out. */
type Misfit<Call> = Call extends { (params: infer P, options?: never): unknown; route?: infer Route extends string }
  ? string extends Names<P> | Route
    ? never
    : [Names<P>, NamesAt<Route>] extends [NamesAt<Route>, Names<P>]
      ? never
      : Route
  : never;
type Misfits<Service> = Service extends object
  ? { [Name in keyof Service]: Misfit<Service[Name]> }[keyof Service]
  : never;

/** If a call and its endpoint have different parameter names, the compiler reports here that their route is missing. */
export const misfits: Record<Exclude<Misfits<Services>, Special>, never> = {};
