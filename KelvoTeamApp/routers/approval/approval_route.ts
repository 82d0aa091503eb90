import type { EdmFile } from '~/core/src/models/content/enterprise/edm_filelist_model';
import type { EpmAreas } from '~/core/src/models/content/enterprise/epm_arealist_model';
import type { ContentFile } from '~/core/src/models/content/my_file_list_model';
import type { ProcessEditor } from '~/core/src/models/doc/process_editor';
import type { ResponsibleEditor } from '~/core/src/models/doc/responsible_editor';
import { optionalId, page, value } from '~/core/src/router/route_table';
import { empty } from '../empty';

export const approvalRoutes = {
  '/approval': page(() => import('~/KelvoTeamApp/ui/pages/approval/approval_page'), {
    timeRange: '',
    approvalCount: '',
    redirectSource: '',
  }),
  '/approval-write': page(empty, { contentFile: value<ContentFile>() }),
  '/approval-detail': page(() => import('~/KelvoTeamApp/ui/pages/approval/approval_detail_page'), {
    approvalStatus: String,
    DatumModelStr: String,
    noticeState: '',
    nid: '',
  }),
  // A detail opened by a link from outside, with the approval's JSON text.
  '/approval-detail-share': page(() => import('~/KelvoTeamApp/ui/pages/approval/approval_detail_share_page'), {
    jsonStr: String,
  }),
  '/approval-careof': page(() => import('~/KelvoTeamApp/ui/pages/approval/approval_care_of'), {
    workflowId: String,
    nodeId: optionalId,
  }),

  // Editors travel there as the JSON text of a list, and come back as a list.
  '/responsible-editor-selector': page(empty, { existingEditors: String }, value<ResponsibleEditor[]>()),
  '/process-editor-selector': page(empty, { existingEditors: String }, value<ProcessEditor[]>()),
  '/update-edm-publish-settings': page(empty, { edmFile: value<EdmFile>() }),
  // The list is the one that holds the item.
  '/update-epm-publish-settings': page(empty, { epmItem: value<EpmAreas>(), listId: String }),

  // The steps of choosing a publish destination.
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
    name: '',
  }),
  '/group-type-channel-select': page(() => import('~/KelvoTeamApp/ui/pages/approval/group/group_channel_select_page'), {
    rid: String,
    cid: String,
    gid: String,
  }),
  '/group-web-channel-select': page(
    () => import('~/KelvoTeamApp/ui/pages/approval/group/group_web_channel_select_page'),
    { rid: String, cid: String, name: '' },
  ),
};
