import { once } from 'node:events';
import { WebSocket } from 'ws';
import { errorReports } from '~/device/system/error_reports';
import { type Platform, startPlatform } from './server';

let platform: Platform;
let token: string;
beforeAll(async () => {
  platform = await startPlatform();
});
beforeEach(() => {
  platform.reset();
  ({ token } = platform.signIn('editor'));
});
afterAll(() => platform.close());

const headers = () => ({ Authorization: token, 'Content-Type': 'application/json' });
const get = (path: string) => fetch(`${platform.address}/vindrel/v1/${path}`, { headers: headers() });
const post = (path: string, body: object | string) =>
  fetch(`${platform.address}/vindrel/v1/${path}`, {
    method: 'POST',
    headers: headers(),
    body: typeof body === 'string' ? body : JSON.stringify(body),
  });

test.each([
  ['an unknown parameter', () => get('repository/info?type=private&page=1'), 'page is not known'],
  ['a missing one', () => get('repository/info'), 'type must be private or pub or mp'],
  ['a wrong type', () => post('user/self/update', { alias: 7, domain_id: 1 }), 'alias must be text?'],
  ['a number as text', () => post('user/self/update', { alias: '晓楠', domain_id: '1' }), 'domain_id must be int'],
  ['a body in the address', () => post('user/self/update?alias=x', { domain_id: 1 }), 'alias must travel in the body'],
  ['no JSON', () => post('user/self/update', 'alias=x'), 'the body is no JSON object'],
  ['an unknown path', () => get('user/self/infos'), 'no such path'],
  ['a wrong method', () => post('user/self/info', {}), 'wrong method'],
])('%s is refused and noted', async (_, send, reason) => {
  const reply = await send();
  expect(reply.status).toBeGreaterThanOrEqual(400);
  expect(await reply.json()).toMatchObject({ message: reason });
  expect(platform.faults).toEqual([expect.stringContaining(`: ${reason}`)]);
});

test('planned replies are sent once, in order, and do not count as faults', async () => {
  platform.next('GET user/self/info', { status: 401, code: 20006 });
  platform.next('user/*', { drop: true });
  platform.next('*', { body: '<html>' });
  platform.next('*', { data: '' });
  expect((await get('user/self/info')).status).toBe(401);
  await expect(get('user/self/info').then((reply) => reply.text())).rejects.toThrow();
  expect(await (await get('user/self/info')).text()).toBe('<html>');
  expect(await (await get('user/self/info')).json()).toMatchObject({ code: 0, data: '' });
  expect(await (await get('user/self/info')).json()).toMatchObject({ data: { uid: 'u1001' } });
  expect(platform.faults).toEqual([]);
});

test('a held request only changes the newsroom after it is released', async () => {
  const letGo = platform.hold('POST user/self/update');
  const reply = post('user/self/update', { alias: '新名字', domain_id: 1 });
  while (platform.sent('user/self/update').length === 0) await get('user/self/info');
  expect(platform.newsroom.people[0]?.alias).not.toBe('新名字');
  letGo();
  expect((await reply).status).toBe(200);
  expect(platform.newsroom.people[0]?.alias).toBe('新名字');
  expect(platform.sent('POST user/*')).toMatchObject([{ body: { alias: '新名字', domain_id: 1 } }]);
});

test('notices are only sent to the right person, on phones and in browsers', async () => {
  const address = `${platform.address.replace('http', 'ws')}/vindrel/v1/subscribe/ws`;
  const phone = new WebSocket(address, { headers: headers() });
  const browser = new WebSocket(address, ['authorization', platform.signIn('chief').token]);
  const stranger = new WebSocket(address, { headers: { Authorization: 'nobody' } });
  const refused = once(stranger, 'error');
  await Promise.all([once(phone, 'open'), once(browser, 'open')]);
  expect(String((await refused)[0])).toContain('401');
  const arrived = once(browser, 'message');
  const [editor, , chief] = platform.newsroom.people;
  expect(platform.notify({ count: 1 }, chief)).toBe(1);
  expect(String((await arrived)[0])).toBe('{"count":1}');
  expect(platform.notify({ count: 2 }, editor)).toBe(1);
  expect(platform.notify({ count: 3 })).toBe(2);
});

test('reports of the app can be read', async () => {
  errorReports.start(`http://key@${new URL(platform.address).host}/1`);
  errorReports.setTags({ userId: 'u1001' });
  errorReports.send('登录-更新密码-报错', [{ url: 'account/findpwd' }]);
  while (platform.reports.length === 0) await get('user/self/info');
  const extra = { parameters: [{ url: 'account/findpwd' }] };
  expect(platform.reports).toMatchObject([{ message: '登录-更新密码-报错', tags: { userId: 'u1001' }, extra }]);
});
