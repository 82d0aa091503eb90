import { EnterPriseContentService } from '~/core/src/services/ui/enterprise_content_service';
import { PagedList } from '~/core/src/ui/lists/paged_list';
import { inPagesOf } from '~/core/src/ui/lists/read_pages';
import { usePagedList } from '~/core/src/ui/lists/use_paged_list';
import type { PageProps } from '~/KelvoTeamApp/routers/application';
import { SearchFrame } from '~/KelvoTeamApp/ui/components/pages/search_frame';
import { LibraryItem } from '../../components/library_item';
import { useChanges } from '../../components/use_changes';
import { type Content, isFile, keyOfContent } from './use_contents';

type Props = PageProps<'/content-mEnterPriseDocSearchPage'>;

/** Searches the categories and documents inside a category. */
export default function EnterPriseDocSearchPage(place: Props) {
  return <SearchFrame>{(word) => <Hits word={word} {...place} />}</SearchFrame>;
}

function Hits({ word, pubId, parentId }: Props & { word: string }) {
  const list = usePagedList({
    load: EnterPriseContentService.searchCategoryDocFileList,
    query: { repo_id: pubId, dir_id: parentId, keyword: word },
    next: inPagesOf(20),
    rows: ({ categorys, data }): Content[] => [...(categorys ?? []), ...(data ?? [])],
    keyOf: keyOfContent,
  });
  useChanges(list);
  const files = list.rows.filter(isFile);
  return (
    <PagedList list={list} endText="">
      {(hit) => <LibraryItem item={hit} files={files} pubId={pubId} parentId={parentId} />}
    </PagedList>
  );
}
