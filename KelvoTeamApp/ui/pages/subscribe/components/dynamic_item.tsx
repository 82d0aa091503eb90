import { View } from 'react-native';
import type { DailyElement } from '~/core/src/models/subscribe/subscription_everydynamic_model';
import { S } from '~/core/src/texts/l10n';
import { makeStyles } from '~/core/src/theme/make_styles';
import { UserAvatarWidget } from '~/core/src/ui/pictures/avatars';
import { CustomNetworkImage } from '~/core/src/ui/pictures/custom_network_image';
import { Tap } from '~/core/src/ui/taps/tap';
import { Text } from '~/core/src/ui/text';
import { formatTime } from '~/core/src/util/date_util';
import { Application } from '~/KelvoTeamApp/routers/application';

/** A piece of news, which a tap opens, or an activity of a colleague. */
export function DynamicItem({ item }: { item: DailyElement }) {
  const s = useStyles();
  const { type, style, hashId, title } = item;
  if (type !== S.news)
    return (
      <View style={s.card}>
        <Title item={item} />
        {type === S.activityDynamic && item.act ? (
          <Text style={s.act} numberOfLines={3}>
            {item.act}
          </Text>
        ) : null}
        <Source item={item} />
      </View>
    );

  const params = { hashId: hashId ?? '', title: title ?? '', format: 'html' };
  const open = () => Application.push('/doc-content-preview', { params });
  const isLarge = style?.alias === S.bigImg || style?.alias === S.threeImg;
  return (
    <Tap isArea style={s.card} onPress={open}>
      {isLarge ? (
        <>
          <Title item={item} />
          <LargePictures item={item} />
        </>
      ) : (
        <View style={s.head}>
          <Title item={item} />
          {style?.alias === S.noImg ? null : (
            <CustomNetworkImage
              url={style?.data?.[0]?.url}
              width={84}
              height={60}
              radius={4}
              placeholder="approval/placehold_detail.png"
            />
          )}
        </View>
      )}
      <Source item={item} />
    </Tap>
  );
}

/** The title, after a label with the kind of item. */
function Title({ item: { type, title } }: { item: DailyElement }) {
  const s = useStyles();
  const look = type === S.news ? s.news : type === S.activityDynamic ? s.activity : undefined;
  return (
    <Text style={s.title} numberOfLines={2}>
      {type ? <Text style={[s.kind, look]}>{` ${type} `}</Text> : null}
      {` ${title ?? ''}`}
    </Text>
  );
}

/** One picture across the card, or three side by side. */
function LargePictures({ item: { style } }: { item: DailyElement }) {
  const s = useStyles();
  const urls = style?.data?.map(({ url }) => url) ?? [];
  if (style?.alias === S.bigImg)
    return (
      <CustomNetworkImage url={urls[0]} height={150} radius={4} placeholder="subscription/placeHoldImage_big.png" />
    );
  return (
    <View style={s.three}>
      {[0, 1, 2].map((at) => (
        <View key={at} style={s.third}>
          <CustomNetworkImage
            url={urls.length === 3 ? urls[at] : null}
            height={70}
            radius={4}
            placeholder="approval/placehold_detail.png"
          />
        </View>
      ))}
    </View>
  );
}

function Source({ item: { type, alias, avatar, time } }: { item: DailyElement }) {
  const s = useStyles();
  return (
    <View style={s.source}>
      <UserAvatarWidget url={avatar} size={18} />
      <Text style={s.alias} numberOfLines={1}>
        {alias}
      </Text>
      <Text style={s.time}>{time === null ? '' : formatTime(new Date(time * 1000), 'hh:mm')}</Text>
      {type === S.news ? <Text style={s.detail}>{S.checkDetail}</Text> : null}
    </View>
  );
}

const useStyles = makeStyles(({ px, colors, text }) => ({
  card: {
    gap: px(8),
    padding: px(10),
    borderWidth: 1,
    borderColor: colors.itemBorderLineColor,
    borderRadius: px(8),
    backgroundColor: colors.surface,
  },
  head: { flexDirection: 'row', gap: px(10) },
  title: { ...text.bodyText1, flex: 1, lineHeight: px(22) },
  kind: text.caption5,
  news: colors.tones.bad,
  activity: colors.tones.warning,
  act: { ...text.bodyText3, color: colors.itemSubTitleColor },
  three: { flexDirection: 'row', gap: px(6) },
  third: { flex: 1 },
  source: { flexDirection: 'row', alignItems: 'center', gap: px(6) },
  alias: { ...text.caption5, flexShrink: 1, color: colors.itemSubTitleColor },
  time: { ...text.caption5, flexGrow: 1, color: colors.itemSubTitleColor },
  detail: { ...text.caption4, color: colors.secondaryVariant },
}));
