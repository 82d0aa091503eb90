import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { S } from '~/core/src/generated/l10n';
import { WorkBenchService } from '~/core/src/services/ui/workbench_service';
import { makeStyles } from '~/core/src/theme/make_styles';
import { Text } from '~/core/src/ui/text';
import { ReturnAppBar } from '~/KelvoTeamApp/ui/components/return_app_bar';
import { BaseInappWebviewWidget } from '~/KelvoTeamApp/ui/components/webview/base_inappwebview_widget';

/** Answers to common questions, at the address that the platform names. */
export default function PersonalHelp() {
  const s = useStyles();
  const [url, setUrl] = useState('');
  useEffect(() => {
    void WorkBenchService.getHelpUrl().then(({ data }) => setUrl(data ?? ''));
  }, []);
  return (
    <View style={s.page}>
      <ReturnAppBar title={S.helpAndFeedback} />
      {url ? (
        <BaseInappWebviewWidget url={url} mediaNeedsTap />
      ) : (
        <View style={s.waiting}>
          <Text>{S.loading}</Text>
        </View>
      )}
    </View>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  page: { flex: 1, backgroundColor: colors.page },
  waiting: { flex: 1, alignItems: 'center', justifyContent: 'center' },
}));
