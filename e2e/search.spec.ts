/*
 * Drives the search in a browser, from the home screen's box through suggestions and result cards
 * to filters, sorting and errors. Every test enters through openSearch as a guest and finds its
 * elements with the small locator helpers. Where timing or content matters, a test routes one kind
 * of request and holds, rewrites or aborts it. Such a route has to be set after the requests it
 * should spare and before the ones it should catch.
 */
import { expect, test, type Page, type Route } from '@playwright/test';
import { enterAsGuest } from './shopper';
import { untilIdle } from './waiting';

const field = (page: Page) => page.getByTestId('search_input');
const link = (page: Page, name: string) => page.getByRole('link', { name, exact: true });
const card = (page: Page, index: number) => page.getByTestId(`CollectionPage_${index}_product_card`);
/**
 * The pattern guarantees a digit, so match never gives null here. For "Total 48 products found" it
 * gives ['48'], which Number turns into 48. The text is read once, without retrying, so wait for
 * the right results before calling this.
 */
const total = async (page: Page) => Number((await page.getByText(/^Total \d+ products found$/).innerText()).match(/\d+/));

async function openSearch(page: Page) {
  await enterAsGuest(page);
  await page.getByTestId('search_input_HOME_SCREEN').click();
  await expect(field(page)).toBeFocused();
}

test('a misspelt word leads to the right pieces, which can be filtered, opened and returned to', async ({ page }) => {
  await openSearch(page);
  // One key press per letter, unlike fill, so the app also sees every unfinished word on the way.
  await field(page).pressSequentially('neckless');
  await link(page, 'silver necklaces').click();
  await expect(card(page, 0)).toBeVisible();
  const all = await total(page);

  await page.getByRole('button', { name: 'Filter' }).click();
  await page.getByRole('tab', { name: 'Color' }).click();
  await page.getByText('Oxidised Silver', { exact: true }).click();
  await page.getByText('Apply', { exact: true }).click();
  // The button's new name has to be awaited first, as the total below is read only once.
  await expect(page.getByRole('button', { name: 'Filter, 1 applied' })).toBeVisible();
  expect(await total(page)).toBeLessThan(all);

  await card(page, 5).click();
  await expect(card(page, 5)).toBeHidden();
  await page.goBack();
  // Index 5 is the sixth card. Being in the viewport, not merely in the list, shows that the
  // scroll position came back too.
  await expect(card(page, 5)).toBeInViewport();

  await page.goBack();
  // The field now holds the suggestion that was chosen, not the misspelt word that was typed.
  await expect(field(page)).toHaveValue('silver necklaces');
  await page.getByTestId('search_clear').click();
  await expect(link(page, 'silver necklaces')).toBeVisible();
});

test('a filter that is still loading isn’t lost to a tap or a key on "Sort"', async ({ page }) => {
  await openSearch(page);
  await field(page).fill('rings');
  await field(page).press('Enter');
  await expect(card(page, 0)).toBeVisible();

  // The promise's own resolve function serves as the handler, so held yields the Route of the next
  // search while that request stays open. Set any earlier, it would catch the search for "rings";
  // times: 1 lets the later sorted search through.
  const held = new Promise<Route>((hold) => page.route('**/retail/getSearch', hold, { times: 1 }));
  await page.getByRole('button', { name: 'Filter' }).click();
  await page.getByRole('tab', { name: 'Color' }).click();
  await page.getByRole('checkbox', { name: 'Silver', exact: true }).click();
  await page.getByText('Apply', { exact: true }).click();
  const late = await held;
  await expect(page.getByRole('dialog')).toHaveCount(0);
  const sort = page.getByRole('button', { name: 'Relevance' });
  const { x, y } = (await sort.boundingBox())!;
  // A click at raw coordinates skips the checks of locator.click, which would wait for a disabled
  // or covered button. The tap therefore lands while the filter is still loading.
  await page.mouse.click(x + 20, y + 20);
  await sort.press('Enter');
  await untilIdle(page);
  // A count of zero passes at once if nothing has appeared yet, hence the wait before it.
  await expect(page.getByText('Price, low to high')).toHaveCount(0);
  await expect(sort).toBeFocused();

  await late.continue();
  await expect(page.getByRole('button', { name: 'Filter, 1 applied' })).toBeVisible();
  const sorted = page.waitForRequest('**/retail/getSearch');
  await sort.click();
  await page.getByText('Price, low to high').click();
  // Sorting must send the filter along. Other fields of the body are not compared.
  expect((await sorted).postDataJSON()).toMatchObject({ order: 'price', filter: expect.stringContaining('Silver') });
});

test('late suggestions are ignored, and a failed search can be repeated', async ({ page }) => {
  await openSearch(page);
  let answerLate = () => {};
  // The promise runs its function immediately, so answerLate is already the real resolve when it
  // is called below.
  const isLate = new Promise<void>((resolve) => (answerLate = resolve));
  await page.route('**/searchSuggestions?search_term=ri', async (route) => {
    await isLate;
    await route.continue();
  });
  const request = page.waitForRequest('**/searchSuggestions?search_term=ri');
  await field(page).fill('ri');
  // The request for "ri" must be on its way before the text changes, or there would be no late
  // answer to ignore.
  await request;
  await field(page).fill('stud');
  await expect(link(page, 'silver stud earrings')).toBeVisible();
  const answered = page.waitForResponse('**/searchSuggestions?search_term=ri');
  answerLate();
  await answered;
  await expect(link(page, 'silver stud earrings')).toBeVisible();

  // Every search fails from here until unroute, after which "Try Again" reaches the backend.
  await page.route('**/retail/getSearch', (route) => route.abort());
  await field(page).press('Enter');
  await expect(page.getByText('Oops! Something went wrong')).toBeVisible();
  await expect(page.getByText('No results Found for')).toBeHidden();
  await page.unroute('**/retail/getSearch');
  await page.getByText('Try Again').click();
  await expect(card(page, 0)).toBeVisible();
});

test('a search offers its own filters only, and its cards promise no day of delivery', async ({ page }) => {
  // Gives each piece a delivery text that a card could show, so that finding none of it below
  // means something.
  await page.route('**/productsByHandle', async (route) => {
    const json = await (await route.fetch()).json();
    await route.fulfill({ json: { ...json, data: json.data.map((piece: object) => ({ ...piece, get_it_by_data: { text: 'Get it by Today' } })) } });
  });
  await openSearch(page);
  await field(page).fill('rings');
  await field(page).press('Enter');
  await expect(card(page, 0)).toBeVisible();
  await expect(page.getByText('Get it by Today')).toHaveCount(0);

  // JSON leaves out undefined values, so this answer has no facets at all. "rings" was answered in
  // full before, so a "Color" tab for "studs" could only be left over from it.
  await page.route('**/retail/getSearch', async (route) => route.fulfill({ json: { ...(await (await route.fetch()).json()), facets: undefined } }));
  await page.goBack();
  await field(page).fill('studs');
  await field(page).press('Enter');
  await page.getByRole('button', { name: 'Filter' }).click();
  // Seeing "Price" first proves that the filters are drawn; otherwise the check for a hidden
  // "Color" could pass too early.
  await expect(page.getByRole('tab', { name: 'Price' })).toBeVisible();
  await expect(page.getByRole('tab', { name: 'Color' })).toBeHidden();
  // Details of pieces may still be under way.
  await page.unrouteAll({ behavior: 'ignoreErrors' });
});
