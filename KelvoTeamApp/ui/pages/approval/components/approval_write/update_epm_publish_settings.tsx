import { DocService } from '~/core/src/services/ui/doc_service';
import type { PageProps } from '~/KelvoTeamApp/routers/application';
import { UpdatePublishSettings } from './update_publish_settings';

/** The settings of a piece as one publish list shows it. */
export default function UpdateEpmPublishSettings({ epmItem, listId }: PageProps<'/update-epm-publish-settings'>) {
  const isKnown = epmItem?.targetId != null && /^\d+$/.test(listId);
  const piece = isKnown ? { id: epmItem.targetId, categorylist_id: listId } : undefined;
  return <UpdatePublishSettings piece={piece} update={DocService.updateListPublishSettings} buttons="small" />;
}
