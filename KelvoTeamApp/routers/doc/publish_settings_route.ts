import type { EdmFile } from '~/core/src/models/content/enterprise/edm_filelist_model';
import type { EpmAreas } from '~/core/src/models/content/enterprise/epm_arealist_model';
import type { ContentFile } from '~/core/src/models/content/my_file_list_model';
import type { ProcessEditor } from '~/core/src/models/doc/process_editor';
import type { ResponsibleEditor } from '~/core/src/models/doc/responsible_editor';
import { page, value } from '~/core/src/router/route_table';
import { empty } from '../empty';

/** What a piece says of itself when it is published. */
export const publishSettingsRoutes = {
  '/approval-write': page(() => import('~/KelvoTeamApp/ui/pages/approval/components/approval_write/write_script'), {
    contentFile: value<ContentFile>(),
  }),
  // Editors travel there as the JSON text of a list, and come back as a list.
  '/responsible-editor-selector': page(empty, { existingEditors: String }, value<ResponsibleEditor[]>()),
  '/process-editor-selector': page(empty, { existingEditors: String }, value<ProcessEditor[]>()),
  '/update-edm-publish-settings': page(empty, { edmFile: value<EdmFile>() }),
  // The list is the one that holds the item.
  '/update-epm-publish-settings': page(empty, { epmItem: value<EpmAreas>(), listId: String }),
};
