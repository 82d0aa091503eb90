import { type ComponentType, useEffect, useEffectEvent, useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { EmptyWidget } from '~/core/src/ui/loading/empty_widget';
import { InView } from '~/core/src/ui/pages/in_view';
import { FailedPage, PageBoundary } from '~/KelvoTeamApp/ui/components/pages/page_boundary';

type Props = {
  load: () => Promise<{ default: ComponentType }>;
  isShown: boolean;
  /** Called after the page's first render. */
  onReady: () => void;
};

/** The page of a tab. It is loaded when the tab is first opened, and stays mounted when another one is shown. */
export function TabPage({ load, isShown, onReady }: Props) {
  const [Page, setPage] = useState<ComponentType>();
  const [isMissing, setMissing] = useState(false);
  useEffect(() => {
    if (!isShown || isMissing) return;
    load().then(
      (module) => setPage(() => module.default),
      () => setMissing(true),
    );
  }, [isShown, isMissing, load]);
  const ready = useEffectEvent(onReady);
  useEffect(() => {
    if (Page) ready();
  }, [Page]);
  function content() {
    if (Page) return <Page />;
    if (isMissing) return <FailedPage onRetry={() => setMissing(false)} />;
    // A loading sign in a hidden tab would turn all day, and cost time in each frame.
    return isShown ? <EmptyWidget isLoading /> : null;
  }
  return (
    <View
      aria-hidden={!isShown}
      pointerEvents={isShown ? 'auto' : 'none'}
      style={[StyleSheet.absoluteFill, !isShown && hidden]}
    >
      <InView value={isShown}>
        <PageBoundary>{content()}</PageBoundary>
      </InView>
    </View>
  );
}

// With `display: none` lists would lose their scroll offset. In browsers `visibility` also keeps the focus out.
const hidden = { opacity: 0, ...(Platform.OS === 'web' && ({ visibility: 'hidden' } as object)) };
