import type { Ref } from 'react';
import { Platform, TextInput, type TextInputProps } from 'react-native';
import { makeStyles } from '~/core/src/theme/make_styles';
import { useLimit } from './use_limit';

type Props = TextInputProps & {
  ref?: Ref<TextInput>;
  /** A long text goes on below. It is a line all the same: Enter ends it. */
  wraps?: boolean;
};

/** A field in the colours of the look, bare of all else: what stands around it draws its frame. */
export function Input({ style, wraps = false, ...rest }: Props) {
  const s = useStyles();
  const props: Props = wraps ? { ...rest, ...asLine(rest) } : rest;
  return (
    <TextInput
      aria-label={rest.placeholder}
      allowFontScaling={false}
      placeholderTextColor={s.hint.color}
      cursorColor={s.caret.color}
      selectionColor={s.caret.color}
      style={[s.input, wraps && growing, style]}
      {...props}
      {...useLimit(props)}
    />
  );
}

const asLine = ({ onChangeText }: TextInputProps): TextInputProps => ({
  multiline: true,
  // A browser's field begins with two lines otherwise; a phone's would never have a second one.
  ...(Platform.OS === 'web' && { numberOfLines: 1 }),
  submitBehavior: 'blurAndSubmit',
  onChangeText: (text) => onChangeText?.(text.replace(/\n/g, '')),
});

/** A browser's field keeps its height otherwise. */
const growing = { fieldSizing: 'content' } as object;

const useStyles = makeStyles(({ colors, text }) => ({
  input: {
    ...text.bodyText1,
    minWidth: 0,
    padding: 0,
    color: colors.itemTitleColor,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  hint: { color: colors.faint },
  caret: { color: colors.secondaryVariant },
}));
