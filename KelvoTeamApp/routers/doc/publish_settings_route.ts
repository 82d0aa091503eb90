import type { EdmFile } from '~/core/src/models/content/enterprise/edm_filelist_model';
import type { EpmAreas } from '~/core/src/models/content/enterprise/epm_arealist_model';
import type { ContentFile } from '~/core/src/models/content/my_file_list_model';
import type { ProcessEditor } from '~/core/src/models/doc/process_editor';
import type { ResponsibleEditor } from '~/core/src/models/doc/responsible_editor';
import { optionalText, page, value } from '~/core/src/router/route_table';
import type { Typed } from '~/KelvoTeamApp/ui/pages/approval/components/approval_write/settings_form';

/** What somebody had typed into a form when the session ended. */
const typed = value<Typed>();

/** What a piece says of itself when it is published. */
export const publishSettingsRoutes = {
  '/approval-write': page(() => import('~/KelvoTeamApp/ui/pages/approval/components/approval_write/write_script'), {
    // After a reload in the browser the manuscript is known by its name alone, and loaded again.
    contentFile: {
      ...value<ContentFile>(),
      named: (file?: ContentFile) => ({ hashid: file?.data?.[0]?.hashid ?? '' }),
    },
    hashid: optionalText,
    typed,
  }),
  // Editors travel there as the JSON text of a list, and come back as a list.
  '/responsible-editor-selector': page(
    () => import('~/KelvoTeamApp/ui/pages/approval/components/approval_write/responsible_editor_selector'),
    { existingEditors: String },
    value<ResponsibleEditor[]>(),
  ),
  '/process-editor-selector': page(
    () => import('~/KelvoTeamApp/ui/pages/approval/components/approval_write/process_editor_selector'),
    { existingEditors: String },
    value<ProcessEditor[]>(),
  ),
  '/update-edm-publish-settings': page(
    () => import('~/KelvoTeamApp/ui/pages/approval/components/approval_write/update_edm_publish_settings'),
    { edmFile: value<EdmFile>(), typed },
  ),
  // The list is the one that holds the item.
  '/update-epm-publish-settings': page(
    () => import('~/KelvoTeamApp/ui/pages/approval/components/approval_write/update_epm_publish_settings'),
    { epmItem: value<EpmAreas>(), listId: String, typed },
  ),
};
