import { Image, View } from 'react-native';
import type { WorkHelperModel } from '~/core/src/models/subscribe/subscription_work_helper_model';
import { SubscribeService } from '~/core/src/services/ui/subscribe_service';
import { S } from '~/core/src/texts/l10n';
import { makeStyles } from '~/core/src/theme/make_styles';
import { CardFace } from '~/core/src/ui/approval/approval_card';
import { DividerWidget } from '~/core/src/ui/divider_widget';
import { NoticeRow } from '~/core/src/ui/lists/notice_row';
import { UpwardList } from '~/core/src/ui/lists/upward_list';
import { usePagedList } from '~/core/src/ui/lists/use_paged_list';
import { Page } from '~/core/src/ui/pages/page';
import { CustomNetworkImage } from '~/core/src/ui/pictures/custom_network_image';
import { img } from '~/core/src/ui/pictures/images';
import { Text } from '~/core/src/ui/text';
import { KelvoDateUtil } from '~/core/src/util/date_util';
import { Application, type PageProps } from '~/KelvoTeamApp/routers/application';
import { useMinute } from '~/KelvoTeamApp/util/use_minute';
import { useReadMark } from './components/use_read_mark';

/** 工作小助手: the approvals that the user has printed. */
export default function SubscriptionWorkHelper({ avatar }: PageProps<'/subscribe-workHelper'>) {
  const list = usePagedList({
    load: SubscribeService.subscriptionWorkHelper,
    query: {},
    rows: ({ data }) => data,
    keyOf: ({ workflowId, createdAt }) => `${workflowId} ${createdAt}`,
  });
  const shown = useReadMark('work', list);
  return (
    <Page title={S.workHelper} isShowLine>
      <UpwardList list={shown}>{(form) => <FormNotice form={form} avatar={avatar} />}</UpwardList>
    </Page>
  );
}

function FormNotice({ form, avatar }: { form: WorkHelperModel; avatar: string }) {
  const s = useStyles();
  const { workflowId, approvalId, createdBy, source, createdAt } = form;
  const params = { workflowId: workflowId ?? '', workHelperName: approvalId ?? '' };
  return (
    <NoticeRow time={KelvoDateUtil.getSubscribeTimeAgo(createdAt, useMinute())} avatar={avatar}>
      <CardFace onPress={() => Application.push('/subscribe-workHelperWeb', { params })}>
        <View style={s.head}>
          <Image source={img('subscription/pdfIcon.png')} style={s.sign} />
          <View style={s.names}>
            <Text style={s.title}>{`${S.because}${createdBy ?? ''}${S.manuscriptApproval}`}</Text>
            {approvalId ? <Text style={s.file}>{`${approvalId}.PDF`}</Text> : null}
          </View>
        </View>
        <DividerWidget />
        <CustomNetworkImage
          url={source}
          fit="contain"
          height={150}
          placeholder="subscription/workHelper_placeholder.png"
        />
      </CardFace>
    </NoticeRow>
  );
}

const useStyles = makeStyles(({ px, colors, text }) => ({
  head: { flexDirection: 'row', alignItems: 'center', gap: px(10) },
  sign: { width: px(34), height: px(34) },
  names: { flex: 1, gap: px(3) },
  title: { ...text.bodyText2, fontWeight: '600' },
  file: { ...text.caption4, color: colors.itemSubTitleColor },
}));
