import { View } from 'react-native';
import { S } from '~/core/src/texts/l10n';
import { makeStyles } from '~/core/src/theme/make_styles';
import { PagedList } from '~/core/src/ui/lists/paged_list';
import { EmptyWidget } from '~/core/src/ui/loading/empty_widget';
import { BorderButton } from '~/core/src/ui/taps/buttons';
import { Text } from '~/core/src/ui/text';
import { clearNotices } from '~/device/system/clear_notices';
import { Application } from '~/KelvoTeamApp/routers/application';
import { useEvent } from '~/KelvoTeamApp/util/event_bus_util';
import { useChannels } from './components/use_channels';
import { useOfficialAccountNotices } from './components/use_read_mark';
import { UserSubscribeItem } from './components/user_subscribe_item';

/** The channels that the user follows, each with its latest notice and the number of unread ones. */
export default function SubscribeHome() {
  const list = useChannels();
  useOfficialAccountNotices();
  useEvent('subscribeHomeRefresh', list.renew);
  useEvent('clearCornerMark', () => clearNotices().catch(() => undefined));
  return (
    <PagedList list={list} empty={<NoSubscriptions />}>
      {(channel) => <UserSubscribeItem channel={channel} />}
    </PagedList>
  );
}

function NoSubscriptions() {
  const s = useStyles();
  const texts = (
    <View style={s.texts}>
      <Text style={s.title}>{S.noSubscriptionContent}</Text>
      <Text style={s.note}>{S.yourSubscriptionContent}</Text>
      <View style={s.way}>
        <BorderButton
          text={S.subscription}
          width={112}
          onPressed={() => Application.push('/subscribe-subscribeConfigListPage')}
        />
      </View>
    </View>
  );
  return <EmptyWidget image="subscription/empty_subscribe_data.png" text={texts} />;
}

const useStyles = makeStyles(({ px, colors, text }) => ({
  texts: { alignItems: 'center', gap: px(8), paddingHorizontal: px(24) },
  title: { ...text.bodyText1, textAlign: 'center' },
  note: { ...text.bodyText3, color: colors.itemSubTitleColor, textAlign: 'center' },
  way: { marginTop: px(12) },
}));
