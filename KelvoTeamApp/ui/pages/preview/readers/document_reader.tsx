import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { KvyToast } from '~/core/src/router/overlay';
import { S } from '~/core/src/texts/l10n';
import { useInView } from '~/core/src/ui/pages/in_view';
import { BorderButton } from '~/core/src/ui/taps/buttons';
import { Text } from '~/core/src/ui/text';
import { MemoryUntil } from '~/core/src/util/memory_unit_transform';
import { hasDocument, loadDocument, pathOf } from './documents';

/** The progress of a download: in percent, or the received size if the total is unknown. */
const progressOf = (received: number, total: number) =>
  total > 0 ? `${Math.floor((received * 100) / total)} %` : MemoryUntil.getRollupSize(received);

type State = 'waiting' | 'failed' | 'ready';

/**
 * Downloads a document and renders `children` with the path of the copy. A copy from an earlier download is used again.
 * Downloads run only while the reader is visible.
 */
export function DocumentReader({ url, children }: { url: string | null; children: (path: string) => ReactNode }) {
  const path = pathOf(url);
  const [state, setState] = useState<State>('waiting');
  const [progress, setProgress] = useState('');
  const isWanted = useInView() && state === 'waiting';

  useEffect(() => {
    if (!isWanted || !path || !url) return;
    const leaving = new AbortController();
    const { signal } = leaving;
    const onProgress = (received: number, total: number) => setProgress(progressOf(received, total));
    const load = async () => {
      const isReady = (await hasDocument(path, url)) || (await loadDocument(path, url, { signal, onProgress }));
      if (signal.aborted) return;
      setState(isReady ? 'ready' : 'failed');
      if (!isReady) KvyToast.buildToast(S.loadFail);
    };
    void load();
    return () => leaving.abort();
  }, [isWanted, path, url]);

  if (path && state === 'ready') return children(path);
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
