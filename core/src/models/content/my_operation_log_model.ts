import { int, model, text } from '~/core/src/models/model';

/** An action of a user on an item or a folder. */
export class Operation extends model('Operation', {
  act: text(),
  userUuid: text('user_uuid'),
  resourceId: text('resource_id'),
  resourceType: text('resource_type'),
  msg: text(),
  data: text(),
  state: int(),
  time: text(),
  alias: text(),
  avatar: text(),
}) {}
