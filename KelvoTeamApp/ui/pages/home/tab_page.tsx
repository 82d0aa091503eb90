import { type ComponentType, useEffect, useEffectEvent, useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { EmptyWidget } from '~/core/src/ui/loading/empty_widget';
import { InView } from '~/core/src/ui/pages/in_view';
import { FailedPage, PageBoundary } from '~/KelvoTeamApp/ui/components/pages/page_boundary';

type Props = {
  load: () => Promise<{ default: ComponentType }>;
  isShown: boolean;
  /** Called once the page stands. */
  onReady: () => void;
};

/** A tab's page: loaded when it is first shown, kept as it is from then on. */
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
  return (
    <View
      aria-hidden={!isShown}
      pointerEvents={isShown ? 'auto' : 'none'}
      style={[StyleSheet.absoluteFill, !isShown && hidden]}
    >
      <InView value={isShown}>
        <PageBoundary>
          {Page ? <Page /> : isMissing ? <FailedPage onRetry={() => setMissing(false)} /> : <EmptyWidget isLoading />}
        </PageBoundary>
      </InView>
    </View>
  );
}

// Not display: none, in which lists forget how far they were scrolled. A browser keeps the keyboard's focus out, too.
const hidden = { opacity: 0, ...(Platform.OS === 'web' && ({ visibility: 'hidden' } as object)) };
