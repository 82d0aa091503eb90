import { EmptyWidget } from '~/core/src/ui/loading/empty_widget';
import { Page } from '~/core/src/ui/pages/page';

/** An empty page with a back button. */
export default function EmptyPage() {
  return (
    <Page>
      <EmptyWidget />
    </Page>
  );
}
