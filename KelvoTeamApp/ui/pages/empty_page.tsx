import { EmptyWidget } from '~/core/src/ui/loading/empty_widget';
import { Page } from '~/core/src/ui/pages/page';

/** A page with nothing on it but the way back. */
export default function EmptyPage() {
  return (
    <Page>
      <EmptyWidget />
    </Page>
  );
}
