import { bool, id, model, text } from '~/core/src/models/model';

/** A subscription that a search has found. */
export class SubscribeSearchModel extends model('SubscribeSearchModel', {
  id: id(),
  parentId: id('parent_id'),
  platformId: id('platform_id'),
  title: text(),
  /** The JSON text of the notice that matches. */
  desc: text(),
  image: text(),
  isDefault: bool('is_default'),
  createdAt: text('created_at'),
  updatedAt: text('updated_at'),
}) {}
