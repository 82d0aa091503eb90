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
/** Previews have addresses of their own; comments travel as a list, which has no name. */
type Special = 'POST ' | 'GET apis/v1/urls' | 'POST comment/update';

/** The names in P, without those by which any list is asked for page by page. */
type Names<P> = P extends object ? Exclude<keyof P, 'limit' | 'offset'> : never;
type NamesAt<Route> = Route extends keyof Routes ? Names<Routes[Route]['shape']> : 'no such route';

/** The route of a call that names other parameters. A call that takes any name fits: its route checks them when it runs. */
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

/** Where a call and its route name other parameters, the compiler misses that route here. */
export const misfits: Record<Exclude<Misfits<Services>, Special>, never> = {};
