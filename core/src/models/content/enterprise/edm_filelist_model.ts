import { bool, id, int, json, list, model, text } from '~/core/src/models/model';

/** The fields that published and withdrawn files have in common. */
export const publicationFields = {
  sourceId: id('source_id'),
  alias: text(),
  author: text(),
  series: text(),
  status: int(),
  source: text(),
  summary: text(),
  keywords: text(),
  emoji: text(),
  statement: bool(),
  commentAvailable: bool('comment_available'),
  style: text(),
  relationNews: text('relation_news'),
  commitMetaId: text('commit_meta_id'),
  pubTime: text('pub_time'),
  pubAuthor: id('pub_author'),
  hashid: text(),
  mpUserId: text('mp_user_id'),
  onlineTime: int('online_time'),
  offlineTime: int('offline_time'),
  select: int(),
  ad: int(),
  fromPubMediaID: id('FromPubMediaID'),
  isRelate: int('is_relate'),
  viewCount: int('ViewCount'),
  starCount: int('StarCount'),
  commentCount: int('CommentCount'),
  shareCount: int('ShareCount'),
  collectCount: int('CollectCount'),
  mpOrder: int('MPOrder'),
  mediaType: int('MediaType'),
  createdAt: text('created_at'),
  updatedAt: text('updated_at'),
  msg: text(),
  categoryId: id('category_id'),
};

const { sourceId, alias, msg, categoryId, ...facts } = publicationFields;

/** A published file in a category of a release library. */
export class EdmFile extends model('EdmFile', {
  id: id(),
  sourceId,
  alias,
  headTitle: text('head_title'),
  subAlias: text('sub_alias'),
  ...facts,
  state: int(),
  authorId: id('author_id'),
  authorAlias: text('author_alias'),
  catalog: text(),
  commitTime: text('commit_time'),
  topicSelect: int('topic_select'),
  channelSelect: int('channel_select'),
  order: int(),
  position: int(),
  msg,
  lTitle: text('l_title'),
  publishState: int('publish_state'),
  categoryId,
  channelInfo: json('channel_info'),
  topicInfo: json('topic_info'),
}) {}

export class EdmFileListModel extends model('EdmFileListModel', { count: int(), data: list(EdmFile).omitNull }) {}
