import { bool, model, text } from '~/core/src/models/model';

/** Whether an account exists, and whose it is. */
export class CheckAccountInfo extends model('CheckAccountInfo', {
  exist: bool(),
  alias: text(),
  avatar: text(),
}) {}
