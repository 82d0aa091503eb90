import { EmptyWidget } from '~/core/src/ui/empty_widget';
import type { Bands } from '../../components/content_list';

/** The categories of a release library and their documents. */
export function EnterPriseDocManagePage({ header, pinned }: Bands) {
  return (
    <>
      {header}
      {pinned}
      <EmptyWidget />
    </>
  );
}
