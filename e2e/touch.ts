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

/** Taps a place, and again so many milliseconds later, however busy the machine is: the touches say when they happened. */
export async function tap(page: Page, place: Place, gap?: number): Promise<void> {
  const browser = await page.context().newCDPSession(page);
  const start = Date.now();
  for (const after of gap === undefined ? [0] : [0, gap]) {
    await page.waitForTimeout(Math.max(0, start + after - Date.now()));
    const touch = (type: 'touchStart' | 'touchEnd', later: number, ...touchPoints: Place[]) =>
      browser.send('Input.dispatchTouchEvent', { type, touchPoints, timestamp: (start + after + later) / 1000 });
    await touch('touchStart', 0, place);
    await touch('touchEnd', 30);
  }
}
