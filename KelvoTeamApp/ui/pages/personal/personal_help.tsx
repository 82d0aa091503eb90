import { StyleSheet, View } from 'react-native';
import { WorkBenchService } from '~/core/src/services/ui/workbench_service';
import { S } from '~/core/src/texts/l10n';
import { Page } from '~/core/src/ui/page';
import { Text } from '~/core/src/ui/text';
import { useReply } from '~/core/src/ui/use_reply';
import { BaseInappWebviewWidget } from '~/KelvoTeamApp/ui/components/webview/base_inappwebview_widget';

/** Answers to common questions, at the address that the platform names. */
export default function PersonalHelp() {
  const url = useReply(WorkBenchService.getHelpUrl)?.data;
  return (
    <Page title={S.helpAndFeedback}>
      {url ? (
        <BaseInappWebviewWidget url={url} mediaNeedsTap />
      ) : (
        <View style={styles.waiting}>
          <Text>{S.loading}</Text>
        </View>
      )}
    </Page>
  );
}

const styles = StyleSheet.create({ waiting: { flex: 1, alignItems: 'center', justifyContent: 'center' } });
