import type { Page, WebSocket } from '@playwright/test';
import { personCalled } from '../local_platform/newsroom/newsroom';
import { expect, keepAccount, signIn, test } from './test';

/** Reloads the page, and collects its sockets and the notices that they receive from then on. */
async function listen(page: Page) {
  const sockets: WebSocket[] = [];
  const notices: unknown[] = [];
  page.on('websocket', (socket) => {
    sockets.push(socket);
    socket.on('framereceived', ({ payload }) => notices.push(JSON.parse(String(payload))));
  });
  await page.goto('/');
  return { sockets, notices };
}

async function connectBy(page: Page, connectionType: 'wifi' | 'cellular4g') {
  const browser = await page.context().newCDPSession(page);
  const line = { offline: false, latency: 1, downloadThroughput: -1, uploadThroughput: -1 };
  await browser.send('Network.emulateNetworkConditions', { ...line, connectionType });
}

test('notices arrive by mobile data, and again after the network was lost', async ({ signedIn: page, platform }) => {
  await connectBy(page, 'wifi');
  const { sockets, notices } = await listen(page);
  await expect.poll(() => platform.notify('by Wi-Fi')).toBe(1);

  await connectBy(page, 'cellular4g');
  await expect(page.getByText('当前使用移动网络数据')).toBeVisible();
  await expect.poll(() => sockets.length).toBe(2);
  await expect.poll(() => platform.notify('by mobile data')).toBe(1);

  await page.context().setOffline(true);
  await expect(page.getByText('请检查网络设置')).toBeVisible();
  platform.hangUp();
  await page.context().setOffline(false);
  await expect.poll(() => platform.notify('after the gap')).toBe(1);
  expect(sockets).toHaveLength(3);
  await expect.poll(() => notices).toEqual(['by Wi-Fi', 'by mobile data', 'after the gap']);
});

test('the app works without live notices when a browser cannot send the token', async ({ page, platform }) => {
  const account = platform.signIn('editor');
  const token = 'a/b c=';
  platform.newsroom.sessions.set(token, personCalled(platform.newsroom, 'editor'));
  await keepAccount(page, { ...account, token });
  await page.goto('/');
  await page.getByRole('tab', { name: '审批' }).click();
  await expect(page.getByRole('tab', { name: '已发起' })).toBeVisible();
});

test('a broken notice connection is restored automatically', async ({ page, platform }) => {
  await page.clock.install();
  await keepAccount(page, platform.signIn('editor'));
  await page.goto('/');
  await expect.poll(() => platform.notify('first')).toBe(1);
  platform.hangUp();
  await expect.poll(() => platform.notify('lost')).toBe(0);
  await expect
    .poll(async () => {
      await page.clock.runFor(5_000);
      return platform.notify('second');
    })
    .toBe(1);
});

test('a broken notice connection is restored when the app is opened again', async ({ signedIn: page, platform }) => {
  await page.goto('/');
  await expect.poll(() => platform.notify('first')).toBe(1);
  platform.hangUp();
  await expect
    .poll(async () => {
      await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
      return platform.notify('second');
    })
    .toBe(1);
});

test('notices and late replies for one person do not reach the next one', async ({ signedIn: page, platform }) => {
  const [editor, approver] = ['editor', 'approver'].map((name) => personCalled(platform.newsroom, name));
  const calls = ['user/self/info', 'repository/info'];
  const answered = () => calls.map((call) => page.waitForResponse((response) => response.url().includes(call)));
  const asked = () => calls.map((call) => platform.sent(call).length);
  await page.goto('/');
  await expect.poll(asked).toEqual([1, 1]);
  const [answerProfile, answerSpace] = calls.map((call) => platform.hold(call));
  await page.reload();
  await expect.poll(asked).toEqual([2, 2]);

  platform.next('GET approval/*', { status: 401, code: 20012 });
  await page.getByRole('tab', { name: '审批' }).click();
  await expect(page.getByText('登录信息过期或失效，重新登录')).toBeVisible();
  expect(platform.notify('for the editor', editor)).toBe(0);
  const own = answered();
  await signIn(page, 'approver');
  await Promise.all(own);
  await expect.poll(() => platform.notify('for the approver', approver)).toBe(1);

  const late = answered();
  answerProfile?.();
  await late[0];
  await page.waitForTimeout(300); // until the app has handled it
  for (const [token, person] of platform.newsroom.sessions) {
    if (person === editor) platform.newsroom.sessions.delete(token);
  }
  answerSpace?.();
  expect((await late[1])?.status()).toBe(401);
  await expect(page.getByRole('tab', { name: '订阅' })).toBeVisible();
  const saved = await page.evaluate(() => localStorage.getItem('secure:account'));
  expect(JSON.parse(saved ?? '{}')).toMatchObject({ name: approver?.name, repositoryId: approver?.repository_id });
});
