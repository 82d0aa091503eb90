import { PagedList } from '~/core/src/ui/lists/paged_list';
import { Page } from '~/core/src/ui/pages/page';
import { useMyContentListShowMode } from '~/KelvoTeamApp/provider/content_repo/my_content_list_show_mode';
import { Application, type PageProps } from '~/KelvoTeamApp/routers/application';
import { SearchButton } from '~/KelvoTeamApp/ui/components/icon_buttons';
import { LibraryItem } from '../../components/library_item';
import { ListOrCards } from '../../components/list_or_cards';
import { useContents } from './use_contents';

/** One category of a release library. */
export default function EnterPriseDocSubPage({ parentName, ...place }: PageProps<'/content-mEnterPriseDocSubPage'>) {
  const isCard = useMyContentListShowMode(({ modeStatus }) => modeStatus);
  const { files, ...contents } = useContents(place.pubId, place.parentId, { limit: 20 });
  return (
    <Page
      title={parentName}
      actions={
        <>
          <ListOrCards />
          <SearchButton onTap={() => Application.push('/content-mEnterPriseDocSearchPage', { params: place })} />
        </>
      }
    >
      <PagedList {...contents} columns={isCard ? 2 : 1} endText="">
        {(item) => <LibraryItem item={item} files={files} isCard={isCard} {...place} />}
      </PagedList>
    </Page>
  );
}
