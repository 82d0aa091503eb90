import { id, page } from '~/core/src/router/route_table';
import { empty } from '../empty';

export const subscribeRoutes = {
  '/subscribe-subscribeConfigListPage': page(empty),
  '/subscribe-subscribeConfigInfoPage': page(empty, { id }),
  '/subscribe-approvalHelper': page(() => import('~/KelvoTeamApp/ui/pages/subscribe/subscribe_approval_helper'), {
    avatar: String,
  }),
  '/subscribe-subscribeSafe': page(empty, { avatar: String }),
  '/subscribe-portrayal': page(empty, { avatar: String }),
  '/subscribe-workHelper': page(empty, { avatar: String }),
  '/subscribe-everyDynamic': page(empty),
  '/subscribe-userPortraitDetail': page(empty, { detail: String }),
  '/subscribe-workHelperWeb': page(empty, { workflowId: String, workHelperName: String }),
  '/privateLetter-Write': page(empty),
};
