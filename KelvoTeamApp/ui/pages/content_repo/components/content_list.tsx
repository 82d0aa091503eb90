import { type Data, type Folder, isFolder } from '~/core/src/models/content/my_file_list_model';
import { PagedList } from '~/core/src/ui/lists/paged_list';
import type { PagedRows } from '~/core/src/ui/lists/use_paged_list';
import { MyContentDataProvider } from '~/KelvoTeamApp/provider/content_repo/my_content_data_provider';
import { useMyContentListShowMode } from '~/KelvoTeamApp/provider/content_repo/my_content_list_show_mode';
import { Application } from '~/KelvoTeamApp/routers/application';
import { ItemTile } from './content_tile';
import { DocActionMenuButton } from './doc_action_menu_button';
import { FolderActionMenuButton } from './folder_action_menu_button';

export type Item = Data | Folder;

/** The bars above a list. */
export type Bands = Pick<Parameters<typeof PagedList>[0], 'header' | 'pinned'>;
type Props = Bands & { list: PagedRows<Item>; isLatest?: boolean; endText?: string };

/** Files and folders of the user's repository, as rows or as cards. A tap opens a folder, or a gallery of all files. */
export function ContentList({ list, isLatest = false, ...rest }: Props) {
  const isCard = useMyContentListShowMode(({ modeStatus }) => modeStatus);
  const files = list.rows.filter((item): item is Data => !isFolder(item));
  return (
    <PagedList list={list} columns={isCard ? 2 : 1} {...rest}>
      {(item) =>
        isFolder(item) ? (
          <ItemTile
            item={item}
            isCard={isCard}
            onPress={() => openFolder(item)}
            trailing={<FolderActionMenuButton folder={item} isCard={isCard} />}
          />
        ) : (
          <ItemTile
            item={item}
            isCard={isCard}
            onPress={() => {
              MyContentDataProvider.addDatas(files, files.indexOf(item));
              return Application.push('/content-contentGalleryPage');
            }}
            trailing={<DocActionMenuButton file={item} files={files} isLatest={isLatest} isCard={isCard} />}
          />
        )
      }
    </PagedList>
  );
}

const openFolder = ({ id, alias }: Folder) =>
  Application.push('/content-mMyLatestSubPage', { params: { parentId: id ?? 0, parentName: alias ?? '' } });
