import type { Page } from '@playwright/test';
import { button, openArticle, save, text } from './editor';
import { expect, test } from './test';

const picture = (name: string) => ({ name, mimeType: 'image/png', buffer: Buffer.from(`picture ${name}`) });

async function chooseFromAlbum(page: Page, ...names: string[]) {
  await text(page).click();
  if (!(await button(page, '相册').isVisible())) await button(page, '图片').tap();
  const choosing = page.waitForEvent('filechooser');
  await button(page, '相册').tap();
  await (await choosing).setFiles(names.map(picture));
}

test('pictures from the album go up in their order and stand in the text', async ({ signedIn: page, platform }) => {
  await openArticle(page);
  await page.getByPlaceholder('请输入标题').fill('雨后');
  const release = platform.hold('POST publish/media/add');
  await chooseFromAlbum(page, 'a.png', 'b.png');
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

test('an upload outlasts a line that is gone for a while; one that is refused ends the run', async ({
  signedIn: page,
  platform,
}) => {
  await openArticle(page);
  platform.next('PATCH /tarnel/v1/upload/*', { drop: true });
  await chooseFromAlbum(page, 'a.png');
  await expect(text(page).locator('img')).toHaveCount(1);

  platform.next('POST /tarnel/v1/upload/', { status: 403 });
  await chooseFromAlbum(page, 'b.png', 'c.png', 'd.png');
  await expect(page.getByText('上传失败')).toBeVisible();
  await expect(page.getByText('正在上传')).toBeHidden();
  await expect(text(page).locator('img')).toHaveCount(1);
  expect(platform.newsroom.uploads).toHaveLength(2);
});
