import { parseObject, writeJson } from '~/core/src/models/json';
import { AppModel } from '~/core/src/models/workbench/app_list_model';
import { S } from '~/core/src/texts/l10n';
import { preferences } from '~/device/storage/preferences';

function tile(name: string, description: string, picture: string, iconData: number, iconBgColor: number, more = {}) {
  const imagePath = `assets/images/workbench/${picture}.png`;
  const usual = { isSelect: 0, showBadgeNumber: false, badgeNumber: 0, isVisible: true };
  return new AppModel({ name, description, imagePath, iconData, iconBgColor, ...usual, ...more });
}
const common = (sortTimestamp: number) => ({ isSelect: 1, sortTimestamp });

/** The tiles that every workbench begins with. */
export const appModelList = (): AppModel[] => [
  tile(S.sendManuscript, S.sendManuscriptMsg, 'send_manuscript', 0xf15c, 0xff3375fe, common(0)),
  tile(S.sendAtlas, S.sendAtlasMsg, 'send_atlas', 0xf302, 0xffdd4d4b),
  tile(S.sendVideo, S.sendVideoMsg, 'send_video', 0xf030, 0xff3f94eb, common(1)),
  tile(S.sendSmallVideo, S.sendSmallVideoMsg, 'send_small_video', 0xf03d, 0xfffd9440),
  tile(S.sendH5, S.sendH5Msg, 'send_h5', 0xf03d, 0xfffd9440),
  tile(S.sendLive, S.sendLiveMsg, 'send_live', 0xf03d, 0xfffd9440),
  tile('澈芯云审批', S.approvalMsg, 'workbench_approval', 0xf5bf, 0xfffd9440, common(2)),
  tile(S.commentsManage, S.commentsManageMsg, 'comment_manage', 0xf086, 0xfffdad00),
  tile(S.myContent, S.myContentMsg, 'my_content', 0xf466, 0xff15bd84),
  tile(S.inventoryDatabase, S.inventoryDatabaseMsg, 'data_assets', 0xf233, 0xff3f94eb),
  tile(S.addressBook, S.addressBookMsg, 'address_book', 0xf2b9, 0xff3f94eb),
  tile('数据统计', '统计个人、频道相关数据', 'data_statistics', 0xf2b9, 0xfffd9440),
  tile('墨汀号审批', '墨汀号相关内容审批工具', 'official_account_approval', 0xf2b9, 0xfffd9440, {
    showBadgeNumber: true,
    isVisible: false,
  }),
];

/** Gives the workbench its tiles. The user's own arrangement of them lasts until an update of the app changes one. */
export function initWorkAppData(): void {
  const builtIn = appModelList().map(writeJson);
  const known = preferences.read<string[]>('WORK_APP_INIT_DATA');
  if (writeJson(known) === writeJson(builtIn)) return;
  preferences.write('WORK_APP_INIT_DATA', builtIn);
  preferences.write('WORK_APP_DATA', builtIn);
}

/** The tiles in the user's own arrangement. One that can't be read is left out; when none can, the first ones return. */
export function readWorkApps(): AppModel[] {
  const stored = preferences.read<string[]>('WORK_APP_DATA') ?? [];
  const apps = stored.flatMap((text) => {
    try {
      return [AppModel.fromJson(parseObject(text))];
    } catch {
      return [];
    }
  });
  return apps.length > 0 ? apps : appModelList();
}

export const saveWorkApps = (apps: AppModel[]): void => preferences.write('WORK_APP_DATA', apps.map(writeJson));

/** The tiles that the user has chosen, in the order in which that happened. */
export const chosenApps = (apps: AppModel[]): AppModel[] =>
  apps.filter(({ isSelect }) => isSelect === 1).sort((a, b) => (a.sortTimestamp ?? 0) - (b.sortTimestamp ?? 0));
