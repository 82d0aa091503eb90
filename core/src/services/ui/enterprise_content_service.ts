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
import { type Id, type JsonObject, list, text } from '~/core/src/models/model';
import { get, post } from '~/core/src/networking/base_api';

/** The organisation's release libraries and channels. */
export const EnterPriseContentService = {
  enterPriseList: get('repository/info', list(EpPub).or([])).takes<{ type: string }>(),
  /** What the user may do in a repository, such as "category_media_del". */
  permissionRepository: get('permission/repository/{id}', list(text).or([])),

  docCategoryList: get('publish/repo/{id}/category/{category_id}/categories', list(EdmCategory).or([])),
  docFileList: get('publish/category/media/{id}', EdmFileListModel, { keepIds: true }).takes<{ where: string }>(),
  searchCategoryDocFileList: get('publish/category/search/media', EdmSearchListModel).takes<{
    repo_id: Id;
    dir_id: Id;
    keyword: string;
  }>(),
  getEdmFileInfo: get('doc/repo/{repository_id}/doc/{id}', EdmFileInfo, { mayLack: true }),
  getEdmFileQuoteInfo: get('publish/pubmedia/info', EdmFileQuoteInfo).takes<{ repository_id: Id; id: Id }>(),
  edmFileMove: post('publish/add/media/category').takes<{
    ids: Id[];
    id: (Id | null)[];
    category_id: Id;
    is_relate?: boolean;
    is_remove?: boolean;
  }>(),
  edmFileRetract: get('publish/retract/pubmedia/category', undefined, { fresh: true }).takes<{
    id: Id;
    category_id: Id;
  }>(),
  edmFileDelete: get('publish/del/pubmedia/category', undefined, { fresh: true }).takes<{ id: Id; category_id: Id }>(),
  publishCategoryLists: get('publish/categorylists', list(GetReleaseLibraryModel).or([])).takes<{
    rid: Id | string;
    cid: Id | string;
    list_id: Id;
  }>(),

  epmChannelList: get('publish/category/channels', list(EpmChannel).or([])).takes<{ repository_id: Id }>(),
  epmGroupsList: get('publish/listgroups', EpmGroupsListModel, { defaults: { group_type: 0, less: true } }).takes<{
    rid: Id;
    cid: Id;
    group_type?: number;
    less?: boolean;
  }>(),
  epmContentList: get('publish/mlists', list(EpmContent).or([])).takes<{
    rid: Id | string;
    cid: Id | string;
    gid: Id | string;
    keywords?: string;
  }>(),
  /** Callers that send the version or the order back must pass `live`, also to the search below. */
  epmAreaList: get('publish/mlists/{id}/contents', EpmAreaListModel, { keepIds: true }).takes<{
    type: string;
    key?: string;
  }>(),
  searchEpmAreaList: get('publish/search/mlists/{id}/contents', EpmAreaListModel, { keepIds: true }).takes<{
    type: string;
    word?: string;
  }>(),
  epmAreasSetPublish: post('publish/mlists/publish').takes<{
    list_id: Id;
    version: string;
    add_ids: (Id | null)[];
    add_tops: object[];
    add_banners: object[];
    add_newsletters: object[];
    add_contents: object[];
    del_tops?: (Id | null)[];
    del_banners?: (Id | null)[];
    del_newsletters?: (Id | null)[];
    del_contents?: (Id | null)[];
    targets_sort: object[];
    targets_fix: object[];
    logs: object[];
  }>(),
  epmAreasHideOrUnHide: post('publish/pubmedia/hide').takes<{ categorylist_id: Id; data: object[] }>(),
  edmSubmit: post('publish/mlists/content').takes<{ data: object[] }>(),

  /** These three return the address of a page that shows the piece. */
  postPreview: post('', text(), { host: 'previewMaker', defaults: { platform: 'app' } }).takes<{
    post_preview_data: JsonObject;
    platform?: string;
  }>(),
  mpPostPreview: get('apis/v1/urls', text(), { host: 'preview', defaults: { type: 'mpContentUrl' } }).takes<{
    post_id: string;
    type?: string;
  }>(),
  linkPostPreview: get('doc/redirect/{hashid}', text()),
};
