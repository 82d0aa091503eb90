import type { EdmFile } from '~/core/src/models/content/enterprise/edm_filelist_model';
import type { EpmAreas } from '~/core/src/models/content/enterprise/epm_arealist_model';
import type { ContentFile } from '~/core/src/models/content/my_file_list_model';
import type { Editor } from '~/core/src/models/doc/editors';
import { optionalText, page, value } from '~/core/src/router/route_table';
import type { Typed } from '~/KelvoTeamApp/ui/pages/approval/components/approval_write/settings_form';

/** What the user had typed into a form when the session or the app ended. */
const typed = value<Typed>();

/** The forms for the settings with which an item is published. */
export const publishSettingsRoutes = {
  '/approval-write': page(() => import('~/KelvoTeamApp/ui/pages/approval/components/approval_write/write_script'), {
    // After a reload in the browser only the id of the manuscript is left, and the page loads it again.
    contentFile: {
      ...value<ContentFile>(),
      named: (file?: ContentFile) => ({ hashid: file?.data?.[0]?.hashid ?? '' }),
    },
    hashid: optionalText,
    typed,
  }),
  // The editors are passed as a JSON list, and returned as objects.
  '/responsible-editor-selector': page(
    () => import('~/KelvoTeamApp/ui/pages/approval/components/approval_write/responsible_editor_selector'),
    { existingEditors: String },
    value<Editor[]>(),
  ),
  '/process-editor-selector': page(
    () => import('~/KelvoTeamApp/ui/pages/approval/components/approval_write/process_editor_selector'),
    { existingEditors: String },
    value<Editor[]>(),
  ),
  '/update-edm-publish-settings': page(
    () => import('~/KelvoTeamApp/ui/pages/approval/components/approval_write/update_edm_publish_settings'),
    { edmFile: value<Pick<EdmFile, 'id'>>(), typed },
  ),
  // `listId` is the publish list that contains the item.
  '/update-epm-publish-settings': page(
    () => import('~/KelvoTeamApp/ui/pages/approval/components/approval_write/update_epm_publish_settings'),
    { epmItem: value<Pick<EpmAreas, 'targetId'>>(), listId: String, typed },
  ),
};
