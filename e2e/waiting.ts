import { expect, type Locator, type Page } from '@playwright/test';

/** Scrolls the page by `scroll`, and waits until the movement has ended. Horizontal movements don't count. */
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

/** Scrolls down a page that loads more while it is scrolled. The last step goes exactly to the part, as the wheel may pass it on a busy machine. */
export async function scrollDownTo(page: Page, part: Locator): Promise<void> {
  await page.mouse.move(200, 500);
  await expect(async () => {
    await page.mouse.wheel(0, 600);
    expect(await part.count()).toBeGreaterThan(0);
  }).toPass({ intervals: [100] });
  await part.scrollIntoViewIfNeeded();
  await expect(part).toBeInViewport();
}

/** Waits until the page has rendered everything and is idle. Use it before expecting that something did not happen. */
export const untilIdle = (page: Page) =>
  page.evaluate(() => new Promise<void>((resolve) => requestAnimationFrame(() => requestAnimationFrame(() => requestIdleCallback(() => resolve())))));

/** Closes the open question as the Back button of an Android phone does: without pressing any of its buttons. */
export const pressPhonesBack = (page: Page) => page.getByRole('alertdialog').evaluate((dialog: HTMLDialogElement) => dialog.requestClose());
