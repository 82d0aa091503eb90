import { DocService } from '~/core/src/services/ui/doc_service';
import type { PageProps } from '~/KelvoTeamApp/routers/application';
import { UpdatePublishSettings } from './update_publish_settings';

/** The settings of a piece in its category. */
export default function UpdateEdmPublishSettings({ edmFile }: PageProps<'/update-edm-publish-settings'>) {
  const piece = edmFile?.id == null ? undefined : { id: edmFile.id };
  return <UpdatePublishSettings piece={piece} update={DocService.updatePublishSettings} buttons="wide" />;
}
