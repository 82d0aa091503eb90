import { S } from '~/core/src/texts/l10n';
import type { PageProps } from '~/KelvoTeamApp/routers/application';
import { SubscribeSearchItem } from '../components/hit_rows';
import { LatestPage } from './latest_page';

export default function SubscribeSearchLatest({ subscriptions }: PageProps<'/search-SubscribeSearchLatest'>) {
  return (
    <LatestPage title={S.recentlySubscription} hits={subscriptions}>
      {(hit) => <SubscribeSearchItem hit={hit} />}
    </LatestPage>
  );
}
