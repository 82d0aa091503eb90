import { screen, userEvent, waitFor } from '@testing-library/react-native';
import { Global } from '~/core/src/configuration/global';
import { EdmFile } from '~/core/src/models/content/enterprise/edm_filelist_model';
import { Account } from '~/core/src/models/user/account';
import { OverlayHost } from '~/core/src/ui/pages/overlay_host';
import { MyContentDataProvider } from '~/KelvoTeamApp/provider/content_repo/my_content_data_provider';
import { isPublished } from '~/local_platform/newsroom/publications';
import type { Platform } from '~/local_platform/server';
import { livePlatform } from '~/tests/live_platform';
import { showPages } from '~/tests/show_pages';
import EdmReleaseLibList from './edm_release_lib_list';

let platform: Platform;
beforeAll(async () => {
  platform = await livePlatform();
});
afterAll(() => platform.close());

const call = 'POST publish/add/media/category';
let way = '';
const Picker = () => (
  <>
    <EdmReleaseLibList type={way} />
    <OverlayHost />
  </>
);

test.each([
  ['copy', { is_relate: false }, '复刻成功'],
  ['relation', { is_relate: true }, '关联成功'],
  ['move', { is_relate: false, is_remove: true }, '移动成功'],
])('"%s" puts the current document into one category', async (type, sent, done) => {
  platform.reset();
  Global.account = Account.fromJson(platform.signIn('editor'));
  const { id, category } = platform.newsroom.publications.find(
    (one) => isPublished(one) && one.category?.alias === '时政',
  ) ?? { id: 0 };
  MyContentDataProvider.addEdmFileList([new EdmFile({ id, categoryId: category?.id })], 0);
  way = type;
  await showPages({ '/': Picker });

  const press = async (text: string) => userEvent.press(await screen.findByText(text));
  await press('青澜日报');
  await screen.findByText('要闻');
  await userEvent.press(screen.getByRole('checkbox', { name: '城市' }));
  await userEvent.press(screen.getByRole('checkbox', { name: '要闻' }));
  platform.next(call, { code: 5 });
  await press('提交');
  await screen.findByText('失败');
  await press('提交');
  await screen.findByText(done);
  const target = platform.newsroom.places.find(({ alias }) => alias === '要闻')?.id;
  const change = { ids: [target], id: [id], category_id: category?.id, ...sent };
  await waitFor(() => expect(platform.sent(call).map(({ body }) => body)).toEqual([change, change]));
  expect(platform.faults).toEqual([]);
});
