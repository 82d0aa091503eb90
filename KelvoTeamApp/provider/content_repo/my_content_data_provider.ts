import { create } from 'zustand';
import type { EdmFile } from '~/core/src/models/content/enterprise/edm_filelist_model';
import type { EpmAreas } from '~/core/src/models/content/enterprise/epm_arealist_model';
import type { Data, Folder } from '~/core/src/models/content/my_file_list_model';
import { onSignOut } from '~/core/src/services/ui/user_service';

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
};
