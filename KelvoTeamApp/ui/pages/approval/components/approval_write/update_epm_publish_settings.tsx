import { DocService } from '~/core/src/services/ui/doc_service';
import type { PageProps } from '~/KelvoTeamApp/routers/application';
import { UpdatePublishSettings } from './update_publish_settings';

/** The settings of a piece in a publish list. */
export default function UpdateEpmPublishSettings({
  epmItem,
  listId,
  typed,
}: PageProps<'/update-epm-publish-settings'>) {
  const isKnown = epmItem?.targetId != null && /^\d+$/.test(listId);
  return (
    <UpdatePublishSettings
      piece={isKnown ? { id: epmItem.targetId, categorylist_id: listId } : undefined}
      update={DocService.updateListPublishSettings}
      buttons="small"
      typed={typed}
      reopen={(typed) => {
        const params = { epmItem: { targetId: epmItem?.targetId ?? null }, listId, typed };
        return { page: '/update-epm-publish-settings', params, stored: params };
      }}
    />
  );
}
