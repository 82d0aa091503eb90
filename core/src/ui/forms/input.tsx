import type { Ref } from 'react';
import { Platform, TextInput, type TextInputProps } from 'react-native';
import { makeStyles } from '~/core/src/theme/make_styles';
import { stayInField } from '~/device/screen/keyboard';
import { useLimit } from './use_limit';

type Props = TextInputProps & {
  ref?: Ref<TextInput>;
  /** A long text wraps, but it can't contain line breaks: Enter submits it. */
  wraps?: boolean;
};

/** A text field without a frame. */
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
      {...stayInField()}
    />
  );
}

const asLine = ({ onChangeText }: TextInputProps): TextInputProps => ({
  multiline: true,
  // Browsers start with two lines otherwise. On phones, this would limit the field to one line.
  ...(Platform.OS === 'web' && { numberOfLines: 1 }),
  submitBehavior: 'blurAndSubmit',
  onChangeText: (text) => onChangeText?.(text.replace(/\n/g, '')),
});

/** Without this, the field doesn't grow with its text in browsers. */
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
