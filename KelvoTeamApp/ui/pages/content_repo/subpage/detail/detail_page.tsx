import { type ReactNode, useState } from 'react';
import { S } from '~/core/src/texts/l10n';
import { EmptyWidget } from '~/core/src/ui/loading/empty_widget';
import { Page } from '~/core/src/ui/pages/page';
import { TabPages } from '~/core/src/ui/pages/tab_pages';

type Props = { firstTab: string; info: ReactNode; log: ReactNode };

/** Two tabs: the details of an item, and the log of its changes. */
export function DetailPage({ firstTab, info, log }: Props) {
  const [index, setIndex] = useState(0);
  return (
    <Page title={S.checkDetail}>
      <TabPages
        isScrollable
        tabs={[firstTab, S.operateRecord]}
        index={index}
        onIndex={setIndex}
        renderPage={(at) => (at === 0 ? info : log)}
      />
    </Page>
  );
}

/** Shown after a reload of the browser page, which forgets the item. */
export const NoDetails = () => (
  <Page title={S.checkDetail}>
    <EmptyWidget />
  </Page>
);
