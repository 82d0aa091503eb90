import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { AppModel } from '~/core/src/models/workbench/app_list_model';
import { S } from '~/core/src/texts/l10n';
import { makeStyles } from '~/core/src/theme/make_styles';
import { TickRow } from '~/core/src/ui/forms/circle_checkbox';
import { SearchTF } from '~/core/src/ui/forms/search_tf';
import { useListEnd } from '~/core/src/ui/lists/list_end';
import { EmptyWidget } from '~/core/src/ui/loading/empty_widget';
import { Page } from '~/core/src/ui/pages/page';
import { WorkAppAvatar } from '~/core/src/ui/pictures/avatars';
import { Text } from '~/core/src/ui/text';
import { Application, type PageProps } from '~/KelvoTeamApp/routers/application';
import { BarWordButton } from '~/KelvoTeamApp/ui/components/icon_buttons';
import { EventBusUtil } from '~/KelvoTeamApp/util/event_bus_util';
import { chosenApps } from '~/KelvoTeamApp/util/work_app_util';

/** Chooses the applications at the top of the workbench, in the order in which they are ticked. */
export default function WorkBenchAddPage({ apps: given = [] }: PageProps<'/workbench-add'>) {
  const s = useStyles();
  const close = Application.useClose<'/workbench-add'>();
  const [apps, setApps] = useState(given);
  const [text, setText] = useState('');
  const [word, setWord] = useState('');
  const chosen = chosenApps(apps);
  const shown = apps.filter(({ name, isVisible }) => isVisible !== false && name?.includes(word));

  function type(changed: string) {
    setText(changed);
    if (changed === '') setWord('');
  }
  function toggle(app: AppModel) {
    const marked = toggled(app);
    setApps((known) => known.map((one) => (one === app ? marked : one)));
    EventBusUtil.fire('workbenchAddData', marked);
  }
  return (
    <Page
      title={S.apply}
      actions={
        <BarWordButton
          text={`确定(${chosen.length})`}
          onTap={() => close({ sortSelectList: chosen, allmodelList: apps })}
        />
      }
    >
      <View style={s.search}>
        <SearchTF
          hintText="搜索应用"
          value={text}
          onChanged={type}
          onSubmitted={() => setWord(text)}
          onClear={() => type('')}
        />
      </View>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={useListEnd()}>
        {shown.length === 0 ? <EmptyWidget /> : null}
        {shown.map((app) => (
          <AppRow key={app.name} app={app} onPress={() => toggle(app)} />
        ))}
      </ScrollView>
    </Page>
  );
}

/** A copy of the application with its tick set or removed. */
const toggled = (app: AppModel) =>
  new AppModel({
    ...app,
    ...(app.isSelect === 1 ? { isSelect: 0, sortTimestamp: 0 } : { isSelect: 1, sortTimestamp: Date.now() }),
  });

function AppRow({ app, onPress }: { app: AppModel; onPress: () => void }) {
  const s = useStyles();
  return (
    <TickRow label={app.name ?? ''} value={app.isSelect === 1} onToggle={onPress}>
      <View style={s.app}>
        <WorkAppAvatar app={app} size={40} />
        <View style={s.texts}>
          <Text style={s.name}>{app.name}</Text>
          <Text style={s.note}>{app.description}</Text>
        </View>
      </View>
    </TickRow>
  );
}

const useStyles = makeStyles(({ px, colors, text }) => ({
  search: { flexDirection: 'row', paddingHorizontal: px(18), paddingBottom: px(8) },
  app: { flexDirection: 'row', alignItems: 'center', gap: px(14), paddingLeft: px(14) },
  texts: {
    flex: 1,
    minHeight: px(64),
    justifyContent: 'center',
    gap: px(4),
    paddingVertical: px(10),
    paddingRight: px(18),
    borderBottomWidth: 0.5,
    borderColor: colors.divider,
  },
  name: { ...text.bodyText1, color: colors.itemTitleColor },
  note: { ...text.caption4, color: colors.itemSubTitleColor },
}));
