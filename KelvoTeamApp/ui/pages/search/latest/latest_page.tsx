import { FlashList } from '@shopify/flash-list';
import type { ReactElement } from 'react';
import { EmptyWidget } from '~/core/src/ui/empty_widget';
import { useListEnd } from '~/core/src/ui/list_end';
import { Page } from '~/core/src/ui/page';

type Props<Hit> = { title: string; hits: Hit[] | undefined; children: (hit: Hit) => ReactElement };

/** All hits of one kind from the last search. */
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
