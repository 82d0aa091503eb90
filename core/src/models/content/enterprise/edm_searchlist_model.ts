import { list, model } from '~/core/src/models/model';
import { EdmCategory } from './edm_categorylist_model';
import { EdmFile } from './edm_filelist_model';

/** What a search has found in a release library. */
export class EdmSearchListModel extends model('EdmSearchListModel', {
  data: list(EdmFile).omitNull,
  categorys: list(EdmCategory).omitNull,
}) {}
