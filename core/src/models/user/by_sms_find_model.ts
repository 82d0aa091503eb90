import { model, text } from '~/core/src/models/model';

/** A new password for whoever holds a phone; its SMS code proves that. */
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
