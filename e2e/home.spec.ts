import { expect, test } from './test';

test('after the sign-in the home page sends all its requests', async ({ signedIn: page, platform }) => {
  await page.goto('/');
  await expect(page.getByRole('tab', { name: '订阅' })).toBeVisible();
  await expect.poll(() => platform.sent('notice/jpushregister')).toHaveLength(1);
  expect(platform.sent('system/version')[0]?.query).toEqual({ platform: 'android', version: '2.3.1' });
  expect(platform.sent('user/self/info')[0]?.query).toEqual({});
  expect(platform.sent('repository/info')[0]?.query).toEqual({ type: 'private' });
  expect(platform.sent('notice/jpushregister')[0]?.body).toEqual({ registration_id: expect.stringMatching(/^\w+$/) });
});

test('the plus button offers all kinds of new content', async ({ signedIn: page }) => {
  await page.goto('/');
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

  await sheet.getByRole('button', { name: '发H5' }).click();
  await expect(page).toHaveURL('/doc-h5-new');
  await page.goBack();
  await sheet.getByRole('button', { name: '发起审批' }).click();
  await expect(page).toHaveURL('/asset-selector-page?mediaType=doc&isSendApproval=1');
  await page.goBack();
  await expect(page).toHaveURL('/');
  await expect(sheet).toBeHidden();
});
