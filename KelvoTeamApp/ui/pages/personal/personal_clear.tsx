import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { responseCache } from '~/core/src/networking/response_cache';
import { customTextSnackBar } from '~/core/src/router/overlay';
import { S } from '~/core/src/texts/l10n';
import { makeStyles } from '~/core/src/theme/make_styles';
import { Page } from '~/core/src/ui/pages/page';
import { BackgroundBtn } from '~/core/src/ui/taps/buttons';
import { Text } from '~/core/src/ui/text';
import { MemoryUntil } from '~/core/src/util/memory_unit_transform';
import { files } from '~/device/storage/files';
import { preference } from '~/device/storage/preferences';
import { Application } from '~/KelvoTeamApp/routers/application';
import { keptSignIn } from '~/KelvoTeamApp/ui/components/account/local_authentication_service';

const NOTHING = '0.00 MB';
const measureCache = () =>
  files.size('temporary').then(
    (size) => MemoryUntil.getRollupSize(size) || NOTHING,
    () => NOTHING,
  );

/** Deletes cached replies, temporary files, search histories and the account kept for signing in by face. */
async function clearCache(): Promise<boolean> {
  preference('GLOBAL_SEARCH_RESULT_HISTORY').remove();
  preference('GLOBAL_SEARCH_HISTORY_TAG').remove();
  await responseCache.clear();
  const steps = await Promise.allSettled([files.clear('temporary'), keptSignIn.remove().then(() => true)]);
  return steps.every((step) => step.status === 'fulfilled' && step.value);
}

/** Shows the size of the cache, and clears it. */
export default function PersonalClearPage() {
  const s = useStyles();
  const [size, setSize] = useState(NOTHING);
  const [isDone, setDone] = useState(false);
  useEffect(() => void measureCache().then(setSize), []);

  async function clear() {
    if (isDone) return;
    if (size === NOTHING) return customTextSnackBar('无需清理');
    const isStillHere = Application.here();
    const isClear = await clearCache();
    setSize(isClear ? NOTHING : await measureCache());
    setDone(isClear);
    if (isStillHere()) customTextSnackBar(isClear ? S.clearComplete : '清理失败');
  }

  return (
    <Page title={S.clearMaster}>
      <View style={s.content}>
        <Text style={s.caption}>{S.safetyClear}</Text>
        <Text style={s.size}>{size}</Text>
        <Text numberOfLines={3} style={s.note}>
          {S.clearMasterWillDelete}
        </Text>
        <BackgroundBtn
          text={isDone ? S.hasComplete : S.clearMaster}
          width={200}
          height={44}
          radius={22}
          fontSize={16}
          onPressed={clear}
        />
      </View>
    </Page>
  );
}

const useStyles = makeStyles(({ px, colors, text }) => ({
  content: { alignItems: 'center', paddingTop: px(72), paddingHorizontal: px(40) },
  caption: { ...text.bodyText2, color: colors.itemSubTitleColor },
  size: { marginVertical: px(16), fontSize: px(40), fontWeight: '600' },
  note: {
    ...text.bodyText3,
    lineHeight: px(20),
    marginBottom: px(48),
    textAlign: 'center',
    color: colors.itemSubTitleColor,
  },
}));
