import { bool, id, model, text } from '~/core/src/models/model';

const channel = {
  id: id(),
  parentId: id('parent_id'),
  platformId: id('platform_id'),
  title: text(),
  desc: text(),
  /** The icon in the list, also used as the poster. */
  image: text(),
};
const times = { createdAt: text('created_at'), updatedAt: text('updated_at') };

/** A channel that can be followed. */
export class ConfigSubscribe extends model('ConfigSubscribe', {
  ...channel,
  /** Everybody follows it and can't unfollow it. */
  isDefault: bool('is_default'),
  ...times,
  msgType: text('msg_type'),
}) {}

/** A channel that the user follows. */
export class UserSubscribe extends model('UserSubscribe', { ...channel, ...times }) {}
