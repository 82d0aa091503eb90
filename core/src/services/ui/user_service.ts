import { Global } from '~/core/src/configuration/global';
import { list, one, text } from '~/core/src/models/model';
import { Account } from '~/core/src/models/user/account';
import { CheckAccountInfo } from '~/core/src/models/user/check_account_info';
import { GetUserInfo } from '~/core/src/models/user/get_userinfo_model';
import { MemorySpaceModel } from '~/core/src/models/user/memory_space_model';
import { PositionModel } from '~/core/src/models/user/position_model';
import { ScanLoginModel } from '~/core/src/models/user/scan_login_model';
import { UpdateLog } from '~/core/src/models/user/update_log';
import { get, post } from '~/core/src/networking/base_api';
import { responseCache } from '~/core/src/networking/response_cache';
import { sockets } from '~/core/src/services/ui/websocket_util';
import { preferences } from '~/device/storage/preferences';

const leaving = new Set<() => void>();
/** Has something forgotten whenever the user signs out; gives what ends that. */
export function onSignOut(forget: () => void): () => void {
  leaving.add(forget);
  return () => void leaving.delete(forget);
}

/** The account and its user: signing in and out, passwords, phone, profile, storage, and what the app's version needs. */
export const UserService = {
  checkAccount: get('account/check', CheckAccountInfo),
  /** A refusal can come as a success whose data is a number: no account, so no good reply. */
  login: post('account/jwtauth', Account),
  weiXinLogin: get('account/wxlogincallback', Account, { fresh: true }),
  bindingWeiXin: get('account/wxbindcallback', undefined, { fresh: true }),

  /** Sends an SMS code: type "1" to a phone that has an account, "2" to a new one. */
  getCaptcha: get('account/vcode', undefined, { fresh: true }),
  /** Checks an SMS code. */
  vCode: post('account/vcode'),
  /** Takes the JSON of a `ByPhoneFindWdModel`. */
  byPhoneFindPw: post('account/findpwd'),
  bindingPhone: get('account/bindtel', undefined, { fresh: true }),
  initPw: post('account/resetpwd'),
  /** The rule for passwords as one text. */
  getPWRule: get('system/setting/password', text()),

  getUserInfo: get('user/self/info', GetUserInfo, { fresh: true }),
  changePositionOrName: post('user/self/update'),
  queryPositionInfo: get('organization/postions', list(PositionModel).or([])),
  getMemorySpace: get('repository/info', MemorySpaceModel, { fresh: true }),

  checkUpdate: get('system/version', UpdateLog),
  scanLogin: post('mobile/qrcode/login', one(ScanLoginModel), { host: 'scan' }),
  scanLoginConfirm: post('mobile/qrcode/confirm', one(ScanLoginModel), { host: 'scan' }),

  /** Signs out on this device, at once and without a call: nothing stays for the next user. False when a step failed. */
  logout(): boolean {
    try {
      Object.assign(Global.account, { authorization: '', expAt: 0, password: null });
      void Global.deleteAccountInfo();
      preferences.removeUsers();
      void responseCache.clear();
      sockets.closed();
      for (const forget of leaving) forget();
      return true;
    } catch {
      return false;
    }
  },
};
