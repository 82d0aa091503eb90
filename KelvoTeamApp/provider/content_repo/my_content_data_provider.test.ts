import { Data, Folder } from '~/core/src/models/content/my_file_list_model';
import { UserService } from '~/core/src/services/ui/user_service';
import { MyContentDataProvider, useMyContentDataProvider } from './my_content_data_provider';
import { useMyContentListShowMode } from './my_content_list_show_mode';
import { useSelectedRepoInfoProvider } from './selected_repo_info_provider';

test('signing out resets the open library and the tapped items, but not the layout of the lists', () => {
  MyContentDataProvider.addDatas([new Data({ id: 5 })], 0);
  MyContentDataProvider.addFolder(new Folder({ id: 5 }));
  useSelectedRepoInfoProvider.getState().setSelectedRepoId(7);
  useMyContentListShowMode.getState().changeModeStatus();
  UserService.logout();
  expect(useMyContentDataProvider.getState()).toEqual(useMyContentDataProvider.getInitialState());
  expect(useSelectedRepoInfoProvider.getState().selectedRepoId).toBeNull();
  expect(useMyContentListShowMode.getState().modeStatus).toBe(true);
});
