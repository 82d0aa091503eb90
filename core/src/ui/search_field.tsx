import { View } from 'react-native';
import { makeStyles } from '~/core/src/theme/make_styles';
import { FaIconWidget } from './icon';
import { Input } from './input';
import { Tap } from './tap';

type Props = {
  hintText: string;
  value: string;
  onChanged: (text: string) => void;
  /** The keyboard's search key. */
  onSubmitted: () => void;
  onClear: () => void;
  /** By itself there is something to clear as long as the field holds text. */
  canClear?: boolean;
};

/** A rounded field within a page, to search what stands below. */
export function SearchField({ hintText, value, onChanged, onSubmitted, onClear, canClear = value !== '' }: Props) {
  const s = useStyles();
  return (
    <View style={s.box}>
      <FaIconWidget icon="search" size={14} color={s.sign.color} />
      <Input
        enterKeyHint="search"
        placeholder={hintText}
        value={value}
        onChangeText={onChanged}
        onSubmitEditing={onSubmitted}
        style={s.field}
      />
      {canClear ? (
        <Tap label="清空" hitSlop={4} style={s.clear} onPress={onClear}>
          <FaIconWidget icon="clear" size={16} color={s.sign.color} />
        </Tap>
      ) : null}
    </View>
  );
}

const useStyles = makeStyles(({ px, colors, isDarkMode }) => ({
  box: {
    flex: 1,
    minHeight: 36,
    flexDirection: 'row',
    alignItems: 'center',
    gap: px(8),
    paddingLeft: px(12),
    borderRadius: 18,
    backgroundColor: isDarkMode ? colors.surface : colors.itemThickDividerLineColor,
  },
  field: { flex: 1, minHeight: 36 },
  clear: { width: 36, height: 36, alignItems: 'center', justifyContent: 'center' },
  sign: { color: colors.quiet },
}));
