import { WorkBenchService } from '~/core/src/services/ui/workbench_service';
import { S } from '~/core/src/texts/l10n';
import { NoAnswer } from '~/core/src/ui/loading/no_answer';
import { useReply } from '~/core/src/ui/loading/use_reply';
import { Page } from '~/core/src/ui/pages/page';
import { BaseInappWebviewWidget } from '~/KelvoTeamApp/ui/components/webview/base_inappwebview_widget';
import { Status } from '~/KelvoTeamApp/ui/pages/preview/readers/found';

/** The help page, at the address that the platform returns. */
export default function PersonalHelp() {
  const reply = useReply(WorkBenchService.getHelpUrl);
  return (
    <Page title={S.helpAndFeedback}>
      {!reply ? (
        <Status text={S.loading} />
      ) : reply.data ? (
        <BaseInappWebviewWidget url={reply.data} mediaNeedsTap />
      ) : (
        <NoAnswer reply={reply} />
      )}
    </Page>
  );
}
