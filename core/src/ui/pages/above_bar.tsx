import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

type Props = { bar: ReactNode; children: ReactNode };

/**
 * Keeps its content above a bar. In browsers the Tab key and screen readers reach the bar first, because a list in the content
 * may have no end. On phones they go by the places on the screen.
 */
export const AboveBar = ({ bar, children }: Props) => (
  <View style={styles.upward}>
    {bar}
    <View style={styles.content}>{children}</View>
  </View>
);

const styles = StyleSheet.create({ upward: { flex: 1, flexDirection: 'column-reverse' }, content: { flex: 1 } });
