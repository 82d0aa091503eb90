import { keyOfItem, type MyFileListModel } from '~/core/src/models/content/my_file_list_model';
import type { Id } from '~/core/src/models/model';
import type { Params } from '~/core/src/networking/base_api';
import { MyContentService } from '~/core/src/services/ui/my_content_service';
import { atOnce } from '~/core/src/ui/read_pages';
import { sayRefused, usePagedList } from '~/core/src/ui/use_paged_list';
import { useEvent } from '~/KelvoTeamApp/util/event_bus_util';
import type { Item } from '../../components/content_list';

export const foldersFirst = ({ folder, file }: MyFileListModel): Item[] => [...(folder ?? []), ...(file?.data ?? [])];

export const folderQuery = (id: Id | null): Params => ({ where: `state__in:1|3,directory_id:${id}` });

/** What lies in a folder of the own repository, the folders first. */
export function useFolderContent(query: Params) {
  const list = usePagedList({
    load: MyContentService.dirList,
    query,
    next: atOnce,
    rows: foldersFirst,
    keyOf: keyOfItem,
    onRefused: sayRefused,
  });
  useEvent('refreshDeleteList', list.renew);
  return list;
}
