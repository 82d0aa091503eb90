import { type Platform, startPlatform } from './server';

let platform: Platform;
beforeAll(async () => {
  platform = await startPlatform();
});
afterAll(() => platform.close());

async function post(path: string, body: object): Promise<{ code: number; data: unknown }> {
  const headers = { 'Content-Type': 'application/json' };
  const options = { method: 'POST', headers, body: JSON.stringify(body) };
  return (await (await fetch(`${platform.address}/vindrel/v1/${path}`, options)).json()) as never;
}
const device = { platform: 'android', device: null, device_uuid: null, device_os: null, device_os_version: null };
const signIn = (account: string, password: string) =>
  post('account/jwtauth', { account, password, appid: 1, site: 0, ...device });

test('an expired password lets nobody in until there is a new one', async () => {
  const change = { account: 'expired', origin_password: 'newsroom', password: 'Letters4', c_password: 'Letters4' };
  expect((await signIn('expired', 'newsroom')).code).toBe(20025);
  expect((await post('account/resetpwd', { ...change, password: 'Letters5' })).code).toBe(20009);
  expect((await post('account/resetpwd', change)).code).toBe(0);
  expect((await signIn('expired', 'newsroom')).code).toBe(20005);
  expect(await signIn('expired', 'Letters4')).toMatchObject({ code: 0, data: { is_modifypwd: true } });
});

test('a forgotten password is replaced with the code of an SMS, once', async () => {
  const { tel } = platform.signIn('editor');
  await fetch(`${platform.address}/vindrel/v1/account/vcode?type=1&tel=${tel}`);
  const verify_code = platform.newsroom.codes.get(tel);
  const change = { tel, verify_code, new_password: 'Letters4', verify_password: 'Letters4' };
  expect((await post('account/findpwd', { ...change, verify_code: '000000' })).code).toBe(20007);
  expect((await post('account/findpwd', change)).code).toBe(0);
  expect((await signIn('editor', 'Letters4')).code).toBe(0);
  expect((await post('account/findpwd', change)).code).toBe(20007);
});
