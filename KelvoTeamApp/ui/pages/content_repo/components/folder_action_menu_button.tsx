import type { Folder } from '~/core/src/models/content/my_file_list_model';
import { S } from '~/core/src/texts/l10n';
import { MyContentDataProvider } from '~/KelvoTeamApp/provider/content_repo/my_content_data_provider';
import { Application } from '~/KelvoTeamApp/routers/application';
import { ItemIcon } from '~/KelvoTeamApp/ui/components/pictures/content_icons';
import { deleteItem, deletionOf, favouriteAction, renameItem } from './change_item';
import { ActionSheet, MoreButton } from './more_button';

type Props = { folder: Folder; isCard?: boolean };

/** The actions for a folder of the user's repository. */
export const FolderActionMenuButton = ({ folder, isCard }: Props) => (
  <MoreButton
    name={folder.alias}
    isCard={isCard}
    onOpen={() => MyContentDataProvider.addFolder(folder)}
    sheet={<FolderSheet folder={folder} />}
  />
);

function FolderSheet({ folder }: { folder: Folder }) {
  return (
    <ActionSheet
      name={folder.alias}
      icon={<ItemIcon catalog="folder" />}
      actions={[
        favouriteAction(folder),
        {
          icon: 'move',
          label: S.move,
          run: () => Application.push('/content-move-folderList', { params: { itemType: 'folder' } }),
        },
        { icon: 'rename', label: S.rename, run: () => renameItem(folder, '目录重命名') },
        { icon: 'details', label: S.checkDetail, run: () => Application.push('/folder-detail') },
        { icon: 'delete', label: S.delete, run: () => deleteItem(folder, deletionOf(folder)) },
      ]}
    />
  );
}
