import { parseJson, writeJson } from '~/core/src/models/json';
import { Account } from '~/core/src/models/user/account';
import { createQueue } from '~/core/src/util/queue';
import { preferences } from '~/device/storage/preferences';
import { secureStorage } from '~/device/storage/secure_storage';
import { deviceInfo } from '~/device/system/device_info';

const accountLSKey = 'account';
/** Stands while the saved account is being deleted: should that fail, the next start deletes again. */
const deletionMark = 'accountDeleted';

const inTurn = createQueue();
/** Writes or deletes the saved account after all that was asked before; false when the phone refuses. */
const change = (step: () => Promise<unknown>): Promise<boolean> =>
  inTurn(step).then(
    () => true,
    () => false,
  );

/** The account as it was last saved, by any tab of a browser; an empty one when nobody is signed in. */
export async function savedAccount(): Promise<Account> {
  if (preferences.read(deletionMark)) {
    void Global.deleteAccountInfo();
    return new Account();
  }
  return Account.fromJson(parseJson((await secureStorage.read(accountLSKey)) ?? '{}'));
}

/** What every part of the app knows: who is signed in, and on which device. */
export const Global = {
  account: new Account(),
  platform: 'ios' as 'ios' | 'android',
  device: '',
  deviceUuid: '',
  deviceOsVersion: '',

  /** Runs once, before the first page. What cannot be read counts as absent. */
  async init(): Promise<void> {
    const nothing = () => undefined;
    await secureStorage.forgetEarlierInstallation().catch(nothing);
    const [device, account] = await Promise.all([deviceInfo().catch(nothing), savedAccount().catch(nothing)]);
    Object.assign(Global, device);
    if (account) Global.account = account;
  },

  /** Keeps the account as it is now, unless its user has signed out; false when the phone refuses. */
  async saveAccountInfo(): Promise<boolean> {
    if (!Global.account.isLoggedIn) return false;
    const text = writeJson(Global.account.toJson());
    return change(async () => {
      await secureStorage.write(accountLSKey, text);
      preferences.remove(deletionMark);
    });
  },

  deleteAccountInfo(): Promise<boolean> {
    preferences.write(deletionMark, true);
    return change(async () => {
      await secureStorage.remove(accountLSKey);
      preferences.remove(deletionMark);
    });
  },
};
