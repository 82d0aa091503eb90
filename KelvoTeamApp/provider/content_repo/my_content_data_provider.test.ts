import { Global } from '~/core/src/configuration/global';
import { Data, Folder } from '~/core/src/models/content/my_file_list_model';
import { Account } from '~/core/src/models/user/account';
import { KvyToast } from '~/core/src/router/overlay';
import { UserService } from '~/core/src/services/ui/user_service';
import { S } from '~/core/src/texts/l10n';
import { SentryUtil } from '~/core/src/util/sentry_util';
import { EventBusUtil } from '~/KelvoTeamApp/util/event_bus_util';
import type { Platform } from '~/local_platform/server';
import { livePlatform } from '~/tests/live_platform';
import { MyContentDataProvider, useMyContentDataProvider } from './my_content_data_provider';
import { useMyContentListShowMode } from './my_content_list_show_mode';
import { useSelectedRepoInfoProvider } from './selected_repo_info_provider';

const toast = jest.spyOn(KvyToast, 'buildToast').mockReturnValue();
const reload = jest.fn();
EventBusUtil.listen(['refreshDeleteList', 'itemLeaves'], reload);

let platform: Platform;
beforeAll(async () => {
  platform = await livePlatform();
});
afterAll(() => platform.close());
beforeEach(() => {
  platform.reset();
  jest.clearAllMocks();
  Global.account = Account.fromJson(platform.signIn('editor'));
});

const file = (star: number | null) => new Data({ id: 5, directoryId: 2, star });
const folder = (star: number | null) => new Folder({ id: 5, parentId: 2, star });

test.each([
  ['a file', file(0), 'add', { media_ids: [5], dir_ids: [] }, 1, '收藏成功'],
  ['a favourite', file(1), 'delete', { media_ids: [5], dir_ids: [] }, 0, '取消收藏成功'],
  ['a file that does not say', file(null), 'delete', { media_ids: [5], dir_ids: [] }, 0, '取消收藏成功'],
  ['a folder', folder(0), 'add', { media_ids: [], dir_ids: [5] }, 1, '收藏成功'],
])('the star of %s', async (_, item, call, body, star, said) => {
  platform.always('POST collector/*', { data: null });
  const { requestCollect, requestCollectFolder, addDatas, addFolder } = MyContentDataProvider;
  const shown = jest.fn();
  const end = useMyContentDataProvider.subscribe(({ currentData }) => shown(currentData?.star));
  if (item instanceof Data) addDatas([new Data(), item], 1);
  else addFolder(item);
  await (item instanceof Data ? requestCollect() : requestCollectFolder());
  end();
  expect(platform.sent('POST *')).toMatchObject([{ path: `collector/${call}`, body }]);
  expect(item.star).toBe(star);
  if (item instanceof Data) expect(shown).toHaveBeenLastCalledWith(star);
  expect(toast.mock.calls).toEqual([[said]]);
  expect(reload).toHaveBeenCalledTimes(1);
});

test.each([
  ['refused', { code: 40003 } as const],
  ['unanswered', { drop: true } as const],
])(
  'a star that is %s stays as it was, the user and the reports hear of it, and the lists look again',
  async (_, answer) => {
    platform.always('POST collector/*', answer);
    const report = jest.spyOn(SentryUtil, 'setInterface').mockReturnValue();
    const item = file(0);
    MyContentDataProvider.addDatas([item], 0);
    await MyContentDataProvider.requestCollect();
    expect(item.star).toBe(0);
    expect(toast.mock.calls).toEqual([[S.operateFailed]]);
    expect(report.mock.calls.map(([, message]) => message)).toEqual(['内容库-收藏文件接口-报错']);
    expect(reload).toHaveBeenCalledTimes(1);
  },
);

test('the next user finds neither the library nor the item of the last one, but the same look of lists', () => {
  MyContentDataProvider.addDatas([file(0)], 0);
  MyContentDataProvider.addFolder(folder(0));
  useSelectedRepoInfoProvider.getState().setSelectedRepoId(7);
  useMyContentListShowMode.getState().changeModeStatus();
  UserService.logout();
  expect(useMyContentDataProvider.getState()).toEqual(useMyContentDataProvider.getInitialState());
  expect(useSelectedRepoInfoProvider.getState().selectedRepoId).toBeNull();
  expect(useMyContentListShowMode.getState().modeStatus).toBe(true);
});
