import { Page } from '~/core/src/ui/page';
import { NothingYet } from '../../widget/nothing_yet';

/** What an item shows. */
export default function ItemDetail() {
  return (
    <Page title="审批详情">
      <NothingYet />
    </Page>
  );
}
