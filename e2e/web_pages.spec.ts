import type { Page } from '@playwright/test';
import type { Platform } from '../local_platform/server';
import { expect, test } from './test';

const h5 = (page: Page) => page.frameLocator('iframe');
const overlay = (page: Page) => page.getByRole('progressbar', { name: '请稍候' });
const failed = (page: Page) => page.getByRole('button', { name: '重试' });

/** Opens any web page in the place of the help page, whose address comes from the platform. */
function openPage(page: Page, platform: Platform, address: string) {
  platform.always('GET system/help', { data: new URL(address, `${platform.address}/vindrelh5/`).href });
  return page.goto('/personalInfo-help');
}

test('the privacy policy and the help page are read inside the app', async ({ signedIn: page }) => {
  await page.goto('/personalInfo-privacy');
  await expect(h5(page).getByRole('heading', { name: '隐私政策' })).toBeVisible();
  await page.goto('/personalInfo-help');
  await h5(page).getByText('忘记密码怎么办？').click();
  await expect(h5(page).getByText('用绑定的手机号收取验证码')).toBeVisible();
  await expect(overlay(page)).toBeHidden();
  await page.getByRole('button', { name: '返回' }).click();
  await expect(page.locator('iframe')).toHaveCount(0);
});

test('a web page can send all commands, but only learns about the device', async ({ signedIn: page, platform }) => {
  await openPage(page, platform, 'bridge.html');
  const answer = h5(page).getByRole('status');
  const commands = h5(page).getByRole('group', { name: '命令' }).getByRole('button');
  await expect(commands).toHaveCount(15);
  for (const command of await commands.all()) {
    const name = await command.innerText();
    await command.click();
    await expect(answer).toContainText(name === 'deviceGetInfo' ? '"device": "浏览器"' : `已发出 ${name}`);
  }
  await h5(page).getByRole('button', { name: 'enterFullscreenMode' }).click();
  await expect(answer).toHaveText('enterFullscreenMode → null');
  await expect(overlay(page)).toBeHidden();
});

test("links open in the app or in the system, or show why they can't", async ({ signedIn: page, platform }) => {
  await openPage(page, platform, 'bridge.html');
  await h5(page).getByRole('link', { name: '邮件' }).click();
  await h5(page).getByRole('link', { name: '平台的网页' }).click();
  await expect(h5(page).getByRole('heading', { name: '有什么可以帮您？' })).toBeVisible();
  await openPage(page, platform, 'https://www.example.com/');
  await expect(page.getByText('浏览器版无法在应用内打开')).toBeVisible();
  await expect(overlay(page)).toBeHidden();
});

test('the loading sign disappears when a web page loads, fails or is left', async ({ signedIn: page, platform }) => {
  await openPage(page, platform, 'missing.html');
  await expect(failed(page)).toBeVisible();
  await expect(overlay(page)).toBeHidden();

  platform.always('GET /vindrelh5/help.html', { drop: true }); // `always`, because a browser tries twice
  await openPage(page, platform, 'help.html');
  await expect(failed(page)).toBeVisible();
  await expect(overlay(page)).toBeHidden();
  platform.always('GET /vindrelh5/help.html', {});
  await failed(page).click();
  await expect(h5(page).getByText('忘记密码怎么办？')).toBeVisible();
  await expect(overlay(page)).toBeHidden();

  const release = platform.hold('GET /vindrelh5/help.html');
  await openPage(page, platform, 'help.html');
  await expect(overlay(page)).toBeVisible();
  await page.getByRole('button', { name: '返回' }).click();
  await expect(overlay(page)).toBeHidden();
  release();
});

test('a slow web page is shown even if some of its files never load', async ({ signedIn: page, platform }) => {
  await page.clock.install();
  const release = platform.hold('GET /vindrelh5/style.css');
  const comes = platform.hold('GET /vindrelh5/help.html');
  await openPage(page, platform, 'help.html');
  await expect(page.locator('iframe')).toBeAttached(); // the app requests the page's address first
  await page.clock.fastForward(15_000);
  await expect(overlay(page)).toBeHidden();
  await expect(failed(page)).toBeVisible();
  comes();
  await expect(failed(page)).toBeHidden();
  await expect(h5(page).getByText('忘记密码怎么办？')).toBeVisible();
  release();
});
