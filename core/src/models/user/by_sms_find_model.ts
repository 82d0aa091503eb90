import { model, text } from '~/core/src/models/model';

/** Sets a new password. The SMS code proves that the phone belongs to the user. */
export class ByPhoneFindWdModel extends model('ByPhoneFindWdModel', {
  tel: text().required,
  verifyCode: text('verify_code').required,
  newPassword: text('new_password').required,
  verifyPassword: text('verify_password').required,
}) {
  /** Empty values are left out. */
  override toJson() {
    return Object.fromEntries(Object.entries(super.toJson()).filter(([, value]) => value !== ''));
  }
}
