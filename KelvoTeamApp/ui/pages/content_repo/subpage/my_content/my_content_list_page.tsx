import { type Data, keyOfItem } from '~/core/src/models/content/my_file_list_model';
import { inPagesOf } from '~/core/src/ui/lists/read_pages';
import { sayRefused, usePagedList } from '~/core/src/ui/lists/use_paged_list';
import { type Bands, ContentList, type Item } from '../../components/content_list';
import { useChanges } from '../../components/use_changes';
import { type FileTab, fileSources } from '../../config/my_content_tab_enum';

/** The user's files of one kind, from all folders. */
export function MyContentListPage({ tab, ...bands }: Bands & { tab: FileTab }) {
  const { load, query } = fileSources[tab];
  const list = usePagedList({
    load,
    query,
    next: inPagesOf(20),
    rows: (page): Item[] | null =>
      'file' in page ? (page.file?.data ?? null) : (page as { data: Data[] | null }).data,
    keyOf: keyOfItem,
    keepsOldRows: true,
    onRefused: sayRefused,
  });
  useChanges(list, tab === 'all' ? 'folder' : undefined);
  return <ContentList list={list} {...bands} />;
}
