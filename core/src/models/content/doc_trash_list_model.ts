import { id, int, kind, list, model, text } from '~/core/src/models/model';
import { publicationFields } from './enterprise/edm_filelist_model';
import { Data } from './my_file_list_model';

/** Whatever the platform says, only manuscripts are withdrawn. */
const doc = kind('text', () => 'doc');

/** A manuscript that was withdrawn from a release library. */
export class DocTrash extends model('DocTrash', {
  id: id(),
  catalog: doc().or('doc'),
  ...publicationFields,
  sourceVersion: int('source_version'),
  editor: text(),
  publishAuthorAlias: text('publish_author_alias'),
  commitId: id('commit_id'),
  categoryAlias: text('category_alias'),
  retractTime: text('retract_time'),
  retractAuthor: id('retract_author'),
  retractAuthorAlias: text('retract_author_alias'),
  retractState: int('retract_state'),
}) {
  toData(): Data {
    return Data.fromJson(this.toJson());
  }
}

export class DocTrashListModel extends model('DocTrashListModel', { count: int(), data: list(DocTrash).omitNull }) {}
