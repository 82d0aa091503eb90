import { id, model } from '~/core/src/models/model';

/** A column to publish in. "catagoery_id" is spelt as on the platform. */
export class DocCategory extends model('DocCategory', {
  libraryId: id('repository_id'),
  categoryId: id('catagoery_id'),
}) {}
