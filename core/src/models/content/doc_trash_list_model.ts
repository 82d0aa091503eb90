import { id, int, kind, list, model, text } from '~/core/src/models/model';
import { publicationFields } from './enterprise/edm_filelist_model';
import { Data } from './my_file_list_model';

/** Always "doc", whatever the platform sends: only manuscripts can be withdrawn. */
const doc = kind('text', () => 'doc');

const { sourceId, alias, author, hashid, msg, categoryId, ...facts } = publicationFields;

/** A manuscript that was withdrawn from a release library. */
export class DocTrash extends model('DocTrash', {
  id: id(),
  catalog: doc().or('doc'),
  sourceId,
  sourceVersion: int('source_version'),
  alias,
  author,
  editor: text(),
  ...facts,
  publishAuthorAlias: text('publish_author_alias'),
  commitId: id('commit_id'),
  categoryId,
  categoryAlias: text('category_alias'),
  retractTime: text('retract_time'),
  retractAuthor: id('retract_author'),
  retractAuthorAlias: text('retract_author_alias'),
  retractState: int('retract_state'),
  msg,
  hashid,
}) {
  toData(): Data {
    return Data.fromJson(this.toJson());
  }
}

export class DocTrashListModel extends model('DocTrashListModel', { count: int(), data: list(DocTrash).omitNull }) {}
