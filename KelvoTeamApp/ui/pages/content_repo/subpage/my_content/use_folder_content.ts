import { keyOfItem, type MyFileListModel } from '~/core/src/models/content/my_file_list_model';
import type { Id } from '~/core/src/models/model';
import { MyContentService } from '~/core/src/services/ui/my_content_service';
import { atOnce, type Source } from '~/core/src/ui/lists/read_pages';
import { sayRefused, usePagedList } from '~/core/src/ui/lists/use_paged_list';
import type { Shelf } from '~/KelvoTeamApp/util/event_bus_util';
import type { Item } from '../../components/content_list';
import { useChanges } from '../../components/use_changes';

/** The rows of a page. Every reply contains all folders, but only the first page shows them. */
export const foldersFirst = ({ folder, file }: MyFileListModel, page: number): Item[] => [
  ...((page === 0 && folder) || []),
  ...(file?.data ?? []),
];

type Query = { where?: string; limit?: number };
type Place = Pick<Source<MyFileListModel, Item, Query>, 'load' | 'query' | 'next'> & { shelf?: Shelf };

/** A folder of the user's repository; 0 is its top level. */
export const inFolder = (id: Id | null, more?: { limit: number }): Place => ({
  load: MyContentService.dirList,
  query: { where: `state__in:1|3,directory_id:${id}`, ...more },
  next: atOnce,
  shelf: 'folder',
});

/** The files and folders in a folder, in the bin or among the favourites. */
export function useFolderContent(place: Place) {
  const list = usePagedList({ ...place, rows: foldersFirst, keyOf: keyOfItem, onRefused: sayRefused });
  useChanges(list, place.shelf);
  return list;
}
