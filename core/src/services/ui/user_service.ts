import { Global } from '~/core/src/configuration/global';
import { type Id, type JsonObject, list, one, text } from '~/core/src/models/model';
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
import { tellSignOut } from '~/core/src/util/sign_out';
import { forgetUsersPreferences } from '~/device/storage/preferences';

/** Facts about the phone that each sign-in sends. */
type Phone = Record<'platform' | 'device' | 'device_uuid' | 'device_os' | 'device_os_version', string>;

/** What users can change in their own profile. */
export type ProfileChange = { alias?: string; position_id?: Id | null; avatar?: string };

/** The account and its user: signing in and out, passwords, phone number, profile, storage, and updates of the app. */
export const UserService = {
  checkAccount: get('account/check', CheckAccountInfo).takes<{ account: string; account_type: string }>(),
  /** The platform may refuse with code 0 and a number as data. That doesn't fit `Account`, so the call fails. */
  login: post('account/jwtauth', Account).takes<{ account: string; password: string; appid: Id; site: Id } & Phone>(),
  weiXinLogin: get('account/wxlogincallback', Account, { fresh: true }).takes<
    { code: string; appid: number; site: number } & Phone
  >(),
  bindingWeiXin: get('account/wxbindcallback', undefined, { fresh: true }).takes<{
    code: string;
    appid: number;
    site: number;
    platform: string;
  }>(),

  /** Sends an SMS code: type "1" to a phone that has an account, "2" to a new one. */
  getCaptcha: get('account/vcode', undefined, { fresh: true }).takes<{ type: string; tel: string }>(),
  /** Checks an SMS code. */
  vCode: post('account/vcode').takes<{ tel: string; verify_code: string }>(),
  /** Takes the JSON of a `ByPhoneFindWdModel`. */
  byPhoneFindPw: post('account/findpwd').takes<JsonObject>(),
  bindingPhone: get('account/bindtel', undefined, { fresh: true }).takes<{ tel: string; verify_code: string }>(),
  initPw: post('account/resetpwd').takes<{
    account: string;
    origin_password: string;
    password: string;
    c_password: string;
  }>(),
  /** The rule for passwords, as text. */
  getPWRule: get('system/setting/password', text()),

  getUserInfo: get('user/self/info', GetUserInfo, { fresh: true }),
  changePositionOrName: post('user/self/update').takes<ProfileChange & { domain_id: Id }>(),
  queryPositionInfo: get('organization/postions', list(PositionModel).or([])),
  getMemorySpace: get('repository/info', MemorySpaceModel, { fresh: true }).takes<{ type: string }>(),

  checkUpdate: get('system/version', UpdateLog).takes<{ platform: string; version: string }>(),
  scanLogin: post('mobile/qrcode/login', one(ScanLoginModel), { host: 'scan' }).takes<{ auth_key: string }>(),
  scanLoginConfirm: post('mobile/qrcode/confirm', one(ScanLoginModel), { host: 'scan' }).takes<{ auth_key: string }>(),

  /** Signs out on this device, without a request, and deletes the user's data from it. Returns false if a step failed. */
  logout(): boolean {
    try {
      Object.assign(Global.account, { authorization: '', expAt: 0, password: null });
      void Global.deleteAccountInfo();
      forgetUsersPreferences();
      void responseCache.clear();
      sockets.closed();
      tellSignOut();
      return true;
    } catch {
      return false;
    }
  },
};
