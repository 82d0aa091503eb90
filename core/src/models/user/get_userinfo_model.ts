import { id, int, model } from '~/core/src/models/model';
import { personFields } from '~/core/src/models/user/person_fields';

/** The profile of the signed-in person. */
export class GetUserInfo extends model('GetUserInfo', {
  ...personFields,
  lastActiveTime: int('last_active_time'),
  domainId: id('domain_id'),
  repositoryId: id('repository_id'),
}) {
  /** A successful reply can be empty. An empty profile must not replace a known one. */
  get isEmpty(): boolean {
    return this.id === null && this.uid === null;
  }
}
