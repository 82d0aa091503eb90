import { bool, type Id, id, int, list, model, one, text } from '~/core/src/models/model';

/** One item of the personal repository: a file, a picture, a video, a manuscript. */
export class Data extends model('Data', {
  id: id(),
  url: text(),
  thumb: text(),
  alias: text(),
  directoryId: id('directory_id'),
  repositoryId: id('repository_id'),
  catalog: text(),
  series: text(),
  brief: text(),
  tags: text(),
  state: int(),
  liveId: text('live_id'),
  videoValue: int('video_value'),
  orientation: int(),
  reproduce: bool(),
  createdAt: text('created_at'),
  updatedAt: text('updated_at'),
  star: int(),
  authorAlias: text('author_alias'),
  hashid: text(),
  size: int(),
}) {}

/** A folder of the personal repository; id 0 is its top level. */
export class Folder extends model('Folder', {
  id: id(),
  alias: text(),
  parentId: id('parent_id'),
  repositoryId: id('repository_id'),
  author: id(),
  createdAt: text('created_at'),
  updatedAt: text('updated_at'),
  star: int(),
  authorAlias: text('author_alias'),
  tags: text(),
  trashId: id('trash_id'),
}) {}

export const isFolder = (item: Data | Folder): item is Folder => 'parentId' in item;
/** A unique key for an item: a file and a folder can have the same id. */
export const keyOfItem = (item: Data | Folder): string => `${isFolder(item) ? 'folder' : 'file'} ${item.id}`;

/** One page of items. The fields below are passed from page to page when items are picked or submitted. */
export class ContentFile extends model('ContentFile', { count: int(), data: list(Data).omitNull }) {
  mediaType: string | null = null;
  selectedMediaCount: number | null = null;
  isSendApproval: boolean | null = null;
  /** The release library to publish in, as text. */
  pubId: string | null = null;
  /** The columns chosen in that library. */
  selCategoryList: Id[] = [];
  /** True when one of those columns needs no approval. */
  hasApprovalFreeColumn: boolean | null = null;
}

/** The folders and files of one folder. */
export class MyFileListModel extends model('MyFileListModel', {
  folder: list(Folder).omitNull,
  file: one(ContentFile).omitNull,
}) {}
