import { expect, test } from './test';

test.use({ account: 'approver' });

test('a page that comes late does not open over the one to which the user has gone', async ({ signedIn: page }) => {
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
  await page.waitForTimeout(300);
  await expect(page).toHaveURL('/');
});

test('what a page was waiting for neither covers the next one nor opens there', async ({
  signedIn: page,
  platform,
}) => {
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
  await page.waitForTimeout(300);
  await expect(page.getByRole('dialog')).toBeHidden();
});
