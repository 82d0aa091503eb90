import { ScrollView, View } from 'react-native';
import { makeStyles } from '~/core/src/theme/make_styles';
import { Tap } from './tap';
import { Text } from './text';

type Props = { tabs: string[]; index: number; onIndex: (index: number) => void; isScrollable?: boolean };

/** The names of pages that lie side by side; the one in view is underlined. */
export function CustomTabBar({ tabs, index, onIndex, isScrollable = false }: Props) {
  const s = useStyles();
  const row = tabs.map((label, at) => (
    <Tap
      key={label}
      role="tab"
      aria-selected={at === index}
      style={[s.tab, !isScrollable && s.share]}
      onPress={() => onIndex(at)}
    >
      <Text numberOfLines={1} style={at === index ? s.selected : s.label}>
        {label}
      </Text>
      <View style={[s.mark, at === index && s.selectedMark]} />
    </Tap>
  ));
  if (!isScrollable)
    return (
      <View role="tablist" style={s.bar}>
        {row}
      </View>
    );
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} style={s.scrollable}>
      <View role="tablist" style={s.bar}>
        {row}
      </View>
    </ScrollView>
  );
}

const useStyles = makeStyles(({ colors, text }) => ({
  bar: { flexDirection: 'row', height: 46 },
  scrollable: { flexGrow: 0 },
  tab: { alignItems: 'center', justifyContent: 'center', paddingHorizontal: 16 },
  share: { flex: 1, paddingHorizontal: 0 },
  label: { ...text.headline4, color: colors.itemSubTitleColor },
  selected: { ...text.headline4, color: colors.secondaryVariant },
  mark: { position: 'absolute', bottom: 0, left: 15, right: 15, height: 2 },
  selectedMark: { backgroundColor: colors.secondaryVariant },
}));
