import { View } from 'react-native';
import { makeStyles } from '~/core/src/theme/make_styles';
import { Text } from '~/core/src/ui/text';
import { Toggle } from '~/core/src/ui/toggle';

type Props = { title: string; note: string; value: boolean; onChange: (value: boolean) => void };

/** Something to be switched on or off, and what that does. */
export function SwitchRow({ title, note, value, onChange }: Props) {
  const s = useStyles();
  return (
    <View style={s.row}>
      <View style={s.texts}>
        <Text style={s.title}>{title}</Text>
        <Text style={s.note}>{note}</Text>
      </View>
      <Toggle label={title} value={value} onChange={onChange} />
    </View>
  );
}

const useStyles = makeStyles(({ px, colors, text }) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: px(16), padding: px(18) },
  texts: { flex: 1, gap: px(4) },
  title: { ...text.bodyText1, color: colors.itemTitleColor },
  note: { ...text.caption4, color: colors.quiet },
}));
