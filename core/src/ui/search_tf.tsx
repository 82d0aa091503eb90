import { View } from 'react-native';
import { makeStyles } from '~/core/src/theme/make_styles';
import { FaIconWidget } from './icon';
import { Input } from './input';
import { Tap } from './tap';

type Props = {
  hintText?: string;
  value: string;
  onChanged: (text: string) => void;
  /** The keyboard's search key. */
  onSubmitted: () => void;
  onClear: () => void;
  /** By itself there is something to clear as long as the field holds text. */
  canClear?: boolean;
};

/** A field to search with, among other controls of a page. */
export function SearchTF({
  hintText = '请输入',
  value,
  onChanged,
  onSubmitted,
  onClear,
  canClear = value !== '',
}: Props) {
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
        <Tap label="清空" hitSlop={6} style={s.clear} onPress={onClear}>
          <FaIconWidget icon="clear" size={14} color={s.sign.color} />
        </Tap>
      ) : null}
    </View>
  );
}

const useStyles = makeStyles(({ px, colors, text, isDarkMode }) => ({
  box: {
    flex: 1,
    minHeight: px(37),
    flexDirection: 'row',
    alignItems: 'center',
    gap: px(6),
    paddingLeft: px(15),
    borderRadius: px(3),
    backgroundColor: isDarkMode ? colors.surface : '#EDEDED',
  },
  sign: { color: colors.quiet },
  field: { ...text.bodyText2, flex: 1, minHeight: px(37) },
  clear: { width: px(36), minHeight: px(32), alignItems: 'center', justifyContent: 'center' },
}));
