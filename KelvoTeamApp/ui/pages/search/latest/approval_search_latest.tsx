import { S } from '~/core/src/texts/l10n';
import type { PageProps } from '~/KelvoTeamApp/routers/application';
import { ApprovalSearchItem } from '../components/hit_rows';
import { LatestPage } from './latest_page';

export default function ApprovalSearchLatest({ approvals }: PageProps<'/search-ApprovalSearchLatest'>) {
  return (
    <LatestPage title={S.recentlyApproval} hits={approvals}>
      {(hit) => <ApprovalSearchItem hit={hit} />}
    </LatestPage>
  );
}
