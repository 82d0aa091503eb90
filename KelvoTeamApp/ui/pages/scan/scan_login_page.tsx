import { useEffect } from 'react';
import { Image, View } from 'react-native';
import { KvyToast } from '~/core/src/router/overlay';
import { useClose } from '~/core/src/router/router';
import { UserService } from '~/core/src/services/ui/user_service';
import { S } from '~/core/src/texts/l10n';
import { makeStyles } from '~/core/src/theme/make_styles';
import { useLater } from '~/core/src/ui/motion/use_later';
import { Page } from '~/core/src/ui/pages/page';
import { img } from '~/core/src/ui/pictures/images';
import { BackgroundBtn } from '~/core/src/ui/taps/buttons';
import { sendChange } from '~/core/src/ui/taps/send_change';
import { Tap } from '~/core/src/ui/taps/tap';
import { useAction } from '~/core/src/ui/taps/use_action';
import { Text } from '~/core/src/ui/text';
import type { PageProps } from '~/KelvoTeamApp/routers/application';
import { refusalIn } from './scan_reply';

/** Asks the user to confirm the sign-in to the web console, whose QR code was scanned. */
export default function ScanLoginPage({ result: authKey = '' }: PageProps<'/scan-scanLoginPage'>) {
  const s = useStyles();
  const close = useClose();
  const later = useLater();
  // The key is not part of the address, so it is missing after a reload in a browser.
  useEffect(() => {
    if (!authKey) later(0, close);
  }, [authKey, later, close]);
  const login = useAction(async () => {
    const { data } = await sendChange({
      name: undefined,
      once: `console ${authKey}`,
      send: () => UserService.scanLoginConfirm({ auth_key: authKey }),
      tell: (reply) =>
        reply.data?.status === 1
          ? ['登录成功', reply.data.message].filter(Boolean).join('\n')
          : refusalIn(reply, '登录请求失败'),
      say: KvyToast.buildToast,
    });
    if (data?.status === 1) close();
  });

  return (
    <Page title="登录确认">
      <View style={s.question}>
        <Image source={img('icons/scan_login.png')} style={s.picture} resizeMode="contain" />
        <Text style={s.text}>登录zuv后台</Text>
      </View>
      <View style={s.answers}>
        <BackgroundBtn text={S.login} height={46} radius={23} fontSize={16} onPressed={login} />
        <Tap style={s.cancel} onPress={() => close()}>
          <Text>取消登录</Text>
        </Tap>
      </View>
    </Page>
  );
}

const useStyles = makeStyles(({ px, text }) => ({
  question: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: px(20) },
  picture: { width: px(160), height: px(120) },
  text: text.headline1,
  answers: { paddingHorizontal: px(32), paddingBottom: px(48), gap: px(8) },
  cancel: { minHeight: px(44), alignItems: 'center', justifyContent: 'center' },
}));
