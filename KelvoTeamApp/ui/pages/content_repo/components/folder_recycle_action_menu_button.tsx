import type { Folder } from '~/core/src/models/content/my_file_list_model';
import { MyContentService } from '~/core/src/services/ui/my_content_service';
import { S } from '~/core/src/texts/l10n';
import { showSureOrCancelDialog } from '~/core/src/ui/dialogs/sure_or_cancel_dialog';
import { MyContentDataProvider } from '~/KelvoTeamApp/provider/content_repo/my_content_data_provider';
import { ItemIcon } from '~/KelvoTeamApp/ui/components/pictures/content_icons';
import { deletionOf, removeItem } from './change_item';
import { ActionSheet, MoreButton } from './more_button';

type Props = { folder: Folder; isCard: boolean };

/** The actions for a folder in the bin. A folder inside a deleted one has no `trashId`, and none of its own. */
export function FolderRecycleActionMenuButton({ folder, isCard }: Props) {
  const { alias, trashId } = folder;
  if (!trashId) return null;
  async function destroy() {
    if (!(await showSureOrCancelDialog(deletionOf(folder)))) return;
    const report = { report: S.sentryDeleteFile, reportSilence: true };
    const send = () => MyContentService.fileTrashDelete({ ids: [trashId] }, report);
    await removeItem({ item: folder, send, success: S.deleteSuccess, failure: S.deleteFail });
  }
  return (
    <MoreButton
      name={alias}
      isCard={isCard}
      onOpen={() => MyContentDataProvider.addFolder(folder)}
      sheet={
        <ActionSheet
          name={alias}
          icon={<ItemIcon catalog="folder" />}
          actions={[{ icon: 'delete', label: S.delete, run: destroy }]}
        />
      }
    />
  );
}
