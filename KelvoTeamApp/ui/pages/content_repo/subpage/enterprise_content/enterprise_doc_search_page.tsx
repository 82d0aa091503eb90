import type { EdmCategory } from '~/core/src/models/content/enterprise/edm_categorylist_model';
import { EdmFile } from '~/core/src/models/content/enterprise/edm_filelist_model';
import { EnterPriseContentService } from '~/core/src/services/ui/enterprise_content_service';
import { PagedList } from '~/core/src/ui/paged_list';
import { inPagesOf } from '~/core/src/ui/read_pages';
import { usePagedList } from '~/core/src/ui/use_paged_list';
import type { PageProps } from '~/KelvoTeamApp/routers/application';
import { SearchFrame } from '~/KelvoTeamApp/ui/components/search_frame';
import { useEvent } from '~/KelvoTeamApp/util/event_bus_util';
import { EdmActionMenuButton } from '../../components/edm_action_menu_button';
import { EdmFileTile } from '../../components/edm_file_tile';
import { CategoryTile } from '../../components/enterprise_tile';
import { openCategory } from './enterprise_doc_manage_page';

type Props = PageProps<'/content-mEnterPriseDocSearchPage'>;

/** Finds categories and documents below a category. */
export default function EnterPriseDocSearchPage(place: Props) {
  return <SearchFrame>{(word) => <Hits word={word} {...place} />}</SearchFrame>;
}

const isFile = (hit: EdmCategory | EdmFile): hit is EdmFile => hit instanceof EdmFile;

function Hits({ word, pubId, parentId }: Props & { word: string }) {
  const list = usePagedList({
    load: EnterPriseContentService.searchCategoryDocFileList,
    query: { repo_id: pubId, dir_id: parentId, keyword: word },
    next: inPagesOf(20),
    rows: ({ categorys, data }): (EdmCategory | EdmFile)[] => [...(categorys ?? []), ...(data ?? [])],
    keyOf: (hit) => `${isFile(hit) ? 'file' : 'category'} ${hit.id}`,
    onRefused: () => {},
  });
  useEvent('refreshDeleteList', list.renew);
  const files = list.rows.filter(isFile);
  return (
    <PagedList list={list} endText="">
      {(hit) =>
        isFile(hit) ? (
          <EdmFileTile
            file={hit}
            trailing={
              <EdmActionMenuButton fileList={files} index={files.indexOf(hit)} pubId={pubId} categoryId={parentId} />
            }
          />
        ) : (
          <CategoryTile item={hit} onPress={() => openCategory(pubId, hit)} />
        )
      }
    </PagedList>
  );
}
