import { S } from '~/core/src/texts/l10n';
import type { PageProps } from '~/KelvoTeamApp/routers/application';
import { ContactSearchItem } from '../components/hit_rows';
import { LatestPage } from './latest_page';

export default function ContactSearchLatest({ contacts }: PageProps<'/search-ContactSearchLatest'>) {
  return (
    <LatestPage title={S.recentlyAddressbook} hits={contacts}>
      {(hit) => <ContactSearchItem hit={hit} />}
    </LatestPage>
  );
}
