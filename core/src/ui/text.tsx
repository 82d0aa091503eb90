import { Text as PlainText, type TextProps } from 'react-native';
import { makeStyles } from '~/core/src/theme/make_styles';

/** The phone's own setting enlarges texts so far and no farther: beyond that rows and buttons burst. */
export const LARGEST = 1.4;

/** Text in the colour and size of the look, unless its style says otherwise. */
export function Text({ style, ...rest }: TextProps) {
  const s = useStyles();
  return <PlainText maxFontSizeMultiplier={LARGEST} style={[s.text, style]} {...rest} />;
}

const useStyles = makeStyles(({ colors, text }) => ({ text: { ...text.bodyText2, color: colors.itemTitleColor } }));
