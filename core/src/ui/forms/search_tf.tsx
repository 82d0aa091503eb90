import { useState } from 'react';
import { View } from 'react-native';
import { makeStyles } from '~/core/src/theme/make_styles';
import { FaIconWidget } from '~/core/src/ui/pictures/icon';
import { Tap } from '~/core/src/ui/taps/tap';
import { Input } from './input';

export type SearchProps = {
  hintText?: string;
  value: string;
  onChanged: (text: string) => void;
  /** Called by the search key of the keyboard. */
  onSubmitted: () => void;
  onClear: () => void;
  /** Whether to show the clear button. Default: if the field has text. */
  canClear?: boolean;
  autoFocus?: boolean;
  maxLength?: number;
};
type Props = SearchProps & {
  /** Without its own box, for use in an app bar. */
  isBare?: boolean;
};

/** For lists that are filtered on the phone: the submitted word, and the props of the search field. */
export function useSearchedWord() {
  const [text, setText] = useState('');
  const [word, setWord] = useState('');
  const onClear = () => {
    setText('');
    setWord('');
  };
  const field: SearchProps = { value: text, onChanged: setText, onSubmitted: () => setWord(text), onClear };
  return { word, field };
}

/** A search field among other controls of a page. */
export function SearchTF({
  hintText = '请输入',
  value,
  onChanged,
  onSubmitted,
  onClear,
  canClear = value !== '',
  isBare = false,
  ...limits
}: Props) {
  const s = useStyles();
  return (
    <View style={[s.row, !isBare && s.box]}>
      {isBare ? null : <FaIconWidget icon="search" size={14} color={s.sign.color} />}
      <Input
        {...limits}
        enterKeyHint="search"
        placeholder={hintText}
        value={value}
        onChangeText={onChanged}
        onSubmitEditing={onSubmitted}
        style={[s.field, isBare && s.bareField]}
      />
      {canClear ? (
        <Tap label="清空" hitSlop={6} style={[s.clear, isBare && s.bareClear]} onPress={onClear}>
          <FaIconWidget icon={isBare ? 'close' : 'clear'} size={isBare ? 16 : 14} color={s.sign.color} />
        </Tap>
      ) : null}
    </View>
  );
}

const useStyles = makeStyles(({ px, colors, text }) => ({
  row: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  box: {
    minHeight: px(37),
    gap: px(6),
    paddingLeft: px(15),
    borderRadius: px(3),
    backgroundColor: colors.searchField,
  },
  sign: { color: colors.itemSubTitleColor },
  field: { ...text.bodyText2, flex: 1, minHeight: px(37) },
  bareField: { ...text.bodyText1, minHeight: 44 },
  clear: { width: px(36), minHeight: px(32), alignItems: 'center', justifyContent: 'center' },
  bareClear: { width: px(50), minHeight: 44 },
}));
