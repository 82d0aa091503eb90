import type { Page } from '@playwright/test';
import { openArticle, store, text } from './editor';
import { expect, test } from './test';

const median = (times: number[]) => times.toSorted((a, b) => a - b)[times.length >> 1] ?? 0;

/** Opens a text on a slow phone. The returned function types, and measures from each key to the next frame. */
async function openSlowly(page: Page, hashid?: string) {
  await openArticle(page, hashid);
  await (await page.context().newCDPSession(page)).send('Emulation.setCPUThrottlingRate', { rate: 4 });
  await text(page).press('ArrowRight');
  await text(page).evaluate((place) => {
    const times: number[] = [];
    Object.assign(window, { times });
    place.addEventListener('keydown', ({ timeStamp }) =>
      requestAnimationFrame(() => setTimeout(() => times.push(performance.now() - timeStamp))),
    );
  });
  return async () => {
    await page.bringToFront();
    for (let count = 0; count < 10; count++) await page.keyboard.press('a', { delay: 20 });
    return text(page).evaluate(() => (window as unknown as { times: number[] }).times);
  };
}

test('typing in a very long text is at most three times slower than in an empty one', async ({
  signedIn: page,
  platform,
}) => {
  test.slow();
  const picture = `<p><img src="${platform.address}/favicon.ico"></p>`;
  const payload = `<p>${'江水上涨，沿岸居民有序转移。'.repeat(60)}</p>${picture}`.repeat(60);
  const typeInLong = await openSlowly(page, await store(platform, { payload }));
  const typeInEmpty = await openSlowly(await page.context().newPage());
  // Both are measured in turn, so that a busy machine slows both. If it only slowed one, everything is measured again.
  await expect(async () => {
    let times: number[][] = [];
    for (let round = 0; round < 4; round++) times = [await typeInEmpty(), await typeInLong()];
    const [empty = 0, long = 0] = times.map((one) => median(one.slice(-40)));
    expect(long).toBeLessThan(3 * empty);
  }).toPass();
});
