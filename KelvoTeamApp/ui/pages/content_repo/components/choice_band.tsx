import type { ReactNode } from 'react';
import { View } from 'react-native';
import { makeStyles } from '~/core/src/theme/make_styles';
import { FaIconWidget } from '~/core/src/ui/pictures/icon';
import { Tap } from '~/core/src/ui/taps/tap';
import { Text } from '~/core/src/ui/text';
import { firstCharacters } from '~/core/src/util/characters';

type Props = {
  name: string | null;
  onPress: () => unknown;
  /** Buttons at the right edge. */
  children: ReactNode;
};

/** A bar above a list: shows which list it is, and a tap on the name chooses another one. */
export function ChoiceBand({ name, onPress, children }: Props) {
  const s = useStyles();
  const shown = firstCharacters(name ?? '', 10);
  return (
    <View style={s.band}>
      <Tap label={name ?? ''} style={s.choice} onPress={() => void onPress()}>
        <Text numberOfLines={1} style={s.name}>
          {shown === (name ?? '') ? shown : `${shown}...`}
        </Text>
        <FaIconWidget icon="dropDown" size={12} />
      </Tap>
      {children}
    </View>
  );
}

const useStyles = makeStyles(({ px, colors, text }) => ({
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: 0.5,
    borderColor: colors.divider,
    backgroundColor: colors.page,
  },
  choice: { flex: 1, minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: px(6), paddingLeft: px(18) },
  name: { ...text.bodyText1, flexShrink: 1, fontWeight: '700', color: colors.itemTitleColor },
}));
