import { bool, id, model, text } from '~/core/src/models/model';

/** Without `msg_type`, which only some replies have. */
export const subscriptionFields = {
  id: id(),
  parentId: id('parent_id'),
  platformId: id('platform_id'),
  title: text(),
  desc: text(),
  /** The icon in the list, also used as the poster. */
  image: text(),
  /** Everybody follows it and can't unfollow it. */
  isDefault: bool('is_default'),
  createdAt: text('created_at'),
  updatedAt: text('updated_at'),
};

/** A channel that can be followed. */
export class ConfigSubscribe extends model('ConfigSubscribe', { ...subscriptionFields, msgType: text('msg_type') }) {}

const { isDefault, ...ownFields } = subscriptionFields;

/** A channel that the user follows. */
export class UserSubscribe extends model('UserSubscribe', ownFields) {}
