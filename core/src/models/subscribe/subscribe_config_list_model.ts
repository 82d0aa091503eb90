import { bool, id, model, text } from '~/core/src/models/model';

/** A channel that one can follow. */
export class ConfigSubscribe extends model('ConfigSubscribe', {
  id: id(),
  parentId: id('parent_id'),
  platformId: id('platform_id'),
  title: text(),
  desc: text(),
  /** Its sign in the list, and its poster. */
  image: text(),
  /** Everybody follows it, and nobody can leave. */
  isDefault: bool('is_default'),
  createdAt: text('created_at'),
  updatedAt: text('updated_at'),
  msgType: text('msg_type'),
}) {}

/** A channel that the user follows. */
export class UserSubscribe extends model('UserSubscribe', {
  id: id(),
  parentId: id('parent_id'),
  platformId: id('platform_id'),
  title: text(),
  desc: text(),
  image: text(),
  createdAt: text('created_at'),
  updatedAt: text('updated_at'),
}) {}
