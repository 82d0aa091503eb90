import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';
import { S } from '~/core/src/texts/l10n';
import { Tap } from '~/core/src/ui/taps/tap';
import { Text } from '~/core/src/ui/text';

/** What was found, or a message that says why nothing was. */
export type Finding<T> = { found: T } | { status: string };

/** Calls `find` and renders `children` with the result. If nothing was found, a tap on the message tries again. */
export function Found<T>({ find, children }: { find: () => Promise<Finding<T>>; children: (found: T) => ReactNode }) {
  const [finding, setFinding] = useState<Finding<T>>();
  const look = () => find().then(setFinding);
  const start = useEffectEvent(() => void look());
  useEffect(() => start(), []);
  if (!finding) return <Status text={S.loading} />;
  return 'found' in finding ? children(finding.found) : <Status text={finding.status} onPress={look} />;
}

/** A message in place of a preview. */
export const Status = ({ text, onPress }: { text: string; onPress?: () => unknown }) => (
  <Tap style={styles.status} onPress={onPress}>
    <Text>{text}</Text>
  </Tap>
);

const styles = StyleSheet.create({ status: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 24 } });
