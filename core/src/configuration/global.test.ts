import { Account } from '~/core/src/models/user/account';
import { secureStorage } from '~/device/storage/secure_storage';
import { Global } from './global';

const settled = () => new Promise((done) => setImmediate(done));
const saved = () => secureStorage.read('account');

beforeEach(async () => {
  Global.account = new Account({ authorization: 't0ken', name: '张晓楠' });
  await Global.saveAccountInfo();
});

test('a slow save that ends after the sign-out does not store the account again', async () => {
  const { write } = secureStorage;
  let finish = () => {};
  jest.spyOn(secureStorage, 'write').mockImplementationOnce(async (key, text) => {
    await new Promise<void>((done) => {
      finish = done;
    });
    await write(key, text);
  });
  const steps = [Global.saveAccountInfo(), Global.deleteAccountInfo()];
  await settled();
  finish();
  expect(await Promise.all(steps)).toEqual([true, true]);
  expect(await saved()).toBeNull();
});

test('an account that could not be deleted is deleted at the next start', async () => {
  jest.spyOn(secureStorage, 'remove').mockRejectedValueOnce(new Error('locked'));
  expect(await Global.deleteAccountInfo()).toBe(false);
  expect(await saved()).toContain('t0ken');
  Global.account = new Account();
  await Global.init();
  expect(Global.account.isLoggedIn).toBe(false);
  await settled();
  expect(await saved()).toBeNull();
});
