import { View } from 'react-native';
import { makeStyles } from '~/core/src/theme/make_styles';
import { FaIconWidget } from './icon';
import { Input } from './input';
import { Tap } from './tap';

type Props = {
  value: string;
  onChanged: (text: string) => void;
  /** The keyboard's search key. */
  onSubmitted: () => void;
  onClear: () => void;
};

/** A field to search with, among other controls of a page. */
export function SearchTF({ value, onChanged, onSubmitted, onClear }: Props) {
  const s = useStyles();
  return (
    <View style={s.box}>
      <FaIconWidget icon="search" size={14} color={s.sign.color} />
      <Input
        enterKeyHint="search"
        placeholder="请输入"
        value={value}
        onChangeText={onChanged}
        onSubmitEditing={onSubmitted}
        style={s.field}
      />
      {value === '' ? null : (
        <Tap label="清空" hitSlop={6} style={s.clear} onPress={onClear}>
          <FaIconWidget icon="clear" size={14} color={s.sign.color} />
        </Tap>
      )}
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
