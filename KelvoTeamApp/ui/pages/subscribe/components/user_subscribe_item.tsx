import { View } from 'react-native';
import { IN_BARS } from '~/core/src/theme/look';
import { makeStyles } from '~/core/src/theme/make_styles';
import { NetIconAvatarWidget } from '~/core/src/ui/pictures/avatars';
import { Tap } from '~/core/src/ui/taps/tap';
import { Text } from '~/core/src/ui/text';
import { KelvoDateUtil } from '~/core/src/util/date_util';
import { useMinute } from '~/KelvoTeamApp/util/use_minute';
import { openChannel } from './open_channel';
import type { Channel } from './use_channels';

const forMartMsgNum = (count: number): string => (count > 99 ? '99+' : String(count));

/** A channel with its latest notice and the number of unread ones. */
export function UserSubscribeItem({ channel }: { channel: Channel }) {
  const s = useStyles();
  const { msgType, name, avatar, time, unreadCount, text } = channel;
  const ago = KelvoDateUtil.getSubscribeTimeAgo(time, useMinute());
  const unread = unreadCount > 0 ? `${unreadCount}条未读` : '';
  return (
    <Tap
      isArea
      label={[name, unread, text, ago].filter(Boolean).join('，')}
      style={s.row}
      onPress={() => openChannel(msgType, avatar)}
    >
      <View>
        <NetIconAvatarWidget url={avatar} size={46} />
        {unread ? <Badge count={unreadCount} /> : null}
      </View>
      <View style={s.facts}>
        <View style={s.head}>
          <Text style={s.name} numberOfLines={1}>
            {name}
          </Text>
          <Text style={s.time}>{ago}</Text>
        </View>
        <Text style={s.text} numberOfLines={1}>
          {text}
        </Text>
      </View>
    </Tap>
  );
}

/** The number of unread notices, over the corner of the picture. */
function Badge({ count }: { count: number }) {
  const s = useBadgeStyles();
  return (
    <View style={s.badge}>
      <Text style={s.count}>{forMartMsgNum(count)}</Text>
    </View>
  );
}

const useStyles = makeStyles(({ px, colors, text }) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: px(12), paddingLeft: px(16) },
  facts: {
    flex: 1,
    minHeight: px(76),
    justifyContent: 'center',
    gap: px(5),
    paddingVertical: px(12),
    paddingRight: px(16),
    borderBottomWidth: 0.5,
    borderColor: colors.itemBorderLineColor,
  },
  head: { flexDirection: 'row', alignItems: 'center', gap: px(12) },
  name: { ...text.headline2, flex: 1 },
  time: { ...text.caption4, color: colors.itemSubTitleColor },
  text: { ...text.bodyText3, color: colors.itemSubTitleColor },
}));

const useBadgeStyles = makeStyles(
  ({ px, text, colors }) => ({
    badge: {
      position: 'absolute',
      top: -px(3),
      right: -px(7),
      minWidth: px(18),
      paddingHorizontal: px(5),
      paddingVertical: px(1),
      borderRadius: px(12),
      alignItems: 'center',
      backgroundColor: colors.badge,
    },
    count: { ...text.caption5, color: colors.onFilled },
  }),
  IN_BARS,
);
