import type { Page, WebSocket } from '@playwright/test';
import { expect, test } from './test';

/** What has come over the page's sockets so far; those that `reload` opens included. */
async function listen(page: Page) {
  const sockets: WebSocket[] = [];
  const notices: unknown[] = [];
  page.on('websocket', (socket) => {
    sockets.push(socket);
    socket.on('framereceived', ({ payload }) => notices.push(JSON.parse(String(payload))));
  });
  await page.reload();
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
