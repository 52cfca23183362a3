/*
 * Tests the listing of a collection both by what it shows and by what it asks the shop for.
 * `watchRequests` collects request bodies while a test clicks filters, sorts and chips, and the
 * test compares the latest body with the labels on the page. The scrolling tests rely on card
 * indexes, which count from 0 through the whole listing. A request is recorded when it is sent, so
 * screen and bodies can be briefly out of step, and many body checks poll.
 */
import { expect, test, type Page, type Route } from '@playwright/test';
import { signIn } from './shopper';
import { scrollAndRest } from './waiting';

const card = (page: Page, index: number) => page.getByTestId(`CollectionPage_${index}_product_card`);
/**
 * A string matches any part of the name in any case, so 'Filter' also finds a longer label.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });
/**
 * The card's whole text, used to tell whether the same product is still first.
 */
const title = (page: Page, index: number) => card(page, index).innerText();

type Body = Record<string, unknown>;

/** The bodies of the listing's requests, the latest last. */
function watchRequests(page: Page): Body[] {
  const bodies: Body[] = [];
  page.on('request', (request) => {
    if (/fetchFilteredProducts$|collectionProductsNew$/.test(request.url())) bodies.push(request.postDataJSON());
  });
  return bodies;
}

async function openRings(page: Page) {
  await page.goto('/collections/rings');
  await expect(card(page, 0)).toBeVisible();
}

test('filters, a sort and quick filters change the request, and chips take them back', async ({ page }) => {
  const bodies = watchRequests(page);
  await openRings(page);

  await button(page, 'Filter').click();
  await page.getByRole('checkbox', { name: '18K Gold' }).click();
  await page.getByRole('tab', { name: 'Price' }).click();
  await page.getByRole('checkbox', { name: '₹ 6000 - Above' }).click();
  // The Sort button is under Apply, and must not get the second tap.
  await button(page, /^Apply\(\d+\)$/).dblclick();
  await expect(button(page, 'Remove 18K Gold')).toBeVisible();
  // An open sheet here would mean that the second tap had reached the Sort button.
  await expect(page.getByRole('dialog')).toHaveCount(0);
  // Searches all bodies, so the check doesn't depend on this request being the last.
  expect(bodies).toContainEqual(expect.objectContaining({ metal: ['18K Gold'], min_price: 6000, page: 1 }));

  await button(page, 'Sort By').click();
  await page.getByTestId('collection_sort_Price,_low_to_high').click();
  await expect(button(page, 'Price, low to high')).toBeVisible();
  expect(bodies.at(-1)).toMatchObject({ metal: ['18K Gold'], sort_by: 'price' });

  await button(page, 'Remove Min Price : ₹ 6000').click();
  await expect(button(page, 'Remove Min Price : ₹ 6000')).toBeHidden();
  // The chip can go before the new request is sent, hence the poll.
  await expect.poll(() => bodies.at(-1)).not.toHaveProperty('min_price');
  expect(bodies.at(-1)).toMatchObject({ metal: ['18K Gold'], sort_by: 'price' });

  await button(page, 'Top Rated').click();
  await expect(button(page, 'Sort By')).toBeVisible();
  await expect.poll(() => bodies.at(-1)).toMatchObject({ sort_by: 'top_rated' });
  // A quick filter starts over: it replaces the sort and drops the gold filter too.
  expect(bodies.at(-1)).not.toHaveProperty('metal');

  await button(page, /^Filter/).click();
  await button(page, 'Clear All').click();
  await expect.poll(() => bodies.at(-1)).toMatchObject({ sort_by: 'default' });
  await expect(button(page, /^Remove /)).toHaveCount(0);
});

test('the newest request wins; a failed one leaves the listing and its further pages as they were', async ({ page }) => {
  const bodies = watchRequests(page);
  await openRings(page);
  let releaseFirst = () => {};
  // The promise runs its callback at once, so `releaseFirst` is the real release function before
  // anything can call it.
  const released = new Promise<void>((resolve) => (releaseFirst = resolve));
  const late = async (route: Route) => {
    // The answer is fetched right away and only its delivery waits. It is therefore a genuine but
    // outdated second page.
    const response = await route.fetch();
    await released;
    await route.fulfill({ response });
  };
  // Set after the listing has opened, so only the further page is held back.
  await page.route('**/collectionProductsNew', late);
  // The wheel scrolls whatever lies under the mouse, so the mouse has to be over the list first.
  await card(page, 0).hover();
  await page.mouse.wheel(0, 1500);
  await expect.poll(() => bodies.at(-1)).toMatchObject({ page: 2 });

  await button(page, 'Top Rated').click();
  await expect.poll(() => bodies.at(-1)).toMatchObject({ sort_by: 'top_rated' });
  await expect(button(page, 'Top Rated')).toBeVisible();
  await expect(card(page, 0)).toBeInViewport();
  const first = await title(page, 0);
  // Starts waiting before the release, or the answer could pass unnoticed.
  const answered = page.waitForResponse('**/collectionProductsNew');
  releaseFirst();
  await answered;

  await page.route('**/fetchFilteredProducts', (route) => (route.request().postDataJSON().sort_by === 'latest' ? route.abort() : route.continue()));
  await button(page, 'New').click();
  await expect(page.getByText('Oops! Something went wrong')).toBeVisible();
  // Covers two dangers: the late page must not replace the newer listing, and neither must the
  // failed sort.
  expect(await title(page, 0)).toBe(first);
  await card(page, 0).hover();
  await page.mouse.wheel(0, 2500);
  // Paging goes on from the listing in view: still top rated, and page 2 of it, as its first page
  // is the only one loaded.
  await expect.poll(() => bodies.at(-1)).toMatchObject({ sort_by: 'top_rated', page: 2 });
});

test('pages load while she scrolls, with the keys too, and going back returns to the same position', async ({ page }) => {
  await openRings(page);
  const far = card(page, 44);
  // One key at a time, each after the rows have rendered. Several at once would scroll past the card.
  const lastRendered = page.getByTestId(/^CollectionPage_\d+_product_card$/).last();
  const isFarReached = async () => {
    // Waits until the rendered rows reach far enough down before judging the position or pressing
    // the next key.
    await expect.poll(async () => (await lastRendered.boundingBox())?.y).toBeGreaterThan(861);
    // `count` comes first because `boundingBox` would wait for a card that isn't rendered yet.
    return (await far.count()) > 0 && (await far.boundingBox())!.y < 700;
  };
  while (!(await isFarReached())) await scrollAndRest(page, () => page.keyboard.press('PageDown'));
  await expect(far).toBeInViewport();
  const before = await far.boundingBox();
  // The locator's own click could scroll the page.
  await page.mouse.click(before!.x + 60, before!.y + 60);
  await expect(far).toBeHidden();
  await page.goBack();
  await expect(far).toBeInViewport();
  // The card must return to the same height on the screen, give or take 2 pixels. Being in view
  // alone wouldn't show that.
  expect(Math.abs((await far.boundingBox())!.y - before!.y)).toBeLessThan(2);
});

test('who looks through a collection wins a card, scratches it and gets the coins', async ({ page }) => {
  await signIn(page);
  await openRings(page);
  await card(page, 0).hover();
  await page.mouse.wheel(0, 1500);
  const layer = button(page, 'Scratch the card');
  const { x, y, width } = (await layer.boundingBox())!;
  await page.mouse.move(x + 20, y + 30);
  await page.mouse.down();
  for (let line = 0; line < 5; line++) await page.mouse.move(line % 2 ? x + 20 : x + width - 20, y + 60 + line * 30, { steps: 8 });
  await page.mouse.up();
  await expect(layer).toBeHidden();
  await expect(page.getByText('20 RUVO Coins')).toBeVisible();
  await page.getByText('Add to your wallet').click();
  await expect(page.getByText('Coins added to your wallet')).toBeVisible();
});

test('the browser’s back button closes a sheet that is still fading in, and leaves the listing open', async ({ page }) => {
  await openRings(page);
  // Stretches the animation so that "back" surely arrives while the sheet is fading in.
  const slowed = await page.addStyleTag({ content: '* { animation-duration: 100s !important }' });
  await button(page, 'Sort By').click();
  const choice = page.getByTestId('collection_sort_Price,_low_to_high');
  await expect(choice).toBeVisible();
  await page.goBack();
  // Lets animations run at their own speed again, as one that closes the sheet could otherwise
  // outlast the check below.
  await slowed.evaluate((style: Element) => style.remove());
  await expect(choice).toBeHidden();
  await expect(card(page, 0)).toBeVisible();
});
