import { type ImageStyle, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { type Look, useLook } from './look';

type Sheet<T> = { [Name in keyof T]: ViewStyle | TextStyle | ImageStyle };

/**
 * Styles that follow the look: `const useStyles = makeStyles(({ px, colors }) => ({ card: { padding: px(16) } }))`.
 * Write `fontSize` and `lineHeight` for font scale 1: they are multiplied by the user's font scale, at most by `largest`. Pass
 * `IN_BARS` for bars, tabs and buttons.
 */
export function makeStyles<T extends Sheet<T>>(build: (look: Look) => T, largest?: number): () => T {
  let made: { look: Look; styles: T } | undefined;
  return () => {
    const look = useLook();
    if (made?.look !== look) made = { look, styles: StyleSheet.create(grown(build(look), look.scale(1, largest))) };
    return made.styles;
  };
}

function grown<T extends Sheet<T>>(styles: T, factor: number): T {
  const grow = ([name, style]: [string, TextStyle]) => {
    const { fontSize, lineHeight } = style;
    const type = {
      ...(fontSize && { fontSize: fontSize * factor }),
      ...(lineHeight && { lineHeight: lineHeight * factor }),
    };
    return [name, { ...style, ...type }];
  };
  return Object.fromEntries(Object.entries<TextStyle>(styles as Record<string, TextStyle>).map(grow)) as T;
}
