import { DocService } from '~/core/src/services/ui/doc_service';
import type { PageProps } from '~/KelvoTeamApp/routers/application';
import { UpdatePublishSettings } from './update_publish_settings';

/** The settings of a piece in a category of a release library. */
export default function UpdateEdmPublishSettings({ edmFile, typed }: PageProps<'/update-edm-publish-settings'>) {
  return (
    <UpdatePublishSettings
      piece={edmFile?.id == null ? undefined : { id: edmFile.id }}
      update={DocService.updatePublishSettings}
      buttons="wide"
      typed={typed}
      reopen={(typed) => {
        const params = { edmFile: { id: edmFile?.id ?? null }, typed };
        return { page: '/update-edm-publish-settings', params, stored: params };
      }}
    />
  );
}
