import type { EdmFile } from '~/core/src/models/content/enterprise/edm_filelist_model';
import type { EpmAreas } from '~/core/src/models/content/enterprise/epm_arealist_model';
import type { Data, Folder } from '~/core/src/models/content/my_file_list_model';
import { userStore } from '~/core/src/util/stores';

/**
 * The item that was tapped last and the list around it, for its menu, its details and the gallery. One for each kind:
 * own items and folders, published files, and entries of publish lists.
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
  currentFolder: undefined as Folder | undefined,
};

export const useMyContentDataProvider = userStore(() => atStart);
const set = useMyContentDataProvider.setState;

export const MyContentDataProvider = {
  addDatas: (dataList: Data[], dataIndex: number) => set({ dataList, dataIndex, currentData: dataList[dataIndex] }),
  addEdmFileList: (edmFileList: EdmFile[], edmFileIndex: number) =>
    set({ edmFileList, edmFileIndex, currentEdmFile: edmFileList[edmFileIndex] }),
  addEpmAreasList: (epmAreasList: EpmAreas[], epmAreasIndex: number) => set({ epmAreasList, epmAreasIndex }),
  addFolder: (currentFolder: Folder) => set({ currentFolder }),
};
