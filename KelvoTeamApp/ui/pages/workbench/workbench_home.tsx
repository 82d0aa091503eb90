import { useState } from 'react';
import { ScrollView } from 'react-native';
import { AppModel } from '~/core/src/models/workbench/app_list_model';
import { S } from '~/core/src/texts/l10n';
import { makeStyles } from '~/core/src/theme/make_styles';
import { Application } from '~/KelvoTeamApp/routers/application';
import { useEvent } from '~/KelvoTeamApp/util/event_bus_util';
import {
  chosenApps,
  isForOfficialAccounts,
  isToWrite,
  openApp,
  readWorkApps,
  saveWorkApps,
} from '~/KelvoTeamApp/util/work_app_util';
import { AddTile, AppGrid, AppTile } from './components/app_grid';
import { useOfficialAccounts } from './use_official_accounts';

/** The applications: first those that the user has chosen, then those for writing, then the others. */
export default function WorkbenchHome() {
  const s = useStyles();
  const waiting = useOfficialAccounts();
  const [stored, setStored] = useState(readWorkApps);
  const [chosen, setChosen] = useState(() => namesOf(chosenApps(stored)));
  // `/workbench-add` shows the ticks again on the next visit, even if the user has left it without 确定.
  useEvent('workbenchAddData', (marked) =>
    setStored((known) => known.map((app) => (app.name === marked.name ? marked : app))),
  );

  const apps = stored.map((app) =>
    isForOfficialAccounts(app)
      ? new AppModel({ ...app, isVisible: waiting !== undefined, badgeNumber: waiting ?? 0 })
      : app,
  );

  async function choose() {
    const result = await Application.push('/workbench-add', { params: { apps } });
    if (!result) return;
    setChosen(namesOf(result.sortSelectList));
    setStored(result.allmodelList);
    saveWorkApps(result.allmodelList);
  }

  const tiles = (shown: AppModel[]) =>
    shown
      .filter(({ isVisible }) => isVisible !== false)
      .map((app) => <AppTile key={app.name} app={app} onPress={() => openApp(app)} />);
  return (
    <ScrollView contentContainerStyle={s.page}>
      <AppGrid>
        {tiles(chosen.flatMap((name) => apps.filter((app) => app.name === name)))}
        <AddTile onPress={choose} />
      </AppGrid>
      <AppGrid title={S.moveCollecting}>{tiles(apps.filter(isToWrite))}</AppGrid>
      <AppGrid title={S.otherUse}>{tiles(apps.filter((app) => !isToWrite(app)))}</AppGrid>
    </ScrollView>
  );
}

const namesOf = (apps: AppModel[]) => apps.map(({ name }) => name);

const useStyles = makeStyles(({ px }) => ({
  page: { paddingHorizontal: px(8), paddingBottom: px(96) },
}));
