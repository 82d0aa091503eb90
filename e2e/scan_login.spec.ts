import type { Page } from '@playwright/test';
import { encode } from 'uqr';
import { expect, test } from './test';

/** Replaces the camera with one that films this code, and opens the scanner. The returned function changes the code. */
async function camera(page: Page, text: string) {
  const matrixOf = (code: string) => encode(code, { border: 4 }).data;
  await page.context().grantPermissions(['camera']);
  await page.addInitScript((first) => {
    const canvas = Object.assign(document.createElement('canvas'), { width: 640, height: 640 });
    const paint = canvas.getContext('2d') as CanvasRenderingContext2D;
    const shown = Object.assign(window, { shown: first });
    setInterval(() => {
      const cell = 640 / shown.shown.length;
      paint.fillStyle = '#fff';
      paint.fillRect(0, 0, 640, 640);
      paint.fillStyle = '#000';
      for (const [y, row] of shown.shown.entries())
        for (const [x, dark] of row.entries()) if (dark) paint.fillRect(x * cell, y * cell, cell + 1, cell + 1);
    }, 50);
    navigator.mediaDevices.getUserMedia = async () => canvas.captureStream(20);
  }, matrixOf(text));
  await page.goto('/scan-scanPage');
  return (next: string) => page.evaluate((shown) => void Object.assign(window, { shown }), matrixOf(next));
}

test('a person signs in to the web console with the phone', async ({ signedIn: page, platform }) => {
  platform.newsroom.consoleKeys.set('k 1+2', 'shown');
  await camera(page, 'qrcode_login:k 1+2');
  await expect(page.getByText('登录zuv后台')).toBeVisible();
  await page.getByRole('button', { name: '登录', exact: true }).click();
  await expect(page.getByText('登录成功')).toBeVisible();
  await expect(page.getByText('登录zuv后台')).toBeHidden();
  expect(platform.newsroom.consoleKeys.get('k 1+2')).toBe('confirmed');
  expect(platform.sent('mobile/qrcode/login')).toHaveLength(1);
});

test('a refused code shows the reason, and the next code is read', async ({ signedIn: page, platform }) => {
  platform.newsroom.consoleKeys.set('new', 'shown');
  const show = await camera(page, 'qrcode_login:old');
  await expect(page.getByText('二维码已失效，请刷新后重试')).toBeVisible();
  await show('qrcode_login:new');
  await expect(page.getByText('登录zuv后台')).toBeVisible();
  // The key is lost after a reload, so the question is not shown again.
  await page.reload();
  await expect(page.getByRole('tab', { name: '订阅' })).toBeVisible();
  await expect(page.getByText('登录zuv后台')).toBeHidden();
});

test('a code that is not from the console closes the scanner and is not sent', async ({ signedIn: page, platform }) => {
  await camera(page, 'https://www.example.com/');
  await expect(page.getByText('扫码仅支持zuv后台扫码登录')).toBeVisible();
  await expect(page.getByText('扫码', { exact: true })).toBeHidden();
  expect(platform.sent('mobile/qrcode/login')).toEqual([]);
});

test('a failed confirmation shows the reason and can be repeated', async ({ signedIn: page, platform }) => {
  platform.newsroom.consoleKeys.set('key', 'shown');
  await camera(page, 'qrcode_login:key');
  const confirm = page.getByRole('button', { name: '登录', exact: true });
  for (const [reply, said] of [
    [{ data: { status: 0, message: '该账号已停用' } }, '该账号已停用'],
    [{ data: {} }, '登录请求失败'],
    [{ code: 500, data: null, message: '服务繁忙' }, '服务繁忙'],
    [{ code: 40003, data: { status: 0, message: '请先绑定手机号' }, message: '' }, '请先绑定手机号'],
    [{ data: null, message: '' }, '登录请求失败'],
    [{ drop: true }, '没有收到回应，可能已经成功'],
  ] as const) {
    platform.next('POST mobile/qrcode/confirm', reply);
    await confirm.click();
    await expect(page.getByText(said)).toBeVisible();
    await expect(page.getByText('登录成功')).toBeHidden();
  }
  // The console may be signed in already.
  await confirm.click();
  await expect(page.getByText('上一次可能已经成功，仍要再试一次吗？')).toBeVisible();
  await page.getByRole('button', { name: '否' }).click();
  await page.getByText('取消登录').click();
  await expect(confirm).toBeHidden();
});
