import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { AppModel } from '~/core/src/models/workbench/app_list_model';
import { useClose } from '~/core/src/router/router';
import { makeStyles } from '~/core/src/theme/make_styles';
import { WorkAppAvatar } from '~/core/src/ui/avatars';
import { EmptyWidget } from '~/core/src/ui/empty_widget';
import { FaIconWidget } from '~/core/src/ui/icon';
import { Input } from '~/core/src/ui/input';
import { Page } from '~/core/src/ui/page';
import { Tap } from '~/core/src/ui/tap';
import { Text } from '~/core/src/ui/text';
import type { PageProps } from '~/KelvoTeamApp/routers/application';
import { EventBusUtil } from '~/KelvoTeamApp/util/event_bus_util';
import { chosenApps } from '~/KelvoTeamApp/util/work_app_util';

/** The choice of the applications that stand first on the workbench, in the order in which they are marked. */
export default function WorkBenchAddPage({ apps: given = [] }: PageProps<'/workbench-add'>) {
  const s = useStyles();
  const close = useClose();
  const [apps, setApps] = useState(given);
  const [text, setText] = useState('');
  const [word, setWord] = useState('');
  const chosen = chosenApps(apps);
  const shown = apps.filter(({ name, isVisible }) => isVisible !== false && name?.includes(word));

  function toggle(app: AppModel) {
    const marked = turned(app);
    setApps(apps.map((one) => (one === app ? marked : one)));
    EventBusUtil.fire('workbenchAddData', marked);
  }
  return (
    <Page
      title="应用"
      actions={
        <Tap style={s.confirm} onPress={() => close({ sortSelectList: chosen, allmodelList: apps })}>
          <Text style={s.confirmText}>{`确定(${chosen.length})`}</Text>
        </Tap>
      }
    >
      <View style={s.field}>
        <FaIconWidget icon="search" size={14} color={s.note.color} />
        <Input
          enterKeyHint="search"
          placeholder="搜索应用"
          value={text}
          onChangeText={(changed) => {
            setText(changed);
            if (changed === '') setWord('');
          }}
          onSubmitEditing={() => setWord(text)}
          style={s.input}
        />
      </View>
      <ScrollView keyboardShouldPersistTaps="handled">
        {shown.length === 0 ? <EmptyWidget /> : null}
        {shown.map((app) => (
          <AppRow key={app.name} app={app} onPress={() => toggle(app)} />
        ))}
      </ScrollView>
    </Page>
  );
}

/** The tile with its mark set or taken away. */
const turned = (app: AppModel) =>
  new AppModel({
    ...app,
    ...(app.isSelect === 1 ? { isSelect: 0, sortTimestamp: 0 } : { isSelect: 1, sortTimestamp: Date.now() }),
  });

function AppRow({ app, onPress }: { app: AppModel; onPress: () => void }) {
  const s = useStyles();
  const isChosen = app.isSelect === 1;
  return (
    <Tap role="checkbox" aria-checked={isChosen} label={app.name ?? ''} style={s.row} onPress={onPress}>
      {isChosen ? (
        <FaIconWidget icon="circleCheck" size={20} color={s.confirmText.color} />
      ) : (
        <FaIconWidget icon="circle" size={20} color={s.note.color} />
      )}
      <WorkAppAvatar app={app} size={40} />
      <View style={s.texts}>
        <Text style={s.name}>{app.name}</Text>
        <Text style={s.note}>{app.description}</Text>
      </View>
    </Tap>
  );
}

const useStyles = makeStyles(({ px, colors, text, isDarkMode }) => ({
  confirm: { minHeight: 44, justifyContent: 'center', paddingHorizontal: px(18) },
  confirmText: { ...text.bodyText1, color: colors.secondaryVariant },
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: px(8),
    marginHorizontal: px(18),
    marginBottom: px(8),
    paddingHorizontal: px(14),
    borderRadius: 22,
    backgroundColor: isDarkMode ? colors.surface : '#F8F8F8',
  },
  input: { flex: 1, minHeight: 44 },
  row: { flexDirection: 'row', alignItems: 'center', gap: px(14), paddingLeft: px(18) },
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
