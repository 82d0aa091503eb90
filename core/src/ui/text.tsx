import { Text as PlainText, type TextProps } from 'react-native';
import { makeStyles } from '~/core/src/theme/make_styles';

/** Text in the colour and size of the look, unless its style says otherwise. The look knows the phone's type size, too. */
export function Text({ style, ...rest }: TextProps) {
  const s = useStyles();
  return <PlainText allowFontScaling={false} style={[s.text, style]} {...rest} />;
}

const useStyles = makeStyles(({ colors, text }) => ({
  // Or a long word would push its neighbours out of a row in a browser.
  text: { ...text.bodyText2, minWidth: 0, color: colors.itemTitleColor },
}));
