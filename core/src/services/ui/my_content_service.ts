import { DocData } from '~/core/src/models/content/doc_data';
import { DocTrashListModel } from '~/core/src/models/content/doc_trash_list_model';
import { GetReleaseLibraryModel } from '~/core/src/models/content/get_release_lib_model';
import { type Data, Folder, MyFileListModel } from '~/core/src/models/content/my_file_list_model';
import { Operation } from '~/core/src/models/content/my_operation_log_model';
import { PublishLog } from '~/core/src/models/content/my_publish_log_model';
import { MyPublishedListModel } from '~/core/src/models/content/my_published_list_model';
import { type Id, list } from '~/core/src/models/model';
import { get, post } from '~/core/src/networking/base_api';

/** For folders, callers pass `resource_type: "directory"`. */
const ofFile = { resource_type: 'media' };

type Items = { media_ids?: (Id | null)[]; dir_ids?: (Id | null)[] };

/** The user's own content and the libraries that they may use. */
export const MyContentService = {
  /** `where` joins its conditions with commas: "state__in:1|3,catalog:image,directory_id:12". */
  dirList: get('private/medias', MyFileListModel).takes<{ where?: string }>(),
  collectList: get('collector/list', MyFileListModel).takes<{ where?: string }>(),
  myTrashList: get('trash/list', MyFileListModel),
  docTrashList: get('trash/publish-trash', DocTrashListModel).takes<{ rid: Id }>(),
  publishedList: get('private/media/published', MyPublishedListModel).takes<{ state?: string }>(),

  floderAddDir: post('private/dir/add').takes<{ alias: string; parent_id: Id; repository_id: Id }>(),
  floderMoveFile: post('private/file/move').takes<
    Items & { parent_id: Id; repository_id: Id; target_parent_id: Id; target_repository_id: Id }
  >(),
  /** The new name is `info.alias`. */
  fileRename: post('private/repo/{repository_id}/file/rename/{id}', undefined, { defaults: ofFile }).takes<{
    resource_type?: string;
    info: { alias: string };
  }>(),
  fileDelete: post('private/file/delete').takes<Items & { repository_id: Id; parent_id: Id }>(),
  mediaPaste: post('private/repo/{repository_id}/media/paste/{id}', undefined, { defaults: { parent_id: 0 } }).takes<{
    parent_id?: Id;
  }>(),
  detailUpdateTag: post('private/repo/{repository_id}/file/update/{id}', undefined, {
    defaults: ofFile,
    keepIds: true,
  }).takes<{ tags: string; resource_type?: string }>(),
  collectorAdd: post('collector/add').takes<Items>(),
  collectorDelete: post('collector/delete').takes<Items>(),
  fileTrashDelete: post('trash/delete').takes<{ ids: (Id | null)[] }>(),

  operationLogList: get('private/repo/{repository_id}/file/log/{mid}', list(Operation).or([]), {
    defaults: ofFile,
  }).takes<{ resource_type?: string }>(),
  publishLogList: get('private/repo/{repository_id}/media/commits/{mid}', list(PublishLog).or([])),

  getReleaseLibrary: get('repository/pub/media/repositories', list(GetReleaseLibraryModel).or([])),
  categories: get('publish/repo/{id}/category/{category_id}/categories', list(GetReleaseLibraryModel).or([])),
  /** Callers that save the text back must pass `live`. */
  previewDocData: get('doc/new/{hashid}', DocData, { mayLack: true }),
};

/**
 * The parameters for one item, for calls that take several. For a file, `dir_ids` must stay empty: with its folder's id,
 * the call would apply to everything in the folder.
 */
export const idsOf = (item: Data | Folder) =>
  item instanceof Folder ? { media_ids: [], dir_ids: [item.id] } : { media_ids: [item.id], dir_ids: [] };
