import { expect, type Locator, type Page } from '@playwright/test';

/** Does what scrolls the page, and waits until the movement has ended. Rails and pictures that move sideways don't count. */
export async function scrollAndRest(page: Page, scroll: () => Promise<void>): Promise<void> {
  const rest = await page.evaluateHandle(() => ({
    reached: new Promise<void>((resolve) => {
      const movesDown = (box: EventTarget | null) => box instanceof Element && getComputedStyle(box).overflowY !== 'hidden';
      addEventListener('scrollend', ({ target }) => movesDown(target) && resolve(), { capture: true });
    }),
  }));
  await scroll();
  await rest.evaluate(({ reached }) => reached);
}

/** Down a page that grows while one scrolls. On a busy machine the wheel passes what is drawn late, so the last step is aimed. */
export async function scrollDownTo(page: Page, part: Locator): Promise<void> {
  await page.mouse.move(200, 500);
  await expect(async () => {
    await page.mouse.wheel(0, 600);
    expect(await part.count()).toBeGreaterThan(0);
  }).toPass({ intervals: [100] });
  await part.scrollIntoViewIfNeeded();
  await expect(part).toBeInViewport();
}

/** Before saying that something did not happen: the page has drawn what it had to, and has nothing left to do. */
export const untilIdle = (page: Page) =>
  page.evaluate(() => new Promise<void>((resolve) => requestAnimationFrame(() => requestAnimationFrame(() => requestIdleCallback(() => resolve())))));
