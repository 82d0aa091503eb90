import { MyContentService } from '~/core/src/services/ui/my_content_service';
import { S } from '~/core/src/texts/l10n';
import { PagedList } from '~/core/src/ui/lists/paged_list';
import { atOnce } from '~/core/src/ui/lists/read_pages';
import { usePagedList } from '~/core/src/ui/lists/use_paged_list';
import { Page } from '~/core/src/ui/pages/page';
import { Application, type PageProps } from '~/KelvoTeamApp/routers/application';
import { DestinationRow, libraryImage } from '~/KelvoTeamApp/ui/components/lists/destination_row';

/** The libraries in which a manuscript can be published. */
export default function AssetReleaseLibSelector(submission: PageProps<'/asset-releaseLibSelectorPage'>) {
  const list = usePagedList({
    load: MyContentService.getReleaseLibrary,
    query: {},
    next: atOnce,
    rows: (libraries) => libraries.filter(({ catalog }) => catalog === 'pub'),
    keyOf: ({ id }) => `${id}`,
  });
  return (
    <Page title={S.chosePublishLocation}>
      <PagedList list={list} endText="">
        {({ id, alias }) => (
          <DestinationRow
            image={libraryImage}
            name={alias}
            onPress={() =>
              Application.push('/asset-AssetReleaseColumnSelectorPage', { params: { ...submission, pubId: `${id}` } })
            }
          />
        )}
      </PagedList>
    </Page>
  );
}
