import { EdmCategory } from '~/core/src/models/content/enterprise/edm_categorylist_model';
import { EdmFileListModel } from '~/core/src/models/content/enterprise/edm_filelist_model';
import { EdmSearchListModel } from '~/core/src/models/content/enterprise/edm_searchlist_model';
import { EdmFileInfo } from '~/core/src/models/content/enterprise/edmfile_info_model';
import { EdmFileQuoteInfo } from '~/core/src/models/content/enterprise/edmfile_quote_info_model';
import { EpPub } from '~/core/src/models/content/enterprise/enterprise_publist_model';
import { EpmAreaListModel } from '~/core/src/models/content/enterprise/epm_arealist_model';
import { EpmChannel } from '~/core/src/models/content/enterprise/epm_channellist_model';
import { EpmContent } from '~/core/src/models/content/enterprise/epm_contentllist_model';
import { EpmGroupsListModel } from '~/core/src/models/content/enterprise/epm_groupslist_model';
import { GetReleaseLibraryModel } from '~/core/src/models/content/get_release_lib_model';
import { list, text } from '~/core/src/models/model';
import { get, post } from '~/core/src/networking/base_api';

/** What the organisation publishes, and where. */
export const EnterPriseContentService = {
  enterPriseList: get('repository/info', list(EpPub).or([])),
  /** What the user may do in a repository, such as "category_media_del". */
  permissionRepository: get('permission/repository/{id}', list(text).or([])),

  docCategoryList: get('publish/repo/{id}/category/{category_id}/categories', list(EdmCategory).or([])),
  docFileList: get('publish/category/media/{id}', EdmFileListModel, { keepIds: true }),
  searchCategoryDocFileList: get('publish/category/search/media', EdmSearchListModel),
  /** Without an id in the answer there is no such article. */
  getEdmFileInfo: get('doc/repo/{repository_id}/doc/{id}', EdmFileInfo, { mayLack: true }),
  getEdmFileQuoteInfo: get('publish/pubmedia/info', EdmFileQuoteInfo),
  edmFileMove: post('publish/add/media/category'),
  edmFileRetract: get('publish/retract/pubmedia/category', undefined, { fresh: true }),
  edmFileDelete: get('publish/del/pubmedia/category', undefined, { fresh: true }),
  publishCategoryLists: get('publish/categorylists', list(GetReleaseLibraryModel).or([])),

  epmChannelList: get('publish/category/channels', list(EpmChannel).or([])),
  epmGroupsList: get('publish/listgroups', EpmGroupsListModel, { defaults: { group_type: 0, less: true } }),
  epmContentList: get('publish/mlists', list(EpmContent).or([])),
  /** Who sends the areas' version or order back asks `live`, also when searching. */
  epmAreaList: get('publish/mlists/{id}/contents', EpmAreaListModel, { keepIds: true }),
  searchEpmAreaList: get('publish/search/mlists/{id}/contents', EpmAreaListModel, { keepIds: true }),
  epmAreasSetPublish: post('publish/mlists/publish'),
  epmAreasHideOrUnHide: post('publish/pubmedia/hide'),
  edmSubmit: post('publish/mlists/content'),

  /** These three answer with the address of a page that shows the piece. */
  postPreview: post('', text(), { host: 'previewMaker', defaults: { platform: 'app' } }),
  mpPostPreview: get('apis/v1/urls', text(), { host: 'preview', defaults: { type: 'mpContentUrl' } }),
  linkPostPreview: get('doc/redirect/{hashid}', text()),
};
