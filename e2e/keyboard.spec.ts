import type { Locator, Page } from '@playwright/test';
import { waiting } from './approver';
import { text } from './editor';
import { button, expect, test } from './test';

/** Presses Tab, or Shift and Tab, until the control has the focus, and then `key`. */
async function press(page: Page, control: Locator, key = 'Enter', tab = 'Tab'): Promise<void> {
  await expect(async () => {
    await page.keyboard.press(tab);
    await expect(control).toBeFocused({ timeout: 1 });
  }).toPass({ intervals: [0] });
  await page.keyboard.press(key);
}

test('with the keyboard alone, an editor signs in, writes an article and opens its settings', async ({ page }) => {
  test.slow();
  await page.goto('/');
  await press(page, page.getByLabel('账号'), 'e');
  await page.keyboard.type('ditor');
  await press(page, page.getByLabel('密码'), 'n');
  await page.keyboard.type('ewsroom');
  await page.keyboard.press('Enter');
  await expect(page).toHaveTitle('订阅');

  await press(page, page.getByRole('tab', { name: '内容库' }), 'Space');
  await expect(page).toHaveTitle('内容库');
  await press(page, page.getByRole('button', { name: '筛选，最近' }));
  await press(page, page.getByRole('radio', { name: '全部' }), 'Space');
  await expect(page.getByRole('group', { name: '内容库' })).toBeFocused();

  await press(page, button(page, '新建'));
  await expect(page.getByRole('dialog', { name: '新建' })).toBeFocused();
  await page.keyboard.press('Tab');
  await expect(button(page, '发起审批')).toBeFocused();
  await press(page, button(page, '新闻模版'));
  await expect(text(page)).toBeVisible();
  await press(page, page.getByPlaceholder('请输入标题'), 'A');
  await page.keyboard.press('Tab');
  await page.keyboard.type('The river rose.');
  await press(page, button(page, '对齐'));
  await press(page, button(page, '居中'));
  await expect(text(page).getByText('The river rose.')).toHaveCSS('text-align', 'center');

  await press(page, button(page, '保存'));
  await expect(page.getByText('保存成功')).toBeVisible();
  await press(page, button(page, '下一步'));
  await expect(page).toHaveTitle('填写稿签');
  const cover = page.getByRole('radio', { name: '大图' });
  await press(page, cover, 'Space');
  await expect(cover).toBeChecked();
});

test('the Tab key reaches the controls around a list before its rows, which may have no end', async ({
  signedIn: page,
}) => {
  const focused = page.locator(':focus');
  for (const [address, control] of [
    ['/', page.getByRole('tab', { name: '通讯录' })],
    ['/', button(page, '新建')],
    ['/content-repo', page.getByRole('button', { name: '筛选' })],
    ['/workbench-batch?repo_id=0', button(page, '通过')],
    ['/asset-selector-page?mediaType=image', button(page, '确定')],
    ['/subscribe-subscribeConfigListPage', button(page, '返回')],
  ] as const) {
    await page.goto(address);
    await expect(page.locator('[data-index]').last()).toBeVisible();
    await press(page, focused.and(control).or(page.locator('[data-index] :focus')), 'Shift');
    await expect(control).toBeFocused();
  }
});

for (const [device, isMobile] of [
  ['with a mouse the user can type again', false],
  ['on a phone the keyboard closes, since it would cover the message', true],
] as const)
  test.describe(() => {
    test.use({ isMobile, hasTouch: isMobile });
    test(`after a wrong password: ${device}`, async ({ page }) => {
      await page.goto('/');
      await page.getByLabel('账号').fill('editor');
      const password = page.getByLabel('密码');
      await password.fill('wrong');
      await password.press('Enter');
      await expect(page.getByText('密码错误')).toBeVisible();
      await expect(page.locator('input:focus')).toHaveCount(isMobile ? 0 : 1);
    });
  });

test('the name of a folder is read when it opens, and after going back that of the page', async ({
  signedIn: page,
}) => {
  await page.goto('/asset-selector-page?mediaType=image');
  await press(page, page.getByRole('button', { name: /^素材/ }).first());
  await expect(page.getByRole('group', { name: '素材' })).toBeFocused();
  await press(page, button(page, '返回'));
  await expect(page.getByRole('group', { name: '内容库' })).toBeFocused();
});

test('screen readers say the name of a contact once', async ({ signedIn: page }) => {
  await page.goto('/search-GlobalSearchPage');
  await page.getByPlaceholder('搜索').fill('李婉');
  await page.keyboard.press('Enter');
  await expect(page.getByRole('button', { name: '李婉清', exact: true })).toBeVisible();
});

test.describe('an approver with a keyboard', () => {
  test.use({ account: 'approver' });

  test('returns to the same row of the list, or to the next one if it has gone', async ({
    signedIn: page,
    platform,
  }) => {
    const [, second, third] = waiting(platform).map(({ name }) => page.getByRole('button', { name }).first());
    if (!second || !third) throw new Error('the newsroom has too few approvals');
    await page.goto('/approval');
    await press(page, page.getByRole('tab', { name: /抄送/ }), 'Space');
    await expect(page.getByRole('tab', { selected: true })).toHaveText(/抄送/);
    await press(page, page.getByRole('tab', { name: /待审批/ }), 'Space', 'Shift+Tab');
    await expect(second).toBeInViewport();

    const reject = page.getByRole('button', { name: '驳回' }).nth(1);
    await press(page, reject);
    const dialog = page.getByRole('dialog', { name: waiting(platform)[1]?.name ?? '' });
    await expect(dialog.getByLabel('驳回意见')).toBeFocused();
    await page.keyboard.press('Escape');
    await expect(dialog).toHaveCount(0);
    await expect(reject).toBeFocused();

    await press(page, second, 'Enter', 'Shift+Tab');
    await expect(page).toHaveTitle('审批详情');
    await press(page, page.getByRole('button', { name: '同意' }));
    await expect(page).toHaveTitle('审批');
    await expect(third).toBeFocused();
  });

  test('goes on to the next card after a decision in the list', async ({ signedIn: page, platform }) => {
    const third = waiting(platform)[2]?.name ?? '';
    await page.goto('/approval');
    await press(page, page.getByRole('button', { name: /^同意/ }).nth(1));
    await expect(page.getByRole('button', { name: third }).first()).toBeFocused();
  });
});
