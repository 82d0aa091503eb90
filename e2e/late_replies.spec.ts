import { expect, test } from './test';

test.use({ account: 'approver' });

test('a page whose script loads slowly does not open after the user has gone elsewhere', async ({ signedIn: page }) => {
  await page.goto('/');
  await page.getByRole('button', { name: '我', exact: true }).click();
  await page.getByRole('button', { name: '设置' }).click();
  await expect(page).toHaveURL('/personalInfo-account');
  let answer = () => {};
  const held = new Promise<void>((done) => (answer = done));
  await page.route('**/*.js', async (route) => {
    await held;
    await route.continue();
  });
  await page.getByRole('button', { name: '外观' }).click();
  await expect(page.getByRole('progressbar')).toBeVisible();
  await page.goBack();
  await expect(page).toHaveURL('/');
  await expect(page.getByRole('progressbar')).toBeHidden();
  const late = page.waitForResponse('**/*.js');
  answer();
  await (await late).finished();
  await page.waitForTimeout(300); // until the script has run
  await expect(page).toHaveURL('/');
});

test('a late reply for a page that was left opens nothing on the next one', async ({ signedIn: page, platform }) => {
  await page.goto('/');
  await page.getByRole('tab', { name: '审批' }).click();
  await page
    .getByRole('button', { name: /发起时间/ })
    .first()
    .click();
  const release = platform.hold('POST approval/flow/print');
  await page.getByRole('button', { name: '更多' }).click();
  await page.getByRole('button', { name: '打印审批' }).click();
  await expect(page.getByRole('progressbar')).toBeVisible();
  await page.goBack();
  await expect(page.getByRole('progressbar')).toBeHidden();
  const printed = page.waitForResponse(/flow\/print/);
  release();
  await printed;
  await page.waitForTimeout(300); // until the app has handled the reply
  await expect(page.getByRole('dialog')).toBeHidden();
});

test('a chosen library stays ticked if the libraries arrive a second time', async ({ signedIn: page, platform }) => {
  const release = platform.hold('GET repository/pub/media/repositories');
  await page.goto('/');
  await page.getByRole('tab', { name: '内容库' }).click();
  await page.getByRole('button', { name: '我的内容' }).click();
  await page.getByRole('radio', { name: '青澜日报' }).click();
  const late = page.waitForResponse(/pub\/media\/repositories/);
  release();
  await late;
  await page.waitForTimeout(300); // until the app has handled the reply
  await page.getByRole('button', { name: '青澜日报' }).click();
  await expect(page.getByRole('radio', { name: '青澜日报' })).toBeChecked();
});

for (const [address, call] of [
  ['/approval', 'GET approval/flow/count'],
  ['/workbench-comment', 'GET comment/count/*'],
  ['/workbench-official-account-approval', 'GET mp/approval/count'],
] as const)
  test(`the tabs of ${address} get their numbers also if the first request for them is lost`, async ({
    signedIn: page,
    platform,
  }) => {
    platform.next(call, { drop: true });
    await page.goto(address);
    await expect(page.getByRole('tab', { name: '待审批' })).toBeVisible();
    await page.getByRole('tab').last().click();
    await expect(page.getByRole('tab', { name: /^待审批的?\(\d+\)$/ })).toBeVisible();
  });
