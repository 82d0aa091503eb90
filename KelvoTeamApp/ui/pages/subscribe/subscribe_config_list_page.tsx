import { View } from 'react-native';
import { ConfigSubscribe } from '~/core/src/models/subscribe/subscribe_config_list_model';
import type { Call } from '~/core/src/networking/base_api';
import { SubscribeService } from '~/core/src/services/ui/subscribe_service';
import { WorkBenchService } from '~/core/src/services/ui/workbench_service';
import { S } from '~/core/src/texts/l10n';
import { makeStyles } from '~/core/src/theme/make_styles';
import { PagedList } from '~/core/src/ui/lists/paged_list';
import { atOnce } from '~/core/src/ui/lists/read_pages';
import { usePagedList } from '~/core/src/ui/lists/use_paged_list';
import { BannerCarousel } from './components/banner_carousel';
import { ConfigSubscribeItem } from './components/config_subscribe_item';
import { FloatingBack } from './components/floating_back';

/** Types of channels that the app doesn't show. */
const unused = ['chat', 'activity', 'supervision', 'collaboration', 'email'];
const isBanner = ({ title }: ConfigSubscribe) => title === 'banner';

/** A channel that is missing in the platform's list. */
const officialAccounts = new ConfigSubscribe({
  id: 0,
  parentId: 0,
  platformId: 0,
  title: S.mpApproval,
  desc: '移动审批，高效处理',
  image: 'assets/images/workbench/official_account_approval.png',
  createdAt: '',
  updatedAt: '',
  msgType: 'official_account_approval',
});

/** Adds 墨汀号审批, unless code 20022 excludes it. The list is shown only after this check, so that no row moves later. */
const loadChannels: Call<ConfigSubscribe[]> = async (params, options) => {
  const reply = await SubscribeService.subscribeConfigList(params, options);
  if (!reply.data?.length) return reply;
  const channels = reply.data.filter(({ msgType }) => !unused.includes(msgType ?? ''));
  const { code } = await WorkBenchService.checkRepositoryInfo({ type: 'mp' });
  return { ...reply, data: code === 20022 ? channels : [...channels, officialAccounts] };
};

/** All channels that the user can follow. */
export default function SubscribeConfigListPage() {
  const s = useStyles();
  const list = usePagedList({
    load: loadChannels,
    query: {},
    next: atOnce,
    rows: (channels) => channels.filter((one) => !isBanner(one)),
    keyOf: ({ id }) => String(id),
  });
  const banners = list.pages.flat().filter(isBanner);
  return (
    <View style={s.page}>
      <FloatingBack />
      <PagedList list={list} header={<BannerCarousel images={banners.map(({ image }) => image)} />} endText="">
        {(channel) => <ConfigSubscribeItem channel={channel} />}
      </PagedList>
    </View>
  );
}

const useStyles = makeStyles(({ colors }) => ({ page: { flex: 1, backgroundColor: colors.page } }));
