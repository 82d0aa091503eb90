import type { Page } from '@playwright/test';
import { personCalled } from '../local_platform/newsroom/newsroom';
import { discard } from '../local_platform/newsroom/pieces';
import { chooseAction, expect, menuOf, test } from './test';
import { pullDown } from './touch';

/** Opens the selector for pictures, and picks the first two of 素材 › 现场图片. */
async function pickTwo(page: Page): Promise<void> {
  await page.goto('/asset-selector-page?mediaType=image&selectedMediaCount=3&isSendApproval=0');
  for (const name of [/^素材/, /^现场图片/]) {
    await page.getByRole('button', { name }).first().click();
  }
  for (const at of [0, 1]) await page.getByRole('checkbox').nth(at).click();
  await expect(page.getByText('选择： (2)')).toBeVisible();
}

test('pictures are picked in folders and in a search, and not lost by going back', async ({
  signedIn: page,
  platform,
}) => {
  await pickTwo(page);
  const where = (folder: unknown) => `state__in:1|3,catalog:image,directory_id:${folder}`;
  expect(platform.sent('private/medias').at(0)?.query).toEqual({ where: where(0), limit: '10', offset: '0' });

  await page.getByRole('button', { name: '搜索' }).click();
  const field = page.getByPlaceholder('搜索');
  await field.press('Enter');
  await expect(page.getByText('搜索内容不能为空')).toBeVisible();
  await field.fill('没有这样的图');
  await field.press('Enter');
  await expect(page.getByText('搜索无内容')).toBeVisible();
  await field.fill('DSC');
  await field.press('Enter');
  await page.getByRole('checkbox', { checked: false }).first().click();
  await expect(page.getByText('选择： (3)').last()).toBeVisible();
  await page.getByRole('checkbox', { checked: false }).first().click();
  await expect(page.getByText('最多只能选择3项')).toBeVisible();
  // The phone's back button keeps the picked files, as the one in the app's bar does.
  await page.goBack();
  await expect(page.getByText('选择： (3)')).toBeVisible();
  for (const next of ['现场图片', '部门文件']) {
    await page.getByRole('button', { name: '返回' }).click();
    await expect(page.getByRole('button', { name: `${next}的更多操作` })).toBeVisible();
  }
  await page.getByRole('button', { name: '返回' }).click();
  await expect(page.getByText('是否放弃已选择的3项?')).toBeVisible();
  await page.getByRole('button', { name: '否', exact: true }).click();
  await expect(page.getByText('选择： (3)')).toBeVisible();
});

test('deleted files lose their ticks, also with their folder', async ({ signedIn: page, platform }) => {
  await pickTwo(page);
  const name = await page.getByRole('checkbox').first().getAttribute('aria-label');
  // On another device.
  const { newsroom } = platform;
  const person = personCalled(newsroom, 'editor');
  for (const piece of newsroom.piecesOf(person)) if (piece.alias === name) discard({ newsroom, person }, piece);
  await pullDown(page);
  await expect(page.getByText('选择： (1)')).toBeVisible();

  await page.getByRole('button', { name: '返回' }).click();
  await expect(menuOf(page, '现场图片')).toBeVisible();
  await chooseAction(page, '现场图片', '删除');
  await page.getByRole('dialog').getByRole('button', { name: '是' }).click();
  await expect(page.getByText('选择： (0)')).toBeVisible();
});

test('发起审批 leads from the manuscript to its columns and to its settings', async ({ signedIn: page }) => {
  await page.goto('/');
  await page.getByRole('button', { name: '新建' }).click();
  await page.getByRole('dialog').getByRole('button', { name: '发起审批' }).click();
  await page.getByRole('button', { name: '确定' }).click();
  await expect(page.getByText('最少选择1项')).toBeVisible();
  // Only one can be picked: a tap on another moves the choice.
  const manuscripts = page.getByRole('radio');
  for (const at of [0, 1]) await manuscripts.nth(at).click();
  await expect(page.getByRole('radio', { checked: true })).toHaveCount(1);
  await expect(manuscripts.nth(1)).toBeChecked();
  await page.getByRole('button', { name: '确定' }).click();
  await page.getByRole('button', { name: '青澜日报' }).click();
  await page.getByRole('checkbox').first().click();
  await page.getByRole('button', { name: '要闻' }).click();
  await page.getByRole('checkbox', { name: '时政' }).click();
  await expect(page.getByText('已选栏目：2')).toBeVisible();
  await page.goBack();
  await expect(page.getByRole('checkbox').first()).toBeChecked();
  await page.getByRole('button', { name: '确定' }).last().click();
  await expect(page.getByText('填写稿签')).toBeVisible();
});
