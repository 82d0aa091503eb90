import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { KvyToast } from '~/core/src/router/overlay';
import { S } from '~/core/src/texts/l10n';
import { useInView } from '~/core/src/ui/pages/in_view';
import { BorderButton } from '~/core/src/ui/taps/buttons';
import { Text } from '~/core/src/ui/text';
import { MemoryUntil } from '~/core/src/util/memory_unit_transform';
import { hasDocument, loadDocument, placeOf } from './documents';

/** How far a download is: in hundredths, or by its size when nobody knows how large the whole will be. */
const progressOf = (received: number, total: number) =>
  total > 0 ? `${Math.floor((received * 100) / total)} %` : MemoryUntil.getRollupSize(received);

type State = 'waiting' | 'failed' | 'there';

/**
 * Brings a document onto the phone and hands on where it lies. One that was opened before is there at once. It loads only
 * while it is in view.
 */
export function DocumentReader({ url, children }: { url: string | null; children: (place: string) => ReactNode }) {
  const place = placeOf(url);
  const [state, setState] = useState<State>('waiting');
  const [progress, setProgress] = useState('');
  const isWanted = useInView() && state === 'waiting';

  useEffect(() => {
    if (!isWanted || !place || !url) return;
    const leaving = new AbortController();
    const { signal } = leaving;
    const onProgress = (received: number, total: number) => setProgress(progressOf(received, total));
    const bring = async () => {
      const isThere = (await hasDocument(place, url)) || (await loadDocument(place, url, { signal, onProgress }));
      if (signal.aborted) return;
      setState(isThere ? 'there' : 'failed');
      if (!isThere) KvyToast.buildToast(S.loadFail);
    };
    void bring();
    return () => leaving.abort();
  }, [isWanted, place, url]);

  if (place && state === 'there') return children(place);
  return (
    <View style={styles.middle}>
      <Text>{S.requestToLoad}</Text>
      {state === 'failed' ? (
        <BorderButton text={S.retry} width={112} onPressed={() => setState('waiting')} />
      ) : (
        <Text>{progress}</Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ middle: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 12 } });
