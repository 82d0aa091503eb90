import { useState } from 'react';
import { View } from 'react-native';
import { ownOrigins, secured } from '~/core/src/configuration/base_config';
import { Global } from '~/core/src/configuration/global';
import { customTextSnackBar } from '~/core/src/router/overlay';
import { MyContentService } from '~/core/src/services/ui/my_content_service';
import { StatisticsService } from '~/core/src/services/ui/statistics_service';
import { makeStyles } from '~/core/src/theme/make_styles';
import { choose } from '~/core/src/ui/dialogs/choice_sheet';
import { EmptyWidget } from '~/core/src/ui/loading/empty_widget';
import { NoAnswer } from '~/core/src/ui/loading/no_answer';
import { useReply } from '~/core/src/ui/loading/use_reply';
import { AppBarTitle } from '~/core/src/ui/pages/app_bar';
import { ReturnAppBar } from '~/core/src/ui/pages/return_app_bar';
import { FaIconWidget } from '~/core/src/ui/pictures/icon';
import { Tap } from '~/core/src/ui/taps/tap';
import { Application } from '~/KelvoTeamApp/routers/application';
import { BaseInappWebviewWidget } from '~/KelvoTeamApp/ui/components/webview/base_inappwebview_widget';

/** The platform's web page with statistics about the user's own work, or about a release library. */
export default function DataStatisticsHomepage() {
  const s = useStyles();
  const site = useReply(StatisticsService.getStatisticsWebpageUrl);
  const libraries = useReply(MyContentService.getReleaseLibrary);
  const [own] = useState(() => ({ name: '个人数据', type: 'myworkbench', id: Global.account.repositoryId }));
  const [repo, setRepo] = useState(own);
  // The number of choices. With each one the web page is loaded again, even if the same repository was chosen.
  const [visit, setVisit] = useState(0);
  const [isFullscreen, setFullscreen] = useState(false);

  async function chooseRepo() {
    const isStillHere = Application.here();
    // Tries again if the libraries could not be loaded with the page.
    const known = libraries?.ok ? libraries : await MyContentService.getReleaseLibrary();
    if (!isStillHere()) return;
    if (!known.ok) customTextSnackBar('发布库加载失败');
    const published = (known.data ?? [])
      .filter(({ catalog }) => catalog === 'pub')
      .map(({ alias, id }) => ({ name: alias ?? '', type: 'pubrepo', id }));
    const choices = [own, ...published].map((value) => ({ value, label: value.name }));
    const chosen = await choose({ choices, chosen: choices.find(({ value }) => value.id === repo.id)?.value });
    if (!chosen) return;
    setRepo(chosen);
    setVisit(visit + 1);
  }
  const address = site?.data && secured(site.data);
  return (
    <View style={s.page}>
      {isFullscreen ? null : (
        <ReturnAppBar
          title={
            <Tap label={repo.name} style={s.choice} onPress={chooseRepo}>
              <AppBarTitle title={repo.name} />
              <FaIconWidget icon="dropDown" size={12} />
            </Tap>
          }
        />
      )}
      {!address ? (
        <NoAnswer reply={site} />
      ) : repo.id === null ? (
        <EmptyWidget />
      ) : (
        <BaseInappWebviewWidget
          key={visit}
          url={`${address}?token=${Global.account.authorization}&repoType=${repo.type}&repoId=${repo.id}`}
          callers={[...ownOrigins(), new URL(address).origin]}
          handlers={{
            enterFullscreenMode: () => setFullscreen(true),
            exitFullscreenMode: () => setFullscreen(false),
          }}
          // If a page fails in fullscreen mode, it can't leave that itself.
          onStart={() => setFullscreen(false)}
        />
      )}
    </View>
  );
}

const useStyles = makeStyles(({ px, colors }) => ({
  page: { flex: 1, backgroundColor: colors.page },
  choice: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: px(6) },
}));
