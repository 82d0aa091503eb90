import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { KvyToast } from '~/core/src/router/overlay';
import { useClose } from '~/core/src/router/router';
import { S } from '~/core/src/texts/l10n';
import { always } from '~/core/src/theme/colors';
import { makeStyles } from '~/core/src/theme/make_styles';
import { Dialog } from '~/core/src/ui/dialogs/dialog';
import { FaIconWidget } from '~/core/src/ui/pictures/icon';
import { Tap } from '~/core/src/ui/taps/tap';
import { Text } from '~/core/src/ui/text';
import { log } from '~/core/src/util/log';
import { files } from '~/device/storage/files';
import { InstallPlugin } from '~/device/system/package_installer';
import { downloadProgress } from './download_progress';

/** Downloads the new version of the app, and opens the installer. If the dialog is closed, the download is cancelled. */
export function UpdateDownDialog({ url, md5 }: { url: string; md5: string | null }) {
  const s = useStyles();
  const close = useClose();
  const [name] = useState(() => `newsapp_${Date.now() / 1000}.apk`);
  const [progress, setProgress] = useState(downloadProgress(0, 0));
  const [state, setState] = useState<'loading' | 'complete' | 'failed'>('loading');
  const [attempt, setAttempt] = useState(1);
  const { percent, label } = {
    loading: progress,
    complete: { percent: 100, label: '安装' },
    failed: { percent: 100, label: '下载失败，重试' },
  }[state];

  // biome-ignore lint/correctness/useExhaustiveDependencies: each attempt starts a new download.
  useEffect(() => {
    const closing = new AbortController();
    const onProgress = (received: number, total: number) => setProgress(downloadProgress(received, total));
    void files.download(url, 'temporary', name, { signal: closing.signal, onProgress }).then((isComplete) => {
      if (!closing.signal.aborted) setState(isComplete ? 'complete' : 'failed');
    });
    return () => {
      closing.abort();
      void files.remove('temporary', name);
    };
  }, [url, name, attempt]);

  function retry() {
    setProgress(downloadProgress(0, 0));
    setState('loading');
    setAttempt(attempt + 1);
  }

  async function installApk() {
    if (md5 && (await files.md5('temporary', name)) !== md5.toLowerCase()) {
      close();
      KvyToast.buildToast('安装包校验失败，请重新下载');
    } else await InstallPlugin.installApk(name).catch((error) => log('install apk error:', error));
  }

  return (
    <Dialog barrierDismissible={false}>
      <View style={s.box}>
        <View style={s.header}>
          <Text role="heading" style={s.title}>
            版本更新中
          </Text>
          <Tap label={S.close} style={s.close} onPress={() => close()}>
            <FaIconWidget icon="close" size={20} color={always.faintSign} />
          </Tap>
        </View>
        <Text style={s.text}>
          {state === 'failed' ? '更新没有下载完，请检查网络后重试。' : '正在为您更新，请耐心等待。'}
        </Text>
        <Tap style={s.button} onPress={{ loading: undefined, complete: installApk, failed: retry }[state]}>
          <View style={[s.loaded, { width: `${percent}%` }]} />
          <Text style={s.label}>{label}</Text>
        </Tap>
      </View>
    </Dialog>
  );
}

const useStyles = makeStyles(({ px, colors }) => ({
  box: { width: px(270), minHeight: px(173), borderRadius: 10, backgroundColor: colors.surface },
  header: { flexDirection: 'row', justifyContent: 'center', paddingTop: 15, paddingBottom: 10 },
  title: { fontSize: 18, color: colors.onSurface },
  close: { position: 'absolute', right: 0, width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  text: { paddingHorizontal: 20, paddingBottom: 16, fontSize: 15, color: colors.download.text },
  button: {
    minHeight: 40,
    marginTop: 'auto',
    marginBottom: 24,
    marginHorizontal: px(15),
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: colors.download.missing,
  },
  loaded: { position: 'absolute', left: 0, top: 0, bottom: 0, backgroundColor: colors.download.loaded },
  label: { fontSize: 15, color: colors.onFilled },
}));
