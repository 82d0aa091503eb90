import { int, list, model, text } from '~/core/src/models/model';

/** A change of the account; without a known `type`, a sign-in. */
export class UpdataLog extends model('UpdataLog', {
  uid: int(),
  /** 1 password, 2 position, 3 name, 4 picture. */
  type: int(),
  city: text(),
  /** The new position or name. */
  desc: text(),
  device: text(),
  deviceOs: text('device_os'),
  deviceOsVersion: text('device_os_version'),
  createdAt: text('created_at'),
  ip: text(),
  province: text(),
}) {}

class LoginLog extends model('LoginLog', {
  uid: int(),
  ip: text(),
  province: text(),
  city: text(),
  device: text(),
  deviceOs: text('device_os'),
  createdAt: text('created_at'),
}) {}

export class SafetyHelperModel extends model('SafetyHelperModel', {
  loginLogs: list(LoginLog, 'login_logs').or([]),
  updataLogs: list(UpdataLog, 'updata_logs').or([]),
}) {}
