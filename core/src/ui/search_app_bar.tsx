import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useClose } from '~/core/src/router/router';
import { makeStyles } from '~/core/src/theme/make_styles';
import { ChevronLeftFaIcon, FaIconWidget } from './icon';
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
  autoFocus?: boolean;
  maxLength?: number;
  /** Takes the place of closing the page. */
  onTap?: () => unknown;
};

/** The way back and a field for a word or two. */
export const SearchAppBar = (props: Props) => <SearchAppBarTransparent maxLength={15} {...props} />;

/** The way back and a field to search with, at the top of a page. */
export function SearchAppBarTransparent({
  hintText,
  value,
  onChanged,
  onSubmitted,
  onClear,
  canClear = value !== '',
  autoFocus = false,
  maxLength = 100,
  onTap,
}: Props) {
  const s = useStyles();
  const { top } = useSafeAreaInsets();
  const close = useClose();
  return (
    <View style={[s.bar, { marginTop: top }]}>
      <Tap label="返回" style={s.back} onPress={onTap ?? (() => close())}>
        <ChevronLeftFaIcon />
      </Tap>
      <Input
        autoFocus={autoFocus}
        enterKeyHint="search"
        maxLength={maxLength}
        placeholder={hintText}
        value={value}
        onChangeText={onChanged}
        onSubmitEditing={onSubmitted}
        style={s.field}
      />
      {canClear ? (
        <Tap label="清空" style={s.clear} onPress={onClear}>
          <FaIconWidget icon="close" size={16} color={s.clearIcon.color} />
        </Tap>
      ) : null}
    </View>
  );
}

const useStyles = makeStyles(({ px, colors }) => ({
  bar: { height: 56, flexDirection: 'row', alignItems: 'center' },
  back: { width: px(47), height: 44, justifyContent: 'center', paddingLeft: px(16) },
  field: { flex: 1, height: 44 },
  clear: { width: px(50), height: 44, alignItems: 'center', justifyContent: 'center' },
  clearIcon: { color: colors.itemSubTitleColor },
}));
