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
  /** Checks by face or fingerprint who holds the phone: code 100 means the right person. */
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
 * The account that signing in by face brings back, as it was at its last sign-in with the password. Without it that way is
 * closed. Signing out leaves it, until somebody else signs in.
 */
export const keptSignIn = {
  /** Undefined also when what was kept signs nobody in. */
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
   * After a sign-in with the password. The same person's latest session takes the place of the earlier one, as only that is
   * sure to last; anybody else's account goes.
   */
  async renew(): Promise<void> {
    const isSame = (await keptSignIn.read())?.userId === Global.account.userId;
    await (isSame ? keptSignIn.keep() : keptSignIn.remove()).catch(log);
  },
  /** The platform has ended the session of this token: nobody can come back to it. */
  async forget(token: string): Promise<void> {
    if ((await keptSignIn.read())?.authorization === token) await keptSignIn.remove().catch(log);
  },
};
