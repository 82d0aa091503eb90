import { Global } from '~/core/src/configuration/global';
import { Account } from '~/core/src/models/user/account';
import { S } from '~/core/src/texts/l10n';
import { CacheUtil } from '~/core/src/util/cache_util';
import { log } from '~/core/src/util/log';
import { checkPerson } from '~/device/system/local_authentication';

const outcomes = {
  passed: { code: 100, message: '生物识别成功' },
  none: { code: 101, message: '不支持生物识别' },
  failed: { code: 102, message: '生物识别失败' },
  broken: { code: 104, message: S.biometricsError },
};

export const LocalAuthenticationService = {
  /** Checks the user's face or fingerprint. Code 100 means success. */
  async authenticate(): Promise<{ code: number; message: string }> {
    log('authenticate');
    try {
      return outcomes[await checkPerson('验证身份访问')];
    } catch (error) {
      log('authenticate:', error);
      return outcomes.broken;
    }
  },
};

const record = 'PERSONAL_AUTHENTICATION';

/**
 * The account that signing in by face restores, as it was at its last sign-in with the password. If there is none, the sign-in
 * page doesn't offer it. It is kept after a sign-out, until another user signs in.
 */
export const keptSignIn = {
  /** Undefined if there is none, or none with a token. */
  async read(): Promise<Account | undefined> {
    try {
      const kept = Account.fromJson(await CacheUtil.getObject(record));
      return kept.isLoggedIn ? kept : undefined;
    } catch {
      return undefined;
    }
  },
  exists: async (): Promise<boolean> => (await keptSignIn.read()) !== undefined,
  keep: (): Promise<void> => CacheUtil.putObject(record, Global.account.toJson()),
  remove: (): Promise<void> => CacheUtil.putObject(record),

  /**
   * Call after a sign-in with the password. It saves the new session of the same user, because the platform may end the older
   * one. The account of another user is deleted.
   */
  async renew(): Promise<void> {
    const isSame = (await keptSignIn.read())?.userId === Global.account.userId;
    await (isSame ? keptSignIn.keep() : keptSignIn.remove()).catch(log);
  },
  /** Call when the platform has ended the session with this token, which can't be restored then. */
  async forget(token: string): Promise<void> {
    if ((await keptSignIn.read())?.authorization === token) await keptSignIn.remove().catch(log);
  },
};
