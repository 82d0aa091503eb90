import { readFileSync, writeFileSync } from 'node:fs';
import { expect, signIn, test } from './test';

test('a new profile picture is uploaded in chunks and shown everywhere', async ({ signedIn: page, platform }) => {
  await page.goto('/personalInfo');
  await page.getByText('编辑', { exact: true }).waitFor();
  const picture = Buffer.concat([readFileSync('assets/icon.png')], 12 * 1024 * 1024);
  // Picked from the disk, because Playwright needs several seconds to pass so many bytes to the browser itself.
  const path = test.info().outputPath('我.png');
  writeFileSync(path, picture);
  async function choose() {
    const choosing = page.waitForEvent('filechooser');
    await page.getByRole('button', { name: '头像' }).click();
    await (await choosing).setFiles(path);
  }
  platform.next('POST /tarnel/v1/upload/', { status: 403 });
  await choose();
  await expect(page.getByText('修改失败')).toBeVisible();
  await choose();
  await expect(page.getByText('修改成功')).toBeVisible();

  const [upload] = platform.newsroom.uploads;
  expect(upload).toMatchObject({ type: 'image/jpeg', length: picture.length });
  expect(Buffer.concat(upload?.parts ?? []).equals(picture)).toBe(true);
  expect(platform.sent('PATCH *').map(({ headers }) => Number(headers['content-length']))).toEqual([
    10 * 1024 * 1024,
    2 * 1024 * 1024,
  ]);
  const address = `${platform.address}/tarnel/v1/upload/1`;
  expect(platform.sent('user/self/update')).toMatchObject([{ body: { avatar: address, domain_id: 1 } }]);
  await page.getByRole('button', { name: '返回' }).click();
  await expect(page.getByRole('button', { name: '我' }).locator(`img[src^="${address}?"]`)).toBeVisible();
});

test('an upload is cancelled if the session ends', async ({ signedIn: page, platform }) => {
  await page.goto('/personalInfo');
  await page.getByText('编辑', { exact: true }).waitFor();
  platform.hold('PATCH *');
  platform.next('notice/jpushregister', { delay: 500, status: 401, code: 20012 });
  const choosing = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: '头像' }).click();
  await (await choosing).setFiles('assets/icon.png');
  await expect(page.getByText('登录信息过期或失效，重新登录')).toBeVisible();
  await signIn(page, 'editor');
  await expect(page.getByRole('tab', { name: '订阅' })).toBeVisible();
  expect(platform.sent('user/self/update')).toEqual([]);
});

test("the wheel of positions starts at the person's own, and 确认 saves", async ({ signedIn: page, platform }) => {
  await page.goto('/personalInfo');
  const position = page.getByRole('button', { name: '职位' });
  await position.click();
  await page.getByText('取消').click();
  await expect(page.getByText('取消')).toBeHidden();
  await position.click();
  const wheel = page.getByRole('slider', { name: '职位' });
  await expect(wheel).toHaveAttribute('aria-valuetext', '编辑');
  await wheel.getByText('值班主任').click();
  await expect(wheel).toHaveAttribute('aria-valuetext', '值班主任');
  await page.getByText('确认').click();
  await expect(page.getByText('修改成功')).toBeVisible();
  await expect(position).toContainText('值班主任');
  expect(platform.sent('user/self/update').map(({ body }) => body)).toEqual([{ position_id: 3, domain_id: 1 }]);
});

test('a new name is shown on the previous page, a refused one can be changed', async ({ signedIn: page, platform }) => {
  await page.goto('/personalInfo');
  await page.getByRole('button', { name: '姓名' }).click();
  const save = page.getByRole('button', { name: '保存' });
  await save.click();
  await expect(page.getByText('姓名不能为空')).toBeVisible();
  await page.getByPlaceholder('请输入姓名').fill('晓楠');
  platform.next('user/self/update', { code: 20030, message: '姓名已被占用' });
  await save.click();
  await expect(page.getByText('姓名已被占用')).toBeVisible();
  await save.click();
  await expect(page.getByRole('button', { name: '姓名' })).toContainText('晓楠');
  expect(platform.reports.map(({ message }) => message)).toEqual(['个人中心-修改姓名-报错']);
});

test('the personal panel shows the phone number, and stays open below other pages', async ({
  signedIn: page,
  platform,
}) => {
  Object.assign(platform.newsroom.people[0] ?? {}, {
    mail: '',
    space: { total: 10 * 1024 ** 3, used: 1.5 * 1024 ** 3 },
  });
  await page.goto('/');
  const saved = () => page.evaluate(() => JSON.parse(localStorage.getItem('secure:account') ?? '{}').mail);
  await expect.poll(saved).toBe('');
  const button = (name: string) => page.getByRole('button', { name });
  await button('我').click();
  await expect(page.getByText('13900011001')).toBeVisible();
  await expect(page.getByText('已使用1.50GB,共10GB')).toBeVisible();
  await button('隐私权').click();
  await expect(page.getByRole('heading', { name: '隐私权限条款' })).toBeVisible();
  await button('返回').click();
  await button('设置').click();
  await button('返回').click();
  await expect(page.getByText('账号存储空间')).toBeHidden();
  await expect(button('我')).toBeVisible();
});
