import { useEffect, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { UserService } from '~/core/src/services/ui/user_service';
import { S } from '~/core/src/texts/l10n';
import { makeStyles } from '~/core/src/theme/make_styles';
import { Page } from '~/core/src/ui/pages/page';
import { BackgroundBtn } from '~/core/src/ui/taps/buttons';
import { Application } from '~/KelvoTeamApp/routers/application';
import { keptSignIn } from '~/KelvoTeamApp/ui/components/account/local_authentication_service';
import { loadProfile } from '~/KelvoTeamApp/ui/pages/home/start_up';
import { useAccount } from '~/KelvoTeamApp/util/account';
import { SectionHeader, SettingRow } from './setting_row';

/** The settings, and the button to sign out. */
export default function AccountSetupPage() {
  const s = useStyles();
  const { bottom } = useSafeAreaInsets();
  const { tel, isModifypwd } = useAccount();
  useEffect(() => void loadProfile(), []);
  const [hasFace, setHasFace] = useState(false);
  useEffect(() => void keptSignIn.exists().then(setHasFace), []);
  /** Both pages can switch off signing in by face. */
  const openAndCheckFace = async (path: '/personalInfo-authentication' | '/personalInfo-clear') => {
    await Application.push(path);
    setHasFace(await keptSignIn.exists());
  };

  const logOut = () => {
    if (UserService.logout()) return Application.push('/login-Select', { replace: 'all' });
  };
  const state = (isSet: boolean | null) => (isSet ? S.hasSetUp : S.noSetUp);

  return (
    <Page title={S.setUp}>
      <SectionHeader>{S.accountSetUp}</SectionHeader>
      <ScrollView style={s.rows}>
        <SettingRow
          title={S.phoneNumber}
          value={tel || S.notAvailable}
          onPress={() => Application.push('/personalInfo-changePhone')}
        />
        <SettingRow
          title={S.password}
          value={state(isModifypwd)}
          onPress={() => Application.push('/personalInfo-verifyPhone')}
        />
        <SettingRow
          title={S.faceId}
          value={state(hasFace)}
          onPress={() => openAndCheckFace('/personalInfo-authentication')}
        />
        <SectionHeader>{S.general}</SectionHeader>
        <SettingRow title={S.fontSize} onPress={() => Application.push('/personalInfo-font')} />
        <SettingRow title={S.appearance} onPress={() => Application.push('/personalInfo-theme')} />
        <SettingRow title={S.clearMaster} onPress={() => openAndCheckFace('/personalInfo-clear')} />
        <SectionHeader>{S.privacy}</SectionHeader>
        <SettingRow title={S.privacyClause} onPress={() => Application.push('/personalInfo-privacy')} />
      </ScrollView>
      <View style={[s.foot, { paddingBottom: s.foot.paddingTop + bottom }]}>
        <BackgroundBtn text={S.logOut} height={44} fontSize={16} onPressed={logOut} />
      </View>
    </Page>
  );
}

const useStyles = makeStyles(({ px }) => ({
  rows: { flex: 1 },
  foot: { paddingHorizontal: px(18), paddingTop: px(16) },
}));
