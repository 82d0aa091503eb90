import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

/** The two halves of a double tap lie this close together. */
const DOUBLE_TAP = 300;

/**
 * Lies over what has just opened and catches the rest of the double tap that opened it. Phones leave out a view that
 * draws nothing, unless told not to.
 */
export function TapShield() {
  const [isUp, setUp] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setUp(false), DOUBLE_TAP);
    return () => clearTimeout(timer);
  }, []);
  return isUp && <View collapsable={false} style={StyleSheet.absoluteFill} {...keepsFocus} />;
}

/** In a browser a tap beside a field would close the keyboard again. */
const keepsFocus = { onMouseDown: (event: { preventDefault: () => void }) => event.preventDefault() };
