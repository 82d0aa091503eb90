import type { Ref } from 'react';
import { TextInput, type TextInputProps } from 'react-native';
import { makeStyles } from '~/core/src/theme/make_styles';
import { useLimit } from './use_limit';

/** A field in the colours of the look, bare of all else: what stands around it draws its frame. */
export function Input({ style, ...rest }: TextInputProps & { ref?: Ref<TextInput> }) {
  const s = useStyles();
  return (
    <TextInput
      aria-label={rest.placeholder}
      allowFontScaling={false}
      placeholderTextColor={s.hint.color}
      cursorColor={s.caret.color}
      selectionColor={s.caret.color}
      style={[s.input, style]}
      {...rest}
      {...useLimit(rest)}
    />
  );
}

const useStyles = makeStyles(({ colors, text, isDarkMode }) => ({
  input: {
    ...text.bodyText1,
    minWidth: 0,
    padding: 0,
    color: colors.itemTitleColor,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  hint: { color: isDarkMode ? '#FFFFFF80' : '#A3A7AB' },
  caret: { color: colors.secondaryVariant },
}));
