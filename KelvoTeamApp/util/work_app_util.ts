import { parseModel, writeJson } from '~/core/src/models/json';
import { AppModel } from '~/core/src/models/workbench/app_list_model';
import { S } from '~/core/src/texts/l10n';
import { preference } from '~/device/storage/preferences';
import { Application } from '~/KelvoTeamApp/routers/application';
import type { TabName } from '~/KelvoTeamApp/ui/pages/home/home_tabs';
import { EventBusUtil } from './event_bus_util';

/** The path of a manuscript template, or a function if the tile opens something else. */
type Opens =
  '/doc-news' | '/doc-gallery' | '/doc-video' | '/doc-svideo' | '/doc-h5-new' | '/doc-live' | (() => unknown);

function tile(name: string, text: string, picture: string, icon: number, color: number, opens: Opens, more = {}) {
  const look = { imagePath: `assets/images/workbench/${picture}.png`, iconData: icon, iconBgColor: color };
  const usual = { isSelect: 0, showBadgeNumber: false, badgeNumber: 0, isVisible: true };
  return { name, opens, app: () => new AppModel({ name, description: text, ...look, ...usual, ...more }) };
}
const common = (sortTimestamp: number) => ({ isSelect: 1, sortTimestamp });

/** Shows a tab of the home page. */
function showTab(tab: TabName): void {
  Application.popUntil('/');
  EventBusUtil.fire('homePageJump', tab);
}
function showLibraries(): void {
  showTab('contentRepository');
  EventBusUtil.fire('ContentRepoSelectEnterprise');
}
const openOfficialAccounts = () => Application.push('/workbench-official-account-approval');
const openComments = () => Application.push('/workbench-comment');
const openStatistics = () => Application.push('/statistics-dataStatisticsHomepage');

/** The built-in tiles. The stored ones are matched with them by name. */
const tiles = () => [
  tile(S.sendManuscript, S.sendManuscriptMsg, 'send_manuscript', 0xf15c, 0xff3375fe, '/doc-news', common(0)),
  tile(S.sendAtlas, S.sendAtlasMsg, 'send_atlas', 0xf302, 0xffdd4d4b, '/doc-gallery'),
  tile(S.sendVideo, S.sendVideoMsg, 'send_video', 0xf030, 0xff3f94eb, '/doc-video', common(1)),
  tile(S.sendSmallVideo, S.sendSmallVideoMsg, 'send_small_video', 0xf03d, 0xfffd9440, '/doc-svideo'),
  tile(S.sendH5, S.sendH5Msg, 'send_h5', 0xf03d, 0xfffd9440, '/doc-h5-new'),
  tile(S.sendLive, S.sendLiveMsg, 'send_live', 0xf03d, 0xfffd9440, '/doc-live'),
  tile('澈芯云审批', S.approvalMsg, 'workbench_approval', 0xf5bf, 0xfffd9440, () => showTab('approval'), common(2)),
  tile(S.commentsManage, S.commentsManageMsg, 'comment_manage', 0xf086, 0xfffdad00, openComments),
  tile(S.myContent, S.myContentMsg, 'my_content', 0xf466, 0xff15bd84, () => showTab('contentRepository')),
  tile(S.inventoryDatabase, S.inventoryDatabaseMsg, 'data_assets', 0xf233, 0xff3f94eb, showLibraries),
  tile(S.addressBook, S.addressBookMsg, 'address_book', 0xf2b9, 0xff3f94eb, () => showTab('addressBook')),
  tile('数据统计', '统计个人、频道相关数据', 'data_statistics', 0xf2b9, 0xfffd9440, openStatistics),
  tile(S.mpApproval, '墨汀号相关内容审批工具', 'official_account_approval', 0xf2b9, 0xfffd9440, openOfficialAccounts, {
    showBadgeNumber: true,
    isVisible: false,
  }),
];
export const appModelList = (): AppModel[] => tiles().map(({ app }) => app());

const opensOf = (app: AppModel) => tiles().find(({ name }) => name === app.name)?.opens;
export const isToWrite = (app: AppModel): boolean => typeof opensOf(app) === 'string';
export const isForOfficialAccounts = (app: AppModel): boolean => opensOf(app) === openOfficialAccounts;

/** Opens the page that a tile leads to. */
export function openApp(app: AppModel): unknown {
  const opens = opensOf(app);
  return typeof opens === 'string' ? Application.push(opens, { transition: 'right' }) : opens?.();
}

/** The built-in tiles and the user's arrangement, each tile as JSON. */
const storedBuiltIn = preference<string[]>('WORK_APP_INIT_DATA');
const arranged = preference<string[]>('WORK_APP_DATA');

/** Stores the built-in tiles. The user's own arrangement is kept until an update of the app changes a built-in tile. */
export function initWorkAppData(): void {
  const builtIn = appModelList().map(writeJson);
  const known = storedBuiltIn.read();
  if (writeJson(known) === writeJson(builtIn)) return;
  storedBuiltIn.write(builtIn);
  arranged.write(builtIn);
}

/** The tiles as the user has arranged them, without those that can't be parsed. The built-in tiles if none is left. */
export function readWorkApps(): AppModel[] {
  const stored = arranged.read() ?? [];
  const apps = stored.flatMap((text) => parseModel(AppModel, text) ?? []);
  return apps.length > 0 ? apps : appModelList();
}

export const saveWorkApps = (apps: AppModel[]): void => arranged.write(apps.map(writeJson));

/** The tiles that the user has chosen, the first choice first. */
export const chosenApps = (apps: AppModel[]): AppModel[] =>
  apps.filter(({ isSelect }) => isSelect === 1).sort((a, b) => (a.sortTimestamp ?? 0) - (b.sortTimestamp ?? 0));
