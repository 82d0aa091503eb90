import { type Data, type Folder, isFolder } from '~/core/src/models/content/my_file_list_model';
import { KvyToast } from '~/core/src/router/overlay';
import { MyContentService } from '~/core/src/services/ui/my_content_service';
import { PagedList } from '~/core/src/ui/lists/paged_list';
import { inPagesOf } from '~/core/src/ui/lists/read_pages';
import { Application } from '~/KelvoTeamApp/routers/application';
import { ItemTile } from '../../components/content_tile';
import { FolderRecycleActionMenuButton } from '../../components/folder_recycle_action_menu_button';
import { inFolder, useFolderContent } from '../my_content/use_folder_content';

type Props = {
  /** Undefined at the top level of the bin. */
  folder: Folder | undefined;
  onFolder: (folder: Folder) => void;
  isCard: boolean;
};

/** The files and folders that the user has deleted. */
export function OwnBin({ folder, onFolder, isCard }: Props) {
  const list = useFolderContent(
    folder ? inFolder(folder.id) : { load: MyContentService.myTrashList, query: {}, next: inPagesOf(30) },
  );
  return (
    <PagedList list={list} columns={isCard ? 2 : 1} endText={folder && ''}>
      {(item) =>
        isFolder(item) ? (
          <ItemTile
            item={item}
            isCard={isCard}
            onPress={() => onFolder(item)}
            trailing={<FolderRecycleActionMenuButton folder={item} isCard={isCard} />}
          />
        ) : (
          <ItemTile item={item} isCard={isCard} onPress={isCard ? undefined : () => show(item)} />
        )
      }
    </PagedList>
  );
}

const show = (data: Data) =>
  data.catalog === 'doc'
    ? KvyToast.buildToast('我的回收中稿件不可查看')
    : Application.push('/content-contentPreviewPage', { params: { data } });
