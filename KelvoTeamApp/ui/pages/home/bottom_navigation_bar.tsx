import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { S } from '~/core/src/texts/l10n';
import { IN_BARS, useLook } from '~/core/src/theme/look';
import { makeStyles } from '~/core/src/theme/make_styles';
import { FaIconWidget, type IconName } from '~/core/src/ui/pictures/icon';
import { TAB, Tap } from '~/core/src/ui/taps/tap';
import { Text } from '~/core/src/ui/text';
import { type TabName, tabs } from './home_tabs';

type Props = {
  current: TabName;
  onTap: (tab: TabName) => void;
  /** The number of unread notices, for the tab 订阅. */
  unread: number;
};

/** The five tabs at the bottom of the home page. */
export function BottomNavigationBar({ current, onTap, unread }: Props) {
  const s = useStyles();
  const { bottom } = useSafeAreaInsets();
  return (
    <View role="tablist" style={[s.bar, { paddingBottom: bottom }]}>
      {tabs.map(({ name, icon }) => (
        <Item
          key={name}
          icon={icon}
          text={S[name]}
          unread={name === 'subscription' ? unread : 0}
          isCurrent={name === current}
          onPress={() => onTap(name)}
        />
      ))}
    </View>
  );
}

type ItemProps = { icon: IconName; text: string; unread: number; isCurrent: boolean; onPress: () => void };

function Item({ icon, text, unread, isCurrent, onPress }: ItemProps) {
  const s = useStyles();
  const { colors } = useLook();
  const color = isCurrent ? colors.secondaryVariant : colors.itemSubTitleColor;
  return (
    <Tap
      role={TAB}
      label={unread > 0 ? `${text}，${unread}条未读` : text}
      aria-selected={isCurrent}
      style={s.item}
      onPress={onPress}
    >
      <View>
        <FaIconWidget icon={icon} size={22} color={color} />
        {unread > 0 ? (
          <View style={s.badge}>
            <Text style={s.unread}>{unread}</Text>
          </View>
        ) : null}
      </View>
      <Text numberOfLines={1} style={[s.text, { color }]}>
        {text}
      </Text>
    </Tap>
  );
}

const useStyles = makeStyles(
  ({ px, colors }) => ({
    bar: {
      flexDirection: 'row',
      borderTopWidth: 0.5,
      borderColor: colors.itemBorderLineColor,
      backgroundColor: colors.bar,
      // On wide phones the number of unread notices reaches over the page above.
      zIndex: 1,
    },
    item: { flex: 1, minHeight: 56, paddingVertical: 2, alignItems: 'center', justifyContent: 'center', gap: 4 },
    text: { fontSize: px(11) },
    badge: {
      position: 'absolute',
      left: px(14),
      top: -px(5),
      minWidth: px(15),
      height: px(15),
      paddingHorizontal: px(4),
      borderRadius: px(8),
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: colors.badge,
    },
    unread: { fontSize: 8, lineHeight: 10, color: colors.onFilled },
  }),
  IN_BARS,
);
