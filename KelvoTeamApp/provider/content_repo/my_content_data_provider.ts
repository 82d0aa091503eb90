import { create } from 'zustand';
import type { EdmFile } from '~/core/src/models/content/enterprise/edm_filelist_model';
import type { EpmAreas } from '~/core/src/models/content/enterprise/epm_arealist_model';
import type { Data, Folder } from '~/core/src/models/content/my_file_list_model';
import { EasyLoadingInit, KvyToast } from '~/core/src/router/overlay';
import { idsOf, MyContentService } from '~/core/src/services/ui/my_content_service';
import { onSignOut } from '~/core/src/services/ui/user_service';
import { S } from '~/core/src/texts/l10n';
import { EventBusUtil } from '~/KelvoTeamApp/util/event_bus_util';

/**
 * What was tapped last in a list, for its menu, its details and the gallery, which pages through the whole list: an item
 * of the own repository, a published file, an entry of a publish list, and a folder.
 */
const atStart = {
  dataList: [] as Data[],
  dataIndex: 0,
  currentData: undefined as Data | undefined,
  edmFileList: [] as EdmFile[],
  edmFileIndex: 0,
  currentEdmFile: undefined as EdmFile | undefined,
  epmAreasList: [] as EpmAreas[],
  epmAreasIndex: 0,
  currentEpmAreas: undefined as EpmAreas | undefined,
  currentFolder: undefined as Folder | undefined,
};

export const useMyContentDataProvider = create(() => atStart);
const set = useMyContentDataProvider.setState;
onSignOut(() => set(atStart, true));

/** An item that does not say counts as a favourite. */
export const isFavourite = ({ star }: Data | Folder): boolean => star !== 0;

async function toggleFavourite(item: Data | Folder | undefined, noun: string): Promise<void> {
  if (!item) return;
  const isRemoval = isFavourite(item);
  const send = isRemoval ? MyContentService.collectorDelete : MyContentService.collectorAdd;
  const report = { report: `内容库-${isRemoval ? '取消' : ''}收藏${noun}接口-报错`, reportSilence: true };
  const isTaken = send(idsOf(item), report).then(({ ok }) => ok);
  if (isRemoval) EventBusUtil.fire('itemLeaves', { item, from: 'favourites', isTaken });
  if (await EasyLoadingInit.during(isTaken)) {
    MyContentDataProvider.change(item, { star: isRemoval ? 0 : 1 });
    KvyToast.buildToast(isRemoval ? '取消收藏成功' : '收藏成功');
  } else KvyToast.buildToast(S.operateFailed);
  // After a refusal, too: a colleague may have thrown the item away.
  if (!isRemoval) EventBusUtil.fire('refreshDeleteList');
}

export const MyContentDataProvider = {
  addDatas: (dataList: Data[], dataIndex: number) => set({ dataList, dataIndex, currentData: dataList[dataIndex] }),
  addEdmFileList: (edmFileList: EdmFile[], edmFileIndex: number) =>
    set({ edmFileList, edmFileIndex, currentEdmFile: edmFileList[edmFileIndex] }),
  addEpmAreasList: (epmAreasList: EpmAreas[], epmAreasIndex: number) =>
    set({ epmAreasList, epmAreasIndex, currentEpmAreas: epmAreasList[epmAreasIndex] }),
  addFolder: (currentFolder: Folder) => set({ currentFolder }),

  /** What the platform has taken, for the item's row, which holds the same object, and for all that shows the item. */
  change(item: Data | Folder, change: { star?: number; tags?: string }): void {
    Object.assign(item, change);
    set({});
  },
  /** Makes the current item a favourite, or no longer. */
  requestCollect: () => toggleFavourite(useMyContentDataProvider.getState().currentData, '文件'),
  requestCollectFolder: () => toggleFavourite(useMyContentDataProvider.getState().currentFolder, '目录'),
};
