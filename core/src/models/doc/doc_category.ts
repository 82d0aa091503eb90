import { id, model } from '~/core/src/models/model';

/** A column to publish in. Its key is spelt as the platform spells it. */
export class DocCategory extends model('DocCategory', {
  libraryId: id('repository_id'),
  categoryId: id('catagoery_id'),
}) {}
