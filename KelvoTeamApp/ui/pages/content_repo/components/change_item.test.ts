import { Global } from '~/core/src/configuration/global';
import { Data, Folder } from '~/core/src/models/content/my_file_list_model';
import { Account } from '~/core/src/models/user/account';
import { useOverlay } from '~/core/src/router/overlay';
import { SentryUtil } from '~/core/src/util/sentry_util';
import { EventBusUtil } from '~/KelvoTeamApp/util/event_bus_util';
import type { Platform } from '~/local_platform/server';
import { livePlatform } from '~/tests/live_platform';
import { favouriteAction } from './change_item';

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
const said = () => {
  const { toast, snackBar } = useOverlay.getState();
  return (toast ?? snackBar)?.text;
};

test.each([
  ['a file', file(0), 'add', { media_ids: [5], dir_ids: [] }, 1, '收藏成功'],
  ['a favourite', file(1), 'delete', { media_ids: [5], dir_ids: [] }, 0, '取消收藏成功'],
  ['a file without a star', file(null), 'delete', { media_ids: [5], dir_ids: [] }, 0, '取消收藏成功'],
  ['a folder', new Folder({ id: 5, parentId: 2, star: 0 }), 'add', { media_ids: [], dir_ids: [5] }, 1, '收藏成功'],
])('the star of %s', async (_, item, call, body, star, text) => {
  platform.always('POST collector/*', { data: null });
  await favouriteAction(item).run();
  expect(platform.sent('POST *')).toMatchObject([{ path: `collector/${call}`, body }]);
  expect(item.star).toBe(star);
  expect(said()).toBe(text);
  expect(reload).toHaveBeenCalledTimes(1);
});

test.each([
  ['refused', { code: 40003 } as const, '操作失败'],
  ['unanswered', { drop: true } as const, '没有收到回应，可能已经成功'],
])('a star that is %s stays as it was; the user and the error reports are told', async (_, answer, text) => {
  platform.always('POST collector/*', answer);
  const report = jest.spyOn(SentryUtil, 'setInterface').mockReturnValue();
  const item = file(0);
  await favouriteAction(item).run();
  expect(item.star).toBe(0);
  expect(said()).toBe(text);
  expect(report.mock.calls.map(([, message]) => message)).toEqual(['内容库-收藏文件接口-报错']);
});
