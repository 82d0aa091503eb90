import { bool, id, int, kind, model, text } from '~/core/src/models/model';

/** A text. Some replies have a number instead, which means nothing to readers: it is read as null. */
const words = kind('text', (json) => (typeof json === 'number' ? null : typeof json === 'string' ? json : undefined));

/** An article as it was published. If the id is null, it doesn't exist. */
export class EdmFileInfo extends model('EdmFileInfo', {
  id: id(),
  articleId: text('article_id'),
  sourceId: id('source_id'),
  title: text(),
  subTitle: text('sub_title'),
  style: text(),
  author: words(),
  editor: text(),
  series: text(),
  source: text(),
  sourceUrl: text('source_url'),
  keywords: text(),
  summary: text(),
  brief: text(),
  like: int(),
  pv: int(),
  createdAt: int('created_at'),
  publishAt: int('publish_at'),
  permission: words(),
  mpUserId: text('mp_user_id'),
  authorType: int('author_type'),
  mpTel: text('mp_tel'),
  statement: bool(),
  onlineTime: int('online_time'),
  pubAuthor: id('pub_author'),
  payload: text(),
  relationNews: text('relation_news'),
  attachments: text(),
}) {}
