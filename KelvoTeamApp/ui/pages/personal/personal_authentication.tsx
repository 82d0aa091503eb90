import { useEffect, useState } from 'react';
import { Image, ScrollView } from 'react-native';
import { customTextSnackBar } from '~/core/src/router/overlay';
import { S } from '~/core/src/texts/l10n';
import { makeStyles } from '~/core/src/theme/make_styles';
import { Page } from '~/core/src/ui/pages/page';
import { img } from '~/core/src/ui/pictures/images';
import { Text } from '~/core/src/ui/text';
import { useOnce } from '~/core/src/util/one_at_a_time';
import {
  keptSignIn,
  LocalAuthenticationService,
} from '~/KelvoTeamApp/ui/components/account/local_authentication_service';
import { SwitchRow } from '~/KelvoTeamApp/ui/components/forms/switch_row';

/** Switches signing in by face or fingerprint on and off. */
export default function PersonalAuthentication() {
  const s = useStyles();
  const [isOn, setOn] = useState(false);
  useEffect(() => void keptSignIn.exists().then(setOn), []);

  const changeSwitch = useOnce(async () => {
    if (!isOn) {
      const { code, message } = await LocalAuthenticationService.authenticate();
      if (code !== 100) return customTextSnackBar(message);
    }
    await (isOn ? keptSignIn.remove() : keptSignIn.keep()).then(
      () => setOn(!isOn),
      () => customTextSnackBar(S.operateFailed),
    );
  });

  return (
    <Page title={S.faceId} isShowLine>
      <ScrollView>
        <SwitchRow title={S.faceIDLogin} note={S.automaticOpenFace} value={isOn} onChange={changeSwitch} />
        <Image source={img('/icons/face_big.png')} style={s.picture} />
        <Text style={s.caption}>{S.setUpFaceId}</Text>
        <Text style={s.note}>{S.weWillYourFace}</Text>
      </ScrollView>
    </Page>
  );
}

const useStyles = makeStyles(({ px, colors, text }) => ({
  picture: { width: px(88), height: px(88), alignSelf: 'center', marginTop: px(64) },
  caption: { ...text.headline2, marginTop: px(20), textAlign: 'center' },
  note: {
    ...text.caption4,
    lineHeight: px(19),
    marginTop: px(12),
    marginHorizontal: px(40),
    color: colors.itemSubTitleColor,
  },
}));
