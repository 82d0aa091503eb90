import { optionalId, page } from '~/core/src/router/route_table';

export const approvalRoutes = {
  '/approval': page(() => import('~/KelvoTeamApp/ui/pages/approval/approval_page'), {
    timeRange: '',
    approvalCount: '',
    redirectSource: '',
  }),
  '/approval-detail': page(() => import('~/KelvoTeamApp/ui/pages/approval/approval_detail_page'), {
    approvalStatus: String,
    DatumModelStr: String,
    noticeState: '',
    nid: '',
  }),
  // Opened by links from outside the app. `jsonStr` is the approval as JSON.
  '/approval-detail-share': page(() => import('~/KelvoTeamApp/ui/pages/approval/approval_detail_share_page'), {
    jsonStr: String,
  }),
  '/approval-careof': page(() => import('~/KelvoTeamApp/ui/pages/approval/approval_care_of'), {
    workflowId: String,
    nodeId: optionalId,
  }),

  // The pages for choosing a publish destination.
  '/group-main-channel': page(() => import('~/KelvoTeamApp/ui/pages/approval/group/group_main_page')),
  '/group-type-channel': page(() => import('~/KelvoTeamApp/ui/pages/approval/group/group_type_page'), {
    repository_name: String,
    repository_id: String,
  }),
  '/group-type-pub-select': page(() => import('~/KelvoTeamApp/ui/pages/approval/group/group_pub_select_page'), {
    pub_id: String,
  }),
  '/group-module-channel': page(() => import('~/KelvoTeamApp/ui/pages/approval/group/group_module_page'), {
    rid: String,
    cid: String,
  }),
  '/group-type-channel-select': page(() => import('~/KelvoTeamApp/ui/pages/approval/group/group_channel_select_page'), {
    rid: String,
    cid: String,
    gid: String,
  }),
  '/group-web-channel-select': page(
    () => import('~/KelvoTeamApp/ui/pages/approval/group/group_web_channel_select_page'),
    { rid: String, cid: String },
  ),
};
