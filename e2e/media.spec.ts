import type { Page } from '@playwright/test';
import { askAs } from '../local_platform/ask_as';
import { openArticle, save, text } from './editor';
import { button, expect, test } from './test';

const picture = (name: string, size = 13) => ({ name, mimeType: 'image/png', buffer: Buffer.alloc(size) });

async function chooseFromAlbum(page: Page, ...pictures: ReturnType<typeof picture>[]) {
  await text(page).click();
  if (!(await button(page, '相册').isVisible())) await button(page, '图片').tap();
  const choosing = page.waitForEvent('filechooser');
  await button(page, '相册').tap();
  await (await choosing).setFiles(pictures);
}

test('pictures from the album are uploaded and inserted in their order', async ({ signedIn: page, platform }) => {
  await openArticle(page);
  await page.getByPlaceholder('请输入标题').fill('雨后');
  const release = platform.hold('POST publish/media/add');
  await chooseFromAlbum(page, picture('a.png'), picture('b.png'));
  await expect(page.getByText('正在上传第1张图片')).toBeVisible();
  release();
  await expect(text(page).locator('img')).toHaveCount(2);
  const address = (number: number) => `${platform.address}/tarnel/v1/upload/${number}`;
  expect(platform.sent('publish/media/add').map(({ body }) => body)).toEqual([
    {
      alias: 'a.png',
      catalog: 'image/png',
      directory_id: 0,
      repository_id: expect.any(Number),
      size: 13,
      url: address(1),
    },
    {
      alias: 'b.png',
      catalog: 'image/png',
      directory_id: 0,
      repository_id: expect.any(Number),
      size: 13,
      url: address(2),
    },
  ]);
  const payload = await save(page, platform);
  expect(payload).toBe(`<p><img src="${address(1)}"><img src="${address(2)}"></p>`);
});

test('an upload continues after a lost connection; a refusal ends all uploads', async ({
  signedIn: page,
  platform,
  context,
}) => {
  test.slow();
  await openArticle(page);
  const release = platform.hold('PATCH /tarnel/v1/upload/*');
  await chooseFromAlbum(page, picture('a.png', 6 * 1024 * 1024));
  await expect.poll(() => platform.sent('PATCH *')).toHaveLength(1);
  await context.setOffline(true);
  release();
  await page.waitForTimeout(12_000); // the first tries take nine seconds, and more must follow
  await context.setOffline(false);
  await expect(text(page).locator('img')).toHaveCount(1);

  const refused = platform.hold('POST /tarnel/v1/upload/');
  await chooseFromAlbum(page, ...['b.png', 'c.png', 'd.png'].map((name) => picture(name)));
  platform.next('POST /tarnel/v1/upload/', { status: 403 });
  refused();
  await expect(page.getByText('上传失败')).toBeVisible();
  await expect(page.getByText('正在上传')).toBeHidden();
  await expect(text(page).locator('img')).toHaveCount(1);
  expect(platform.newsroom.uploads).toHaveLength(2);
});

test('pictures from the repository are inserted in the order of the taps', async ({ signedIn: page, platform }) => {
  const ask = askAs(platform, 'editor');
  const address = (alias: string) => `https://a.example/it's-${alias}`;
  for (const alias of ['a.png', 'b.png']) {
    const file = { alias, catalog: 'image', directory_id: 0, repository_id: 0, size: 13, url: address(alias) };
    await ask('publish/media/add', file);
  }
  await openArticle(page);
  await page.getByPlaceholder('请输入标题').fill('雨后');
  await text(page).click();
  await button(page, '图片').tap();
  await button(page, '资产库').tap();
  await page.getByRole('checkbox', { name: 'b.png' }).click();
  await page.getByRole('checkbox', { name: 'a.png' }).click();
  await button(page, '确定').click();
  await expect(text(page).locator('img')).toHaveCount(2);
  expect(platform.newsroom.uploads).toEqual([]);
  expect(await save(page, platform)).toBe(`<p><img src="${address('b.png')}"><img src="${address('a.png')}"></p>`);
});
