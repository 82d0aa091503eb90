import { id, int, list, model, text } from '~/core/src/models/model';
import { publishListFields } from './epm_contentllist_model';

/** A category in which a file was published. */
class PubInfo extends model('PubInfo', {
  authorId: id('author_id'),
  authorAlias: text('author_alias'),
  pubMediaId: id('pub_media_id'),
  repositoryId: id('repository_id'),
  repositoryAlias: text('repository_alias'),
  categoryId: id('category_id'),
  categoryAlias: text('category_alias'),
  commitTime: text('commit_time'),
  pubTime: text('pub_time'),
  state: int(),
}) {}

/** A publish list that shows a file. */
class Lists extends model('Lists', publishListFields) {}

/** Where a published file is used. */
export class EdmFileQuoteInfo extends model('EdmFileQuoteInfo', {
  pubInfo: list(PubInfo, 'pub_info').omitNull,
  lists: list(Lists).omitNull,
}) {}
