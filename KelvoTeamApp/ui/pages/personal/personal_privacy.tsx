import { BaseConfig, origin } from '~/core/src/configuration/base_config';
import { S } from '~/core/src/texts/l10n';
import { Page } from '~/core/src/ui/pages/page';
import { BaseInappWebviewWidget } from '~/KelvoTeamApp/ui/components/webview/base_inappwebview_widget';

/** The platform's privacy policy. */
export default function PersonalPrivacy() {
  return (
    <Page title={S.privacyClause}>
      <BaseInappWebviewWidget url={`${origin(BaseConfig.apiAddr)}/vindrelh5/#/privacy-policy`} />
    </Page>
  );
}
