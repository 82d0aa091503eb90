import { id, int, list, model, text } from '~/core/src/models/model';
import { employeeFields, personFields } from '~/core/src/models/user/person_fields';

export class Users extends model('Users', employeeFields) {}

class Owners extends model('Owners', { ...personFields, lastActiveTime: int('last_active_time') }) {}

/** A repository of the organisation that the user belongs to. */
export class EpPub extends model('EpPub', {
  id: id(),
  uuid: text(),
  alias: text(),
  logoUrl: text('logo_url'),
  mediaCount: int('media_count'),
  userCount: int('user_count'),
  users: list(Users).omitNull,
  owners: list(Owners).omitNull,
  createdAt: text('created_at'),
}) {}
