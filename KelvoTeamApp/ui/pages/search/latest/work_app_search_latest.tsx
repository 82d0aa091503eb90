import { S } from '~/core/src/texts/l10n';
import type { PageProps } from '~/KelvoTeamApp/routers/application';
import { openApp } from '~/KelvoTeamApp/util/work_app_util';
import { WorkAppSearchItem } from '../components/hit_rows';
import { LatestPage } from './latest_page';

export default function WorkAppSearchLatest({ apps }: PageProps<'/search-WorkAppSearchLatest'>) {
  return (
    <LatestPage title={S.recentlyApply} hits={apps}>
      {(hit) => <WorkAppSearchItem app={hit} onPress={() => openApp(hit)} />}
    </LatestPage>
  );
}
