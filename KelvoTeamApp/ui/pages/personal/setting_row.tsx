import type { ReactNode } from 'react';
import { View } from 'react-native';
import { makeStyles } from '~/core/src/theme/make_styles';
import { FaIconWidget } from '~/core/src/ui/pictures/icon';
import { Tap } from '~/core/src/ui/taps/tap';
import { Text } from '~/core/src/ui/text';

type Props = { title: string; value?: string; onPress: () => unknown };

/** A setting with its current value. A tap on the right half opens the page that changes it. */
export function SettingRow({ title, value = '', onPress }: Props) {
  const s = useStyles();
  return (
    <View style={s.row}>
      <Text aria-hidden style={s.title}>
        {title}
      </Text>
      <Tap label={`${title} ${value}`.trim()} onPress={onPress} style={s.right}>
        <Text numberOfLines={1} style={s.value}>
          {value}
        </Text>
        <RowArrow />
      </Tap>
    </View>
  );
}

/** At the end of a row that opens a page. */
export function RowArrow() {
  const s = useStyles();
  return <FaIconWidget icon="chevronRight" size={12} color={s.arrow.color} />;
}

/** The heading above a group of rows. */
export function SectionHeader({ children }: { children: ReactNode }) {
  const s = useStyles();
  return (
    <Text role="heading" style={s.section}>
      {children}
    </Text>
  );
}

const useStyles = makeStyles(({ px, colors, text }) => ({
  row: {
    minHeight: Math.max(48, px(50)),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingLeft: px(18),
  },
  title: { ...text.bodyText1, color: colors.itemTitleColor },
  right: {
    width: px(200),
    alignSelf: 'stretch',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: px(8),
    paddingRight: px(18),
  },
  value: { flexShrink: 1, ...text.bodyText2, color: colors.itemSubTitleColor },
  arrow: { color: colors.faint },
  section: {
    paddingHorizontal: px(18),
    paddingVertical: px(8),
    ...text.bodyText3,
    color: colors.itemSubTitleColor,
    backgroundColor: colors.itemThickDividerLineColor,
  },
}));
