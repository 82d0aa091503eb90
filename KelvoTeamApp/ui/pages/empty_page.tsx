import { EmptyWidget } from '~/core/src/ui/empty_widget';
import { Page } from '~/core/src/ui/page';

/** A page with nothing on it but the way back. */
export default function EmptyPage() {
  return (
    <Page>
      <EmptyWidget />
    </Page>
  );
}
