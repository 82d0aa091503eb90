import { Image, View } from 'react-native';
import { type SafetyHelperModel, UpdataLog } from '~/core/src/models/subscribe/safety_helper_model';
import { SubscribeService } from '~/core/src/services/ui/subscribe_service';
import { S } from '~/core/src/texts/l10n';
import { makeStyles } from '~/core/src/theme/make_styles';
import { Line } from '~/core/src/ui/approval/approval_card';
import { DividerWidget } from '~/core/src/ui/divider_widget';
import { NoticeRow } from '~/core/src/ui/lists/notice_row';
import { UpwardList } from '~/core/src/ui/lists/upward_list';
import { usePagedList } from '~/core/src/ui/lists/use_paged_list';
import { Page } from '~/core/src/ui/pages/page';
import { img } from '~/core/src/ui/pictures/images';
import { Text } from '~/core/src/ui/text';
import { KelvoDateUtil } from '~/core/src/util/date_util';
import type { PageProps } from '~/KelvoTeamApp/routers/application';
import { useReadMark } from '../components/use_read_mark';
import { cardOf } from './safety_card';

const logsOf = ({ loginLogs, updataLogs }: SafetyHelperModel) => [
  ...loginLogs.map((log) => new UpdataLog(log)),
  ...updataLogs,
];
const newestFirst = (logs: UpdataLog[]) => {
  const timeOf = ({ createdAt }: UpdataLog) => createdAt ?? '';
  return [...logs].sort((a, b) => Number(timeOf(a) < timeOf(b)) - Number(timeOf(a) > timeOf(b)));
};

/** 安全助手: notices about sign-ins, new passwords and changes of the user's profile. */
export default function SubscriptionSafe({ avatar }: PageProps<'/subscribe-subscribeSafe'>) {
  const list = usePagedList({
    load: SubscribeService.noticeSecurity,
    query: {},
    rows: logsOf,
    keyOf: ({ type, createdAt, ip, device }) => [type, createdAt, ip, device].join(),
  });
  const shown = useReadMark('security', { ...list, rows: newestFirst(list.rows) });
  return (
    <Page title={S.safeHelper}>
      <UpwardList list={shown} moreFrom={2}>
        {(log) => <SubscriptionSafeItem log={log} avatar={avatar} />}
      </UpwardList>
    </Page>
  );
}

function SubscriptionSafeItem({ log, avatar }: { log: UpdataLog; avatar: string }) {
  const s = useStyles();
  const { title, headline, note, picture, facts } = cardOf(log);
  return (
    <NoticeRow time={log.createdAt ? KelvoDateUtil.getCommonTimeAgo(log.createdAt) : ''} avatar={avatar}>
      <View style={s.card}>
        <Text style={s.title}>{title}</Text>
        <DividerWidget />
        <Text style={s.headline}>{headline}</Text>
        {note ? <Text style={s.headline}>{note}</Text> : null}
        <Image source={img(picture)} resizeMode="cover" style={s.picture} />
        {facts.map(([label, value]) => (
          <Line key={label} label={label} value={value} />
        ))}
      </View>
    </NoticeRow>
  );
}

const useStyles = makeStyles(({ px, text }) => ({
  card: { gap: px(6) },
  title: { ...text.bodyText1, fontWeight: '700' },
  headline: text.bodyText3,
  picture: { width: '100%', height: px(110), borderRadius: px(4) },
}));
