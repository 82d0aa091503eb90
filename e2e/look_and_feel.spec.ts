import type { Page } from '@playwright/test';
import type { Approval } from '../local_platform/newsroom/approvals';
import { openApproval, waiting } from './approver';
import { openArticle } from './editor';
import { button, expect, keepAccount, test } from './test';

test.use({ account: 'approver' });

/** Whether the plus button is hidden, covers a button that must stay free, or covers none. */
const plusState = (page: Page) =>
  page.evaluate(() => {
    const buttons = [...document.querySelectorAll('[role=button]')];
    const boxOf = (button: Element | undefined) => button?.getBoundingClientRect() ?? new DOMRect();
    const plus = boxOf(buttons.find((button) => button.ariaLabel === '新建'));
    const covers = (box: DOMRect) =>
      box.right > plus.left && box.left < plus.right && box.bottom > plus.top && box.top < plus.bottom;
    const isKeptFree = ({ textContent, ariaLabel }: Element) =>
      /^(同意|驳回)$/.test(textContent ?? '') || ariaLabel?.endsWith('的更多操作');
    return plus.top > 700 ? 'away' : buttons.filter(isKeptFree).map(boxOf).some(covers) ? 'in the way' : 'clear';
  });

for (const [tab, free] of [
  ['审批', /^同意/],
  ['内容库', /的更多操作$/],
] as const)
  test(`the round plus button never covers the buttons in ${tab}`, async ({ signedIn: page }) => {
    await page.goto('/');
    await page.getByRole('tab', { name: tab }).click();
    await expect(page.getByRole('button', { name: free }).first()).toBeVisible();
    await expect.poll(() => plusState(page)).toBe('clear');
    await page.mouse.move(150, 450);
    for (const way of [130, 130, -90, 130, 130, -90]) {
      await page.mouse.wheel(0, way);
      if (way > 0) await expect.poll(() => plusState(page), { intervals: [20] }).toBe('away');
      await expect.poll(() => plusState(page)).toBe('clear');
    }
  });

test("in dark mode the editor's background is dark", async ({ signedIn: page }) => {
  await page.evaluate(() => localStorage.setItem('darkTheme', '3'));
  await openArticle(page);
  const paper = await page.locator('iframe').screenshot();
  const brightness = await page.evaluate(
    async (png) => {
      const picture = await createImageBitmap(await (await fetch(png)).blob());
      const canvas = new OffscreenCanvas(1, 1).getContext('2d');
      canvas?.drawImage(picture, 0, 0, 1, 1);
      return canvas?.getImageData(0, 0, 1, 1).data[0];
    },
    `data:image/png;base64,${paper.toString('base64')}`,
  );
  expect(brightness).toBeLessThan(40);
});

type Shift = PerformanceEntry & { sources: { previousRect: DOMRect; currentRect: DOMRect }[] };

test('no element moves down after it was first shown', async ({ signedIn: page }) => {
  await page.addInitScript(() => {
    const moved: string[] = [];
    Object.assign(window, { moved });
    const note = (shift: PerformanceEntry) => {
      for (const { previousRect: from, currentRect: to } of (shift as Shift).sources)
        if (from.height > 0 && to.top - from.top > 20) moved.push(`${from.top} -> ${to.top}`);
    };
    new PerformanceObserver((list) => list.getEntries().forEach(note)).observe({ type: 'layout-shift' });
  });
  const moved = () => page.evaluate(() => (window as unknown as { moved: string[] }).moved);
  await page.goto('/');
  await page.getByRole('tab', { name: '内容库' }).click();
  await expect(page.getByRole('button', { name: /的更多操作$/ }).first()).toBeVisible();
  expect(await moved()).toEqual([]);
  await page.goto('/subscribe-subscribeConfigListPage');
  await expect(page.getByText('墨汀号审批')).toBeVisible();
  expect(await moved()).toEqual([]);
});

test('a sheet closes with an animation, during which the page below gets no taps', async ({ signedIn: page }) => {
  await page.goto('/');
  await page.getByRole('tab', { name: '审批' }).click();
  await expect(button(page, '同意').first()).toBeVisible();
  await button(page, '切换视图').click();
  const month = page.getByText('月视图');
  await expect(month).toBeInViewport();
  await page.waitForTimeout(1200); // until the sheet has opened and no longer ignores taps
  const during = await month.evaluate(async (choice: HTMLElement) => {
    const sheet = choice.closest('[role=dialog]');
    choice.click();
    await new Promise((done) => setTimeout(done, 60));
    const reached = document.elementFromPoint(300, 300);
    return { isThere: document.contains(sheet), reachesPage: !sheet?.contains(reached) };
  });
  expect(during).toEqual({ isThere: true, reachesPage: false });
  await expect(page.getByText(/^\d+年\d+月$/)).toBeVisible();
  await expect(page.getByRole('dialog')).toHaveCount(0);
});

test('at rest no animation runs, not even in hidden tabs', async ({ signedIn: page }) => {
  await page.goto('/');
  await expect(page.getByText('墨汀号审批')).toBeVisible();
  const moving = () =>
    page.evaluate(() => document.getAnimations().filter(({ playState }) => playState === 'running').length);
  await expect.poll(moving).toBe(0);
});

test('if the manuscript of an approval did not load, the rest of the page works', async ({
  signedIn: page,
  platform,
}) => {
  const approval = waiting(platform).find(({ approval_type }) => approval_type === 1) as Approval;
  platform.next('GET media/commit/meta', { status: 502, body: 'bad gateway' });
  await openApproval(page, approval, 'waiting');
  await expect(page.getByText('加载失败')).toBeVisible();
  await expect(button(page, '同意')).toBeHidden();
  await button(page, '更多').click();
  await expect(page.getByText('转交审批')).toBeVisible();
  await page.keyboard.press('Escape');
  await button(page, '重试').click();
  await expect(button(page, '同意')).toBeVisible();
});

/** The texts that are higher than their boxes, or wider than the window. */
const cutTexts = (page: Page) =>
  page.evaluate(() =>
    [...document.querySelectorAll<HTMLElement>('[dir=auto]')]
      .filter((text) => text.textContent && text.checkVisibility({ opacityProperty: true, visibilityProperty: true }))
      .filter((text) => {
        const { left, right, height } = text.getBoundingClientRect();
        if (right <= 0 || left >= innerWidth || height === 0) return false;
        const box = text.parentElement as HTMLElement;
        const isFixed = getComputedStyle(box).overflow === 'hidden' && text.offsetHeight > box.clientHeight + 2;
        return isFixed || right > innerWidth + 1 || left < -1;
      })
      .map((text) => text.textContent),
  );

for (const path of ['/', '/approval', '/group-main-channel', '/personalInfo-account', '/personalInfo', '/login-Select'])
  test(`with the largest font scale no text is cut off at ${path}`, async ({ page, platform }) => {
    await page.setViewportSize({ width: 320, height: 700 });
    await keepAccount(page, platform.signIn('approver'));
    await page.evaluate(() => localStorage.setItem('fontScale', '1.57'));
    await page.goto(path);
    await expect(page.locator('[dir=auto]').filter({ visible: true }).nth(1)).toBeVisible();
    await page.waitForLoadState('networkidle');
    expect(await cutTexts(page)).toEqual([]);
  });
