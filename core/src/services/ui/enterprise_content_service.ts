import { EpmAreaListModel } from '~/core/src/models/content/enterprise/epm_arealist_model';
import { EpmContent } from '~/core/src/models/content/enterprise/epm_contentllist_model';
import { GetReleaseLibraryModel } from '~/core/src/models/content/get_release_lib_model';
import { list } from '~/core/src/models/model';
import { get } from '~/core/src/networking/base_api';

/** What the organisation publishes, and where. */
export const EnterPriseContentService = {
  publishCategoryLists: get('publish/categorylists', list(GetReleaseLibraryModel).or([])),
  epmContentList: get('publish/mlists', list(EpmContent).or([])),
  epmAreaList: get('publish/mlists/{id}/contents', EpmAreaListModel, { idsInQuery: true }),
};
