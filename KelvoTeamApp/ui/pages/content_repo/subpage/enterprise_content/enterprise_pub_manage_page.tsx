import { EmptyWidget } from '~/core/src/ui/empty_widget';
import type { Bands } from '../../components/content_list';

/** The channels of a release library. */
export function EnterPrisePubManagePage({ header, pinned }: Bands) {
  return (
    <>
      {header}
      {pinned}
      <EmptyWidget />
    </>
  );
}
