import { type ReactNode, useState } from 'react';
import { S } from '~/core/src/texts/l10n';
import { EmptyWidget } from '~/core/src/ui/loading/empty_widget';
import { Page } from '~/core/src/ui/pages/page';
import { TabPages } from '~/core/src/ui/pages/tab_pages';

type Props = { firstTab: string; info: ReactNode; log: ReactNode };

/** What is known of an item, and beside it who has changed it. */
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

/** Stands there after a reload, when nothing has been tapped yet. */
export const NoDetails = () => (
  <Page title={S.checkDetail}>
    <EmptyWidget />
  </Page>
);
