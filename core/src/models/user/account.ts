import { bool, id, int, model, text } from '~/core/src/models/model';

/** The signed-in user. Without a token nobody is signed in. */
export class Account extends model('Account', {
  authorization: text('token'),
  expAt: int('exp_at'),
  userId: text('user_id'),
  alias: text(),
  avatar: text(),
  tel: text(),
  username: text(),
  password: text(),
  domainId: id('domain_id'),
  isModifypwd: bool('is_modifypwd'),
  isBindwx: bool('is_bindwx'),
  domainAlias: text('domain_alias'),
  total: int(),
  used: int(),
  mail: text(),
  name: text(),
  repositoryId: id(),
}) {
  get isLoggedIn(): boolean {
    return Boolean(this.authorization);
  }
}
