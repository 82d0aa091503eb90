import { id, page } from '~/core/src/router/route_table';

export const subscribeRoutes = {
  '/subscribe-subscribeConfigListPage': page(
    () => import('~/KelvoTeamApp/ui/pages/subscribe/subscribe_config_list_page'),
  ),
  '/subscribe-subscribeConfigInfoPage': page(
    () => import('~/KelvoTeamApp/ui/pages/subscribe/subscribe_config_info_page'),
    { id },
  ),
  '/subscribe-approvalHelper': page(() => import('~/KelvoTeamApp/ui/pages/subscribe/subscribe_approval_helper'), {
    avatar: String,
  }),
  '/subscribe-subscribeSafe': page(
    () => import('~/KelvoTeamApp/ui/pages/subscribe/subscription_safety/subscription_safety'),
    { avatar: String },
  ),
  '/subscribe-portrayal': page(
    () => import('~/KelvoTeamApp/ui/pages/subscribe/daily_portrait/subscription_portrayal'),
    { avatar: String },
  ),
  '/subscribe-workHelper': page(() => import('~/KelvoTeamApp/ui/pages/subscribe/subscription_workhelper'), {
    avatar: String,
  }),
  '/subscribe-everyDynamic': page(() => import('~/KelvoTeamApp/ui/pages/subscribe/subscription_dynamic_page')),
  '/subscribe-userPortraitDetail': page(
    () => import('~/KelvoTeamApp/ui/pages/subscribe/daily_portrait/user_portrait_detail'),
    { detail: String },
  ),
  '/subscribe-workHelperWeb': page(() => import('~/KelvoTeamApp/ui/pages/subscribe/subscribe_workhelper_web'), {
    workflowId: String,
    workHelperName: String,
  }),
  '/privateLetter-Write': page(() => import('~/KelvoTeamApp/ui/pages/subscribe/private_letter/write_letter_page')),
};
