import type { ReactNode } from 'react';
import { View } from 'react-native';
import { parseObject } from '~/core/src/models/json';
import type { DailyPortraitModel, Media } from '~/core/src/models/subscribe/daily_portrait';
import { S } from '~/core/src/texts/l10n';
import { makeStyles } from '~/core/src/theme/make_styles';
import { DividerWidget } from '~/core/src/ui/divider_widget';
import { NoticeRow } from '~/core/src/ui/lists/notice_row';
import { CustomNetworkImage } from '~/core/src/ui/pictures/custom_network_image';
import { Tap } from '~/core/src/ui/taps/tap';
import { Text } from '~/core/src/ui/text';
import { KelvoDateUtil } from '~/core/src/util/date_util';
import { Application } from '~/KelvoTeamApp/routers/application';
import { UserPortraitChart } from './components/user_portrait_chart';

/** A day: a chart of what was read, a cloud of keywords, and related articles. */
export function SubscriptionPortrayalItem({ day, avatar }: { day: DailyPortraitModel; avatar: string }) {
  const { date, group, cloudTags, medias } = day;
  return (
    <NoticeRow time={KelvoDateUtil.getSubscribeTimeAgo(Math.floor(date.getTime() / 1000))} avatar={avatar}>
      <Section title={S.userPortrait}>
        <UserPortraitChart entries={group.data} />
      </Section>
      <DividerWidget />
      <Section title={S.everydayICloudTabs}>
        {cloudTags ? <CustomNetworkImage url={cloudTags} height={140} /> : null}
      </Section>
      <DividerWidget />
      <Section title={S.correlationRead}>
        {medias.map((media) => (
          <RelatedDoc key={`${media.id} ${media.hashId}`} media={media} />
        ))}
      </Section>
    </NoticeRow>
  );
}

function Section({ title, children }: { title: string; children: ReactNode }) {
  const s = useStyles();
  return (
    <View style={s.section}>
      <Text style={s.title}>{title}</Text>
      {children}
    </View>
  );
}

function coverOf({ style }: Media): string | null {
  const pictures = parseObject(style)?.['data'];
  const url = Array.isArray(pictures) ? Object(pictures[0]).url : null;
  return typeof url === 'string' ? url : null;
}

function RelatedDoc({ media }: { media: Media }) {
  const s = useStyles();
  const params = { hashId: media.hashId ?? '', title: media.alias ?? '', format: 'html' };
  return (
    <Tap isArea style={s.doc} onPress={() => Application.push('/doc-content-preview', { params })}>
      <Text style={s.alias} numberOfLines={2}>
        {media.alias}
      </Text>
      <CustomNetworkImage
        url={coverOf(media)}
        width={72}
        height={50}
        radius={4}
        placeholder="approval/placehold_detail.png"
      />
    </Tap>
  );
}

const useStyles = makeStyles(({ px, text }) => ({
  section: { paddingVertical: px(8), gap: px(6) },
  title: { ...text.bodyText1, fontWeight: '700' },
  doc: { flexDirection: 'row', alignItems: 'center', gap: px(10), paddingVertical: px(6) },
  alias: { ...text.bodyText3, flex: 1 },
}));
