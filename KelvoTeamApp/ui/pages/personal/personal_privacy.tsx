import { useState } from 'react';
import { View } from 'react-native';
import { BaseConfig, origin } from '~/core/src/configuration/base_config';
import { S } from '~/core/src/generated/l10n';
import { makeStyles } from '~/core/src/theme/make_styles';
import { ReturnAppBar } from '~/KelvoTeamApp/ui/components/return_app_bar';
import { BaseInappWebviewWidget } from '~/KelvoTeamApp/ui/components/webview/base_inappwebview_widget';

/** The platform's privacy policy. */
export default function PersonalPrivacy() {
  const s = useStyles();
  const [url] = useState(() => `${origin(BaseConfig.apiAddr)}/vindrelh5/#/privacy-policy`);
  return (
    <View style={s.page}>
      <ReturnAppBar title={S.privacyClause} />
      <BaseInappWebviewWidget url={url} />
    </View>
  );
}

const useStyles = makeStyles(({ colors }) => ({ page: { flex: 1, backgroundColor: colors.page } }));
