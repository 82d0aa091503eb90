import { View } from 'react-native';
import { makeStyles } from '~/core/src/theme/make_styles';
import { TickRow } from '~/core/src/ui/forms/circle_checkbox';
import { TextAvatar } from '~/core/src/ui/pictures/avatars';
import { Text } from '~/core/src/ui/text';

type Props = { name: string | null; isTicked: boolean; onToggle: () => unknown };

/** A colleague who can be chosen. */
export function ColleagueRow({ name, isTicked, onToggle }: Props) {
  const s = useStyles();
  return (
    <TickRow label={name ?? ''} value={isTicked} onToggle={onToggle}>
      <View style={s.colleague}>
        <TextAvatar size={32} name={name ?? ''} fontSize={11} />
        <Text numberOfLines={1} style={s.name}>
          {name}
        </Text>
      </View>
    </TickRow>
  );
}

const useStyles = makeStyles(({ px, text }) => ({
  colleague: { minHeight: px(56), flexDirection: 'row', alignItems: 'center', gap: px(10), paddingHorizontal: px(14) },
  name: { ...text.bodyText1, flex: 1 },
}));
