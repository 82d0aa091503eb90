import type { Page } from '@playwright/test';

type Place = { x: number; y: number };

/** Draws a finger over the page, where it stays until the function that comes back lifts it. */
export async function drag(page: Page, from: Place, to: Place): Promise<() => Promise<unknown>> {
  const browser = await page.context().newCDPSession(page);
  const touch = (type: string, ...touchPoints: Place[]) =>
    browser.send('Input.dispatchTouchEvent', { type: type as 'touchMove', touchPoints });
  await touch('touchStart', from);
  for (let step = 1; step <= 12; step++) {
    const way = (axis: keyof Place) => from[axis] + ((to[axis] - from[axis]) * step) / 12;
    await touch('touchMove', { x: way('x'), y: way('y') });
  }
  return () => touch('touchEnd');
}
