import { S } from '~/core/src/texts/l10n';
import type { PageProps } from '~/KelvoTeamApp/routers/application';
import { ContentSearchItem } from '../components/hit_rows';
import { LatestPage } from './latest_page';

export default function MyContentSearchLatest({ items }: PageProps<'/search-MyContentSearchLatest'>) {
  return (
    <LatestPage title={S.recentlyContent} hits={items}>
      {(hit) => <ContentSearchItem hit={hit} />}
    </LatestPage>
  );
}
