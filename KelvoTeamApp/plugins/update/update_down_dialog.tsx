import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { useClose } from '~/core/src/router/router';
import { makeStyles } from '~/core/src/theme/make_styles';
import { Dialog } from '~/core/src/ui/dialog';
import { FaIconWidget } from '~/core/src/ui/icon';
import { KvyToast } from '~/core/src/ui/overlay';
import { Tap } from '~/core/src/ui/tap';
import { Text } from '~/core/src/ui/text';
import { log } from '~/core/src/util/log';
import { files } from '~/device/files';
import { InstallPlugin } from '~/device/package_installer';
import { downloadProgress } from './download_progress';

/** Loads the app's new package while it is open, and hands it to the installer. */
export function UpdateDownDialog({ url, md5 }: { url: string; md5: string | null }) {
  const s = useStyles();
  const close = useClose();
  const [name] = useState(() => `newsapp_${Date.now() / 1000}.apk`);
  const [progress, setProgress] = useState(downloadProgress(0, 0));
  const [isComplete, setComplete] = useState(false);
  const { percent, label } = isComplete ? { percent: 100, label: '安装' } : progress;

  useEffect(() => {
    const closing = new AbortController();
    const onProgress = (received: number, total: number) => setProgress(downloadProgress(received, total));
    void files.download(url, 'temporary', name, { signal: closing.signal, onProgress }).then((isComplete) => {
      setComplete(isComplete);
      if (!isComplete && !closing.signal.aborted) KvyToast.buildToast('下载失败');
    });
    return () => {
      closing.abort();
      void files.remove('temporary', name);
    };
  }, [url, name]);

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
          <Tap label="关闭" style={s.close} onPress={() => close()}>
            <FaIconWidget icon="close" size={20} color="#999999" />
          </Tap>
        </View>
        <Text style={s.text}>正在为您更新，请耐心等待。</Text>
        <Tap style={s.button} onPress={isComplete ? installApk : undefined}>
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
  text: { paddingHorizontal: 20, paddingBottom: 16, fontSize: 15, color: '#888888' },
  button: {
    minHeight: 40,
    marginTop: 'auto',
    marginBottom: 24,
    marginHorizontal: px(15),
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: '#B2B2B2',
  },
  loaded: { position: 'absolute', left: 0, top: 0, bottom: 0, backgroundColor: '#3263FF' },
  label: { fontSize: 15, color: '#FFFFFF' },
}));
