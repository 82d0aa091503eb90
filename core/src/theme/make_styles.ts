import { type ImageStyle, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { type Look, useLook } from './look';

type Sheet<T> = { [Name in keyof T]: ViewStyle | TextStyle | ImageStyle };

/** Styles that follow the look: `const useStyles = makeStyles(({ px, colors }) => ({ card: { padding: px(16) } }))`. */
export function makeStyles<T extends Sheet<T>>(build: (look: Look) => T): () => T {
  let made: { look: Look; styles: T } | undefined;
  return () => {
    const look = useLook();
    if (made?.look !== look) made = { look, styles: StyleSheet.create(build(look)) };
    return made.styles;
  };
}
