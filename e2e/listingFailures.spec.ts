/*
 * Checks what the listing shows when its requests fail or hang. Each test blocks one of three
 * addresses: the plain listing, the filtered and sorted one, or the filter groups. It then makes
 * sure that no label, chip or count claims something that never arrived. `scrollTo` sets positions
 * directly instead of turning the wheel, and repeats that while the list grows.
 */
import { expect, test, type Page, type Route } from '@playwright/test';
import { untilIdle } from './waiting';

const PLAIN = '**/collectionProductsNew';
const FILTERED = '**/fetchFilteredProducts';
const OPTIONS = '**/fetchCollectionFilterNew*';

const card = (page: Page, index: number) => page.getByTestId(`CollectionPage_${index}_product_card`);
/**
 * `exact` binds string names only. A regular expression such as /^Apply/ still matches a longer
 * label.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });
const fail = (route: Route) => route.abort();

async function openRings(page: Page) {
  await page.goto('/collections/rings');
  await expect(card(page, 0)).toBeVisible();
}

/** Scrolls the list to a position, and again while rows render, until `isThere` passes. */
const scrollTo = (page: Page, top: number, isThere: () => Promise<void>) =>
  expect(async () => {
    const anyCard = page.getByTestId(/^CollectionPage_\d+_product_card$/).first();
    await anyCard.evaluate((element, to) => {
      let box = element;
      // Climbs from a card to the nearest ancestor that scrolls. With none, it throws at the top
      // of the document and the attempt is repeated.
      while (getComputedStyle(box).overflowY !== 'auto') box = box.parentElement!;
      box.scrollTop = to;
    }, top);
    await isThere();
  }).toPass({ intervals: [50] });
/**
 * Keeps each check inside `scrollTo` short. With the default timeout one failed check would hold
 * up the next scroll.
 */
const SOON = { timeout: 500 };
/**
 * Further than the list is long. The browser limits it to the lowest possible position.
 */
const END = 100_000;

async function sortByPrice(page: Page) {
  await button(page, 'Sort By').click();
  await page.getByTestId('collection_sort_Price,_low_to_high').click();
}

test('a first page that failed and a further one say so, and come at the next try', async ({ page }) => {
  await page.route(PLAIN, fail);
  await page.goto('/collections/rings');
  await expect(button(page, 'Try Again')).toBeVisible();
  // A failure must not pass for an empty result.
  await expect(page.getByText('No matches')).toBeHidden();

  // The route added last is asked first, so this one overrides the blanket failure above without
  // removing it.
  await page.route(PLAIN, (route) => (route.request().postDataJSON().page === 1 ? route.continue() : route.abort()));
  await button(page, 'Try Again').click();
  await expect(card(page, 0)).toBeVisible();
  await scrollTo(page, END, () => expect(page.getByText('We couldn’t load the rest.')).toBeInViewport(SOON));
  // The list may try again by itself while it scrolls. So requests succeed only once the button is pressed.
  await button(page, 'Try Again').evaluate((element) =>
    element.addEventListener('pointerdown', () => document.body.setAttribute('data-pressed', '')),
  );
  await page.route(PLAIN, async (route) => ((await page.locator('[data-pressed]').count()) ? route.continue() : route.abort()));
  await button(page, 'Try Again').click();
  await expect(card(page, 20)).toBeVisible();
});

test('while a request hangs, keys open neither "Filter" nor "Sort", but the way back stays open', async ({ page }) => {
  await openRings(page);
  await page.route(FILTERED, () => undefined);
  await button(page, 'Top Rated').click();
  await expect(page.getByText('Just a moment')).toBeVisible();
  for (const name of ['Filter', 'Sort By']) {
    await button(page, name).press('Enter');
    // No dialog is there at first, so the check below would pass at once. This gives a wrongly
    // opened one the time to appear.
    await untilIdle(page);
    await expect(page.getByRole('dialog')).toHaveCount(0);
    await expect(button(page, name)).toBeFocused();
  }
  // Leaving must work although the request never ends.
  await button(page, 'Back').click();
  await expect(page.getByText('Just a moment')).toBeHidden();
  await expect(card(page, 0)).toBeHidden();
});

test('a sort and a filter that failed do not show as applied; one that came hides the count', async ({ page }) => {
  await openRings(page);
  const gold = page.getByRole('checkbox', { name: '18K Gold' });
  const applyGold = async () => {
    await button(page, 'Filter').click();
    // Matters most on the second call: the filter that failed before must not come back ticked.
    await expect(gold).not.toBeChecked();
    await gold.click();
    await button(page, /^Apply/).click();
  };
  await page.route(FILTERED, fail);
  await sortByPrice(page);
  await expect(page.getByText('Oops! Something went wrong')).toBeVisible();
  await expect(button(page, 'Sort By')).toBeVisible();
  // The message from the failed sort may still be showing, so the request itself tells when the
  // filter has failed. The wait starts before the click so as not to miss it.
  const failed = page.waitForEvent('requestfailed', (request) => request.url().endsWith('fetchFilteredProducts'));
  await applyGold();
  await failed;
  await expect(gold).toBeHidden();
  await expect(button(page, 'Remove 18K Gold')).toBeHidden();
  // The count belongs to the unfiltered listing, which must still be in place.
  await expect(page.getByText('75 products available')).toBeVisible();

  await page.unroute(FILTERED);
  await applyGold();
  await expect(button(page, 'Remove 18K Gold')).toBeVisible();
  // The price sort that failed earlier must not come along with the filter that now succeeds.
  await expect(button(page, 'Sort By')).toBeVisible();
  await expect(page.getByText('products available')).toBeHidden();
});

test('filter groups that failed to load are requested again', async ({ page }) => {
  // Blocked before the page opens, so a request made in advance fails as well.
  await page.route(OPTIONS, fail);
  await openRings(page);
  await button(page, /^Filter/).click();
  await expect(button(page, 'Try Again')).toBeVisible();
  await page.unroute(OPTIONS);
  await button(page, 'Try Again').click();
  await expect(page.getByRole('checkbox', { name: '18K Gold' })).toBeVisible();
});

test('the strip keeps its ticks and its lists while out of sight, and its products come without the sort', async ({ page }) => {
  await openRings(page);
  await sortByPrice(page);
  await expect(button(page, 'Price, low to high')).toBeVisible();
  const chip = button(page, 'Solitaire');
  const toStrip = () => scrollTo(page, 900, () => expect(chip).toBeInViewport(SOON));
  await toStrip();
  await chip.click();
  // Collects only from here on. The strip's first load is allowed; loading again on return is not.
  const repeated: string[] = [];
  page.on('request', (request) => /recommendations|getReco/.test(request.url()) && repeated.push(request.url()));
  // Waits until the chip has left the document, not just the view. Its tick therefore has to be
  // kept somewhere other than in the chip.
  await scrollTo(page, 3500, () => expect(chip).toHaveCount(0, SOON));
  await toStrip();
  await expect(chip).toHaveAttribute('aria-pressed', 'true');

  await button(page, 'Show Products').click();
  // The price sort chosen at the start is gone once the strip's products come.
  await expect(button(page, 'Sort By')).toBeVisible();
  await expect(chip).toHaveAttribute('aria-pressed', 'true');
  await button(page, 'Remove Solitaire').click();
  await expect(page.getByText('75 products available')).toBeVisible();
  await toStrip();
  // Chip row and strip must agree: removing the filter above also clears the tick here.
  await expect(chip).toHaveAttribute('aria-pressed', 'false');
  expect(repeated).toEqual([]);
});
