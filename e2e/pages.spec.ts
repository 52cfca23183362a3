/*
 * Checks how the offers tab, the gift store and the reels feed behave when a request fails or more
 * content has to be fetched. A failure is staged by aborting a route, and recovery by removing
 * that route again, so both calls need the same pattern. Each test first enters the shop as a
 * guest or signed in, then waits on visible elements rather than on fixed delays.
 */
import { expect, test } from '@playwright/test';
import { enterAsGuest, signIn } from './shopper';
import { scrollDownTo } from './waiting';

test('the offers’ tab fails, recovers, and loads more new arrivals once for two taps', async ({ page }) => {
  await enterAsGuest(page);
  await page.route('**/collectionProductsNew', (route) => route.abort());
  await page.getByRole('tab', { name: 'Offers' }).click();
  const again = page.getByRole('button', { name: 'Try Again' });
  await again.scrollIntoViewIfNeeded();
  await expect(page.getByText('No matches')).toBeHidden();

  await page.unroute('**/collectionProductsNew');
  await again.click();
  await expect(page.getByText(/products available/)).toBeVisible();
  const requested: number[] = [];
  let answer = () => {};
  const held = new Promise<void>((resolve) => (answer = resolve));
  await page.route('**/collectionProductsNew', async (route) => {
    const { page: number } = route.request().postDataJSON();
    // Requests beyond the first page wait until answer() is called and are noted only then. The
    // second tap therefore lands while the first request is still open; if it asked again, the
    // list would hold more than [2].
    if (number > 1) await held.then(() => requested.push(number));
    await route.continue();
  });
  const more = page.getByRole('button', { name: 'View More', exact: true }).last();
  await scrollDownTo(page, page.getByTestId('CollectionPage_19_product_card'));
  await more.dblclick();
  answer();
  await scrollDownTo(page, page.getByTestId('CollectionPage_20_product_card'));
  expect(requested).toEqual([2]);
});

test('the gift store offers another try when it fails', async ({ page }) => {
  await signIn(page);
  await page.route(/page_name=gift_page/, (route) => route.abort());
  await page.getByRole('tab', { name: 'Gifts' }).click();
  await expect(page.getByText('The shop isn’t answering')).toBeVisible();
  await page.unroute(/page_name=gift_page/);
  await page.getByRole('button', { name: 'Try Again' }).click();
  await expect(page.getByTestId(/^gift_page_/).first()).toBeVisible();
});

test('a link to a reel opens the feed with it, and the last page asks for more', async ({ page }) => {
  await enterAsGuest(page);
  await expect(page.getByRole('tab', { name: 'Home' })).toBeVisible();
  await page.goto('/reels/style-9');
  await expect(page.getByLabel('Reel 1 of 6')).toBeVisible();
  // The feed starts with 6 reels, so a total of 11 or 13 proves that it has grown.
  await scrollDownTo(page, page.getByLabel(/^Reel \d+ of 1[13]$/));
  await expect(page.getByLabel(/^Reel 1 of/)).toBeHidden();
});
