import { Image, Linking, ScrollView, View } from 'react-native';
import { isSecure } from '~/core/src/configuration/base_config';
import { Global } from '~/core/src/configuration/global';
import type { UpdateLog } from '~/core/src/models/user/update_log';
import { KvyToast } from '~/core/src/router/overlay';
import { useClose } from '~/core/src/router/router';
import { lightColors } from '~/core/src/theme/colors';
import { makeStyles } from '~/core/src/theme/make_styles';
import { Dialog } from '~/core/src/ui/dialogs/dialog';
import { img } from '~/core/src/ui/pictures/images';
import { Tap } from '~/core/src/ui/taps/tap';
import { Text } from '~/core/src/ui/text';
import { Application } from '~/KelvoTeamApp/routers/application';
import { UpdateDownDialog } from './update_down_dialog';

/** Offers a new version. If `forceUpdate` is set, the user cannot close the dialog. */
export function UpdateVersionDialog({ update }: { update: UpdateLog }) {
  const s = useStyles();
  const close = useClose();

  async function upgrade() {
    const url = update.url ?? '';
    const isIos = Global.platform === 'ios';
    const wrongAddress = () => KvyToast.buildToast('下载地址有误');
    if (isIos ? !url : !isSecure(url)) wrongAddress();
    else if (isIos) await Linking.openURL(url).catch(wrongAddress);
    else await Application.show(<UpdateDownDialog url={url} md5={update.md5} />);
  }

  return (
    <Dialog barrierDismissible={false}>
      <View style={s.box}>
        <Image source={img('home/update_find.png')} style={s.picture} />
        <View style={s.facts}>
          <Text role="heading" style={s.tip}>
            发现新版本：
          </Text>
          <Text style={s.content}>最新版本名：{update.versionName}</Text>
          <Text style={s.tip}>新版本特性：</Text>
          <ScrollView style={s.news}>
            <Text style={s.content}>{update.description}</Text>
          </ScrollView>
        </View>
        {update.forceUpdate ? (
          <Tap style={s.onlyButton} onPress={upgrade}>
            <Text style={s.onlyLabel}>快速升级</Text>
          </Tap>
        ) : (
          <View style={s.buttons}>
            <Tap style={s.button} onPress={() => close()}>
              <Text style={s.later}>暂不升级</Text>
            </Tap>
            <View style={s.line} />
            <Tap style={s.button} onPress={upgrade}>
              <Text style={s.now}>快速升级</Text>
            </Tap>
          </View>
        )}
      </View>
    </Dialog>
  );
}

// The dialog stays light in dark mode, because the picture fades into white.
const useStyles = makeStyles(({ px, colors }) => ({
  box: { width: px(300), maxHeight: '90%', borderRadius: 10, overflow: 'hidden', backgroundColor: lightColors.surface },
  picture: { width: px(300), height: px(150) },
  facts: { flexShrink: 1, paddingHorizontal: px(21), paddingTop: 10 },
  tip: { fontSize: px(15), lineHeight: px(24), fontWeight: '600', color: lightColors.itemTitleColor },
  content: { fontSize: px(14), lineHeight: px(21), color: lightColors.itemSubTitleColor },
  news: { flexGrow: 0, marginTop: px(7) },
  onlyButton: {
    width: px(224),
    minHeight: px(45),
    marginTop: px(16),
    marginBottom: px(27),
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 6,
    backgroundColor: colors.filled,
  },
  onlyLabel: { fontSize: px(15), color: colors.onFilled },
  buttons: {
    minHeight: px(52),
    marginTop: px(10),
    flexDirection: 'row',
    borderTopWidth: 0.5,
    borderColor: lightColors.itemBorderLineColor,
  },
  button: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  line: { width: 1, backgroundColor: lightColors.itemBorderLineColor },
  later: { fontSize: px(15), color: lightColors.itemSubTitleColor },
  now: { fontSize: px(15), color: colors.filled },
}));
