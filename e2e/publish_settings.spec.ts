import type { Page } from '@playwright/test';
import { publicationCalled, withSettings } from '../local_platform/newsroom/publications';
import type { Platform } from '../local_platform/server';
import { latestPiece, store } from './editor';
import { button, expect, signIn, test } from './test';

/** Creates a manuscript with these stored settings, and opens its publish settings as a user does. */
async function openSettings(page: Page, platform: Platform, settings?: object): Promise<void> {
  const payload = JSON.stringify({ real_url: 'https://a.example/lights', source: '文旅局' });
  const hashid = await store(platform, { series: 'h5', alias: '灯会地图', payload });
  Object.assign(latestPiece(platform), { settings });
  await page.goto(`/doc-h5-new?hashid=${hashid}`);
  await button(page, '保存').click();
  await expect(page.getByText('保存成功')).toBeVisible();
  await button(page, '下一步').click();
  await expect(page.getByText('填写稿签')).toBeVisible();
}

const saved = (platform: Platform) =>
  platform.sent('POST media/repo/*').map(({ body }) => (body as { meta: Record<string, string> }).meta);

const full = { title: '灯会地图', source: '新华社', summary: '今晚去哪儿看灯', keywords: '灯会', author: '甲,乙' };

test('saving marks all missing fields and scrolls to the first one', async ({ signedIn: page, platform }) => {
  await openSettings(page, platform);
  await page.getByText('视频广告').scrollIntoViewIfNeeded();
  await button(page, '保存').click();
  const faults = page.getByRole('alert');
  await expect(faults).toHaveText(['请输入主标题', '请输入来源名称', '请输入摘要']);
  await expect(faults.first()).toBeInViewport();

  await page.getByLabel('主标题').fill('灯会地图');
  await button(page, '选择来源').click();
  await page.getByRole('radio', { name: '齐鲁网' }).click();
  await expect(page.getByLabel('来源名称')).toHaveValue('齐鲁网');
  await page.getByLabel('摘要').fill('今晚去哪儿看灯');
  await button(page, '保存').click();
  await expect(page.getByText('请设置关键词')).toBeVisible();
  await expect(page.getByLabel('关键词')).toBeInViewport();
  await page.getByLabel('关键词').fill('灯会');
  await button(page, '添加').click();
  await expect(button(page, '发布')).toBeDisabled();
  await button(page, '保存').click();
  await expect(page.getByText('保存成功，请发布')).toBeVisible();
  expect(saved(platform)).toMatchObject([{ title: '灯会地图', source: '齐鲁网', keywords: '灯会' }]);
  await expect(button(page, '发布')).toBeEnabled();
});

test('typed authors and keywords are added by Enter, 保存 or a tap elsewhere', async ({ signedIn: page, platform }) => {
  await openSettings(page, platform, full);
  const field = page.getByRole('textbox', { name: '作者' });
  await field.fill('丙');
  await page.getByText('封面', { exact: true }).click();
  await expect(button(page, '删除 丙')).toBeVisible();
  await expect(field).toBeFocused();
  await field.fill('丁');
  await field.press('Enter');
  await field.press('Enter');
  await expect(page.getByText('作者不能为空')).toBeVisible();
  await button(page, '删除 甲').dblclick();
  await field.fill('戊');
  await page.getByLabel('关键词').fill('夜市');
  await button(page, '保存').click();
  await expect(page.getByText('保存成功，请发布')).toBeVisible();
  expect(saved(platform)).toMatchObject([{ author: '乙,丙,丁,戊', keywords: '灯会,夜市' }]);
});

test('chosen editors keep the order of the taps, and are ticked the next time', async ({
  signedIn: page,
  platform,
}) => {
  await openSettings(page, platform, { ...full, flow_editor: '早班,晚班' });
  const [first = '', second = ''] = platform.newsroom.people.slice(3, 5).map(({ alias }) => alias);
  platform.next('GET account/aliases/flow', { drop: true });
  await button(page, '选择流程编辑').click();
  await button(page, '重试').click();
  await page.getByRole('checkbox', { name: second }).click();
  await page.getByPlaceholder('搜索').fill(first);
  await page.getByPlaceholder('搜索').press('Enter');
  await expect(page.getByRole('checkbox')).toHaveCount(1);
  await page.getByRole('checkbox', { name: first }).click();
  await button(page, '确定').click();
  await expect(button(page, '删除 早班')).toBeHidden();
  await button(page, '保存').click();
  await expect(page.getByText('保存成功，请发布')).toBeVisible();
  expect(saved(platform)).toMatchObject([{ flow_editor: `${second},${first}` }]);

  await button(page, `删除 ${second}`).click();
  await button(page, '选择流程编辑').click();
  await expect(page.getByRole('checkbox', { name: first })).toBeChecked();
  await expect(page.getByRole('checkbox', { name: second })).not.toBeChecked();
});

test('settings that did not load can be retried, and survive a reload', async ({ signedIn: page, platform }) => {
  const release = platform.hold('GET other/emojigroup');
  platform.next('GET media/repo/*', { drop: true });
  await openSettings(page, platform, full);
  await expect.poll(() => platform.sent('GET media/repo/*').length).toBe(1);
  await expect(page.getByLabel('请稍候').last()).toBeVisible();
  release();
  await expect(page.getByText('数据错误')).toBeVisible();
  await button(page, '重试').click();
  await expect(page.getByLabel('主标题')).toHaveValue('灯会地图');
  await page.reload();
  await expect(page.getByLabel('主标题')).toHaveValue('灯会地图');
});

test('typed settings are kept if the session ends', async ({ signedIn: page, platform }) => {
  await openSettings(page, platform, full);
  await page.getByLabel('主标题').fill('灯会地图上线');
  await page.getByRole('switch', { name: '原创声明' }).click();
  platform.next('POST media/repo/*', { status: 401, code: 20012 });
  await button(page, '保存').click();
  await signIn(page, 'editor');
  await expect(page.getByLabel('主标题')).toHaveValue('灯会地图上线');
  await button(page, '保存').click();
  await expect(page.getByText('保存成功，请发布')).toBeVisible();
  expect(saved(platform).at(-1)).toMatchObject({ ...full, title: '灯会地图上线', statement: 'true' });
  await button(page, '返回').click();
  await expect(page.getByRole('tab', { name: '订阅' })).toBeVisible();
});

test('a changed title of a publication is shown in the list of its category', async ({ signedIn: page, platform }) => {
  await page.goto('/');
  await page.getByRole('tab', { name: '内容库' }).click();
  await page.getByRole('button', { name: /^(我的内容|青澜.报)$/ }).click();
  await page.getByRole('radio', { name: '青澜日报' }).click();
  for (const category of [/^要闻/, /^时政/]) await page.getByRole('button', { name: category }).last().click();
  const menus = page.getByRole('button', { name: /的更多操作$/ }).locator('visible=true');
  await menus.first().click();
  await button(page, '编辑稿签').click();
  await page.getByLabel('主标题').fill('江边灯会今晚开放');
  await button(page, '选择流程编辑').click();
  await expect(page.getByRole('checkbox').first()).toBeVisible();
  await page.goBack();
  await expect(page.getByLabel('主标题')).toHaveValue('江边灯会今晚开放');
  const id = Number(platform.sent('GET media/commit/meta')[0]?.query['id']);
  const publication = publicationCalled(platform.newsroom, id);
  publication.content = withSettings(publication.content, { summary: '同事改过的摘要', guide: '同事写的导读' });
  platform.next('POST media/update/media/category', { code: 500, message: '' });
  await button(page, '保存').click();
  await expect(page.getByText('提交失败，请重试！')).toBeVisible();
  await button(page, '保存').dblclick();
  await expect(page.getByText('修改成功')).toBeVisible();
  await expect(button(page, '江边灯会今晚开放的更多操作')).toBeVisible();
  expect(platform.sent('POST media/update/media/category')).toHaveLength(2);
  const kept = { title: '江边灯会今晚开放', summary: '同事改过的摘要', guide: '同事写的导读' };
  expect(publication.content.settings).toMatchObject(kept);
});
