import { Account } from './account';
import { ByPhoneFindWdModel } from './by_sms_find_model';
import { GetUserInfo } from './get_userinfo_model';

test('an account keeps its 17 keys in their order, and counts as signed in if it has a token', () => {
  const keys = Object.keys(new Account().toJson());
  expect(keys).toHaveLength(17);
  expect([keys[0], keys[16]]).toEqual(['token', 'repositoryId']);
  expect(Account.fromJson(new Account().toJson()).isLoggedIn).toBe(false);
  expect(Account.fromJson({ token: '' }).isLoggedIn).toBe(false);
  expect(Account.fromJson({ token: 't' }).isLoggedIn).toBe(true);
});

test('the request for a new password leaves out empty values', () => {
  const request = new ByPhoneFindWdModel({ tel: '1', verifyCode: '2', newPassword: '3', verifyPassword: '' });
  expect(request.toJson()).toEqual({ tel: '1', verify_code: '2', new_password: '3' });
});

test('a profile without an id is empty', () => {
  expect(GetUserInfo.fromJson({}).isEmpty).toBe(true);
  expect(GetUserInfo.fromJson({ id: 0 }).isEmpty).toBe(false);
});
