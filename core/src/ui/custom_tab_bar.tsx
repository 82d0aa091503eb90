import { useEffect, useRef, useState } from 'react';
import { Animated, type LayoutRectangle, ScrollView, View } from 'react-native';
import { IN_BARS } from '~/core/src/theme/look';
import { makeStyles } from '~/core/src/theme/make_styles';
import { glide } from './glide';
import { Tap } from './tap';
import { Text } from './text';

type Props = {
  tabs: string[];
  index: number;
  onIndex: (index: number) => void;
  /** Tabs are as wide as their names; otherwise they share the width. */
  isScrollable?: boolean;
  /** How much shorter than its tab the line under it is, at either end. */
  indicatorPadding?: number;
};

/** The names of pages that lie side by side; the one in view is underlined. */
export function CustomTabBar({ tabs, index, onIndex, isScrollable = false, indicatorPadding = 15 }: Props) {
  const s = useStyles();
  const [places, setPlaces] = useState<Record<number, LayoutRectangle>>({});
  const place = places[index];
  const scroller = useRef<ScrollView>(null);
  useEffect(() => scroller.current?.scrollTo({ x: (place?.x ?? 0) - 80 }), [place?.x]);

  const bar = (
    <View role="tablist" style={s.bar}>
      {tabs.map((label, at) => (
        <Tap
          key={label}
          role="tab"
          aria-selected={at === index}
          style={[s.tab, !isScrollable && s.share]}
          onPress={() => onIndex(at)}
          onLayout={({ nativeEvent }) => setPlaces((known) => ({ ...known, [at]: nativeEvent.layout }))}
        >
          <Text numberOfLines={1} style={at === index ? s.selected : s.label}>
            {label}
          </Text>
        </Tap>
      ))}
      {place ? <Line from={place.x + indicatorPadding} width={place.width - 2 * indicatorPadding} /> : null}
    </View>
  );
  if (!isScrollable) return bar;
  return (
    <ScrollView ref={scroller} horizontal showsHorizontalScrollIndicator={false} style={s.scrollable}>
      {bar}
    </ScrollView>
  );
}

/** Glides to the tab in view. */
function Line({ from, width }: { from: number; width: number }) {
  const s = useStyles();
  const [x] = useState(() => new Animated.Value(from));
  useEffect(() => {
    glide(x, from, 200).start();
  }, [x, from]);
  return <Animated.View style={[s.line, { width, transform: [{ translateX: x }] }]} />;
}

const useStyles = makeStyles(
  ({ colors, text }) => ({
    bar: { flexDirection: 'row', height: 46 },
    scrollable: { flexGrow: 0 },
    tab: { alignItems: 'center', justifyContent: 'center', paddingHorizontal: 16 },
    share: { flex: 1, paddingHorizontal: 0 },
    label: { ...text.headline4, color: colors.itemSubTitleColor },
    selected: { ...text.headline4, color: colors.secondaryVariant },
    line: { position: 'absolute', left: 0, bottom: 0, height: 2, backgroundColor: colors.secondaryVariant },
  }),
  IN_BARS,
);
