import { FlashList } from '@shopify/flash-list';
import type { ReactElement } from 'react';
import { useListEnd } from '~/core/src/ui/lists/list_end';
import { EmptyWidget } from '~/core/src/ui/loading/empty_widget';
import { Page } from '~/core/src/ui/pages/page';

type Props<Hit> = { title: string; hits: Hit[] | undefined; children: (hit: Hit) => ReactElement };

/** All results of one kind from the latest search. */
export function LatestPage<Hit>({ title, hits = [], children }: Props<Hit>) {
  return (
    <Page title={title}>
      <FlashList
        data={hits}
        renderItem={({ item }) => children(item)}
        ListEmptyComponent={EmptyWidget}
        contentContainerStyle={useListEnd()}
      />
    </Page>
  );
}
