import { date } from '~/core/src/models/date';
import { int, model, one, text } from '~/core/src/models/model';
import { personFields } from '~/core/src/models/user/person_fields';

/** What a repository holds, by kind of content, and its quota; in bytes. */
class SpaceInfo extends model('SpaceInfo', {
  audio: int(),
  doc: int(),
  image: int(),
  others: int(),
  total: int(),
  used: int(),
  video: int(),
}) {}

/** A person together with the storage of one repository. */
export class MemorySpaceModel extends model('MemorySpaceModel', {
  ...personFields,
  latestLogin: date('latest_login').required,
  loginIp: text('login_ip'),
  loginType: text('login_type'),
  domainAlias: text('domain_alias'),
  spaceInfo: one(SpaceInfo, 'space_info'),
}) {}
