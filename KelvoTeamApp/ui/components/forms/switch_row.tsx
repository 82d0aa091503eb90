import { View } from 'react-native';
import { makeStyles } from '~/core/src/theme/make_styles';
import { Toggle } from '~/core/src/ui/forms/toggle';
import { Text } from '~/core/src/ui/text';

type Props = {
  title: string;
  /** Explains what the switch does. */
  note?: string;
  value: boolean;
  onChange: (value: boolean) => void;
};

/** A row with a switch. */
export function SwitchRow({ title, note, value, onChange }: Props) {
  const s = useStyles();
  return (
    <View style={[s.row, note ? s.withNote : null]}>
      <View style={s.texts}>
        <Text aria-hidden style={note ? s.title : s.heading}>
          {title}
        </Text>
        {note ? <Text style={s.note}>{note}</Text> : null}
      </View>
      <Toggle label={title} value={value} onChange={onChange} />
    </View>
  );
}

const useStyles = makeStyles(({ px, colors, text }) => ({
  row: { minHeight: px(52), flexDirection: 'row', alignItems: 'center', gap: px(16), paddingHorizontal: px(16) },
  withNote: { padding: px(18) },
  texts: { flex: 1, gap: px(4) },
  title: { ...text.bodyText1, color: colors.itemTitleColor },
  heading: { ...text.headline2, color: colors.itemTitleColor },
  note: { ...text.caption4, color: colors.itemSubTitleColor },
}));
