import { platform } from '~/tests/fresh_platform';
import { askAs } from './ask_as';

const ask = (path: string, body?: object) => askAs(platform, 'editor')(path, body);
const device = { platform: 'android', device: null, device_uuid: null, device_os: null, device_os_version: null };
const signIn = (account: string, password: string) =>
  ask('account/jwtauth', { account, password, appid: 1, site: 0, ...device });

test('an expired password must be replaced before the sign-in', async () => {
  const change = { account: 'expired', origin_password: 'newsroom', password: 'Letters4', c_password: 'Letters4' };
  expect((await signIn('expired', 'newsroom')).code).toBe(20025);
  expect((await ask('account/resetpwd', { ...change, password: 'Letters5' })).code).toBe(20009);
  expect((await ask('account/resetpwd', change)).code).toBe(0);
  expect((await signIn('expired', 'newsroom')).code).toBe(20005);
  expect(await signIn('expired', 'Letters4')).toMatchObject({ code: 0, data: { is_modifypwd: true } });
});

test('an SMS code can replace a forgotten password, but only once', async () => {
  const { tel } = platform.signIn('editor');
  await ask(`account/vcode?type=1&tel=${tel}`);
  const verify_code = platform.newsroom.codes.get(tel);
  const change = { tel, verify_code, new_password: 'Letters4', verify_password: 'Letters4' };
  expect((await ask('account/findpwd', { ...change, verify_code: '000000' })).code).toBe(20007);
  expect((await ask('account/findpwd', change)).code).toBe(0);
  expect((await signIn('editor', 'Letters4')).code).toBe(0);
  expect((await ask('account/findpwd', change)).code).toBe(20007);
});
