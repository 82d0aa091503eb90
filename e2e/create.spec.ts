import { expect, test } from './test';

test('something new begins from every tab', async ({ signedIn: page }) => {
  await page.getByRole('button', { name: '新建' }).click();
  const sheet = page.getByRole('dialog');
  await expect(sheet.getByRole('button')).toHaveText([
    '发起审批',
    '发H5',
    '发直播',
    '新闻模版',
    '图集模版',
    '视频模版',
    '小视频模版',
  ]);

  await sheet.getByRole('button', { name: '新闻模版' }).click();
  await expect(page).toHaveURL('/doc-news');
  await page.goBack();
  await sheet.getByRole('button', { name: '发起审批' }).click();
  await expect(page).toHaveURL('/asset-selector-page?mediaType=doc&isSendApproval=1');
  await page.goBack();
  await expect(page).toHaveURL('/');
  await expect(sheet).toBeHidden();
});
