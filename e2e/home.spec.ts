/*
 * Visits the home page as a guest, once undisturbed and then with single requests broken through
 * `page.route`. The failing tests follow one pattern: block an address, see what the page says,
 * lift the block and see it recover. Where a block is placed decides what fails, so its order
 * relative to `enterAsGuest` and the clicks matters.
 */
import { expect, test, type Page } from '@playwright/test';
import { enterAsGuest } from './shopper';
import { scrollDownTo } from './waiting';

/**
 * Matches to the end of the address, so a request with further parameters after `page_name` would
 * slip past the routes.
 */
const HOME_PAGE = '**/getDynamic?page_name=home_page';

const patch = (page: Page, y: number) => page.screenshot({ clip: { x: 2, y, width: 4, height: 4 } });
/** Whether the header bar's background is as white as the tab bar's. */
const isHeaderPlain = async (page: Page) => (await patch(page, 2)).equals(await patch(page, 850));

test('the home page loads more while she scrolls, its cart button counts added pieces, and going back returns to the same position', async ({
  page,
}) => {
  await enterAsGuest(page);
  await expect(page.getByRole('heading', { name: 'Shop by category' })).toBeVisible();
  await expect.poll(() => isHeaderPlain(page)).toBe(false);
  const last = page.getByRole('heading', { name: 'Come and try it on' });
  // The last section must be absent at first. Otherwise finding it after the scroll wouldn't prove
  // that more was loaded.
  await expect(last).toHaveCount(0);

  await page.getByText('Add To Cart').first().click();
  await expect(page.getByRole('button', { name: 'Cart, 1' })).toBeVisible();

  await scrollDownTo(page, last);
  await expect.poll(() => isHeaderPlain(page)).toBe(true);

  // `click` first scrolls to the tile, and taps while the page is still moving.
  const tile = page.getByRole('link', { name: 'Set under a lens' });
  await tile.click();
  // Makes sure the other page has opened before going back.
  await expect(tile).toBeHidden();
  await page.goBack();
  await expect(tile).toBeInViewport();
  expect(await isHeaderPlain(page)).toBe(true);
});

test('the home page says when the shop doesn’t answer, and loads by itself once it does', async ({ page }) => {
  await page.route(HOME_PAGE, (route) => route.abort());
  await enterAsGuest(page);
  await expect(page.getByRole('heading', { name: 'The shop isn’t answering' })).toBeVisible();
  await page.getByText('Try Again').click();
  await expect(page.getByRole('alert')).toContainText('Are you online?');
  await page.unroute(HOME_PAGE);
  const categories = page.getByRole('heading', { name: 'Shop by category' });
  // Nothing is pressed after the block is lifted, so the page has to retry by itself. The longer
  // timeout leaves room for its next attempt.
  await expect(categories).toBeVisible({ timeout: 15_000 });
  await expect(page.getByRole('alert')).toBeHidden();

  await page.route(HOME_PAGE, (route) => route.abort());
  await page.getByRole('button', { name: 'Refresh' }).press('Enter');
  await expect(page.getByRole('alert')).toContainText('Are you online?');
  // A failed refresh must keep the content that is already there.
  await expect(categories).toBeVisible();
});

test('a screen whose code can’t be loaded says so, and opens once it can', async ({ page }) => {
  await page.goto('/');
  // The block comes only after the first screen is up, so the start itself isn't disturbed.
  await page.getByText('Skip', { exact: true }).waitFor();
  await page.route('**/screens-*.js', (route) => route.abort());
  await page.getByText('Skip', { exact: true }).click();
  await page.getByText('Rings', { exact: true }).first().click();
  await expect(page.getByRole('heading', { name: 'The shop isn’t answering' })).toBeVisible();
  await page.unroute('**/screens-*.js');
  await page.getByText('Try Again').click();
  await expect(page.getByText('products available')).toBeVisible();
});

test('a broken section, a dead picture and a recommendation service that hangs leave the rest of the page whole', async ({ page }) => {
  // Has the outline of a proper section, but an object where a title's text belongs.
  const broken = { id: 'broken', type: 'images', index: 0, items: [{ url: 'x', itemTitle: { not: 'a text' } }] };
  // A handler that does nothing leaves the request open for good, unlike `abort`, which fails at
  // once.
  await page.route('**/recommendations/', () => {});
  await page.route('**/pictures/tiles/rings.webp*', (route) => route.abort());
  await page.route(HOME_PAGE, async (route) => {
    const response = await route.fetch();
    const answer = (await response.json()) as { data: unknown[] };
    // The bad entries come before the real ones, so a failure that spread would take the real
    // sections with it.
    await route.fulfill({ response, json: { ...answer, data: [null, 'no section', { type: 'static', items: {} }, broken, ...answer.data] } });
  });

  await enterAsGuest(page);
  // Exactly one message: the null, the string and the section without a list must vanish silently.
  await expect(page.getByText('Oops! Something went wrong!')).toHaveCount(1);
  await expect(page.getByText('Rings', { exact: true }).first()).toBeVisible();
  await expect(page.getByRole('heading', { name: 'Fresh from the workshop' })).toBeVisible();
});
