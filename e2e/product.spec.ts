/*
 * Tests the product page: sizes and quantities, gift wrap, other finishes, similar pieces,
 * sold-out pieces and requests that fail or come late. Most tests open a piece by its handle and
 * wait until it can be added, then compare the page with the cart in local storage or with the
 * events sent to vendors. Routes and remote values have to be set before the step that makes the
 * app ask for them. Routes limited to one use let the next try succeed.
 */
import { expect, test, type Page, type Route } from '@playwright/test';
import { signIn } from './shopper';
import { vendorCalls, withRemoteValues } from './staff';
import { scrollDownTo, untilIdle } from './waiting';

const RING = 'silver-chandni-halo-ring';
const SOLD_OUT = 'silver-dewdrop-drop-earrings';
const MADE_TO_ORDER = 'noor-lab-diamond-hoops-in-14kt-rose-gold';
const INFO = '**/productInfo?*';

const title = (page: Page) => page.getByRole('heading', { level: 1 });
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const addButton = (page: Page) => page.getByTestId('product_add_to_cart_button').filter({ visible: true });
const size = (page: Page, name: string) => page.getByRole('radio', { name, exact: true });
const section = (page: Page, key: string) => page.getByTestId(`product_section_${key}`).filter({ visible: true });
const fail = (route: Route) => route.abort();

async function open(page: Page, handle: string) {
  await page.goto(`/products/${handle}`);
  await expect(addButton(page)).toBeEnabled();
}

type Line = { quantity: number; gift_card?: boolean; variant: { title: string } };
/**
 * Turns each line into a short text, so that a whole cart can be compared at once: two wrapped
 * pieces in size 12 become "2 of 12, wrapped". The inner function runs in the browser and can't
 * use helpers or constants of this module.
 */
const cart = (page: Page) =>
  page.evaluate(() => {
    const lines: Line[] = JSON.parse(localStorage.getItem('cartItems') ?? '{}').items ?? [];
    return lines.map(({ variant, quantity, gift_card }) => `${quantity} of ${variant.title}${gift_card ? ', wrapped' : ''}`);
  });

/**
 * The first value of a vendor call is the event's name and the second its data. Calls with another
 * name are dropped, and no match gives an empty list.
 */
const events = async (page: Page, name: string) =>
  (await vendorCalls(page)).filter(({ values }) => values[0] === name).map(({ values }) => values[1]);

test('a shopper picks sizes, has one wrapped, takes one back and buys another at once', async ({ page }) => {
  await withRemoteValues(page, { show_plus_minus_on_pdp_add_to_cart: 'yes' });
  await open(page, RING);
  await expect(title(page)).toHaveText('Silver Chandni Halo Ring');
  // Two quick taps must add one piece, as the counter below shows.
  await addButton(page).dblclick();
  await expect(page.getByText('Added (1)')).toBeVisible();

  await size(page, '12').click();
  // The wrap is chosen with size 12 selected. The line in size 10 that is already in the cart has
  // to stay unwrapped, also when its quantity is raised later.
  await page.getByText(/Gift Wrap It for Only/).click();
  await button(page, 'Add one').click();
  await button(page, 'Add one').click();
  await expect.poll(() => cart(page)).toEqual(['1 of 10', '2 of 12, wrapped']);
  await button(page, 'Remove one').click();
  await expect.poll(() => cart(page)).toEqual(['1 of 10', '1 of 12, wrapped']);
  expect(await events(page, 'SilverPDPAddTocart')).toContainEqual(expect.objectContaining({ name: 'Silver Chandni Halo Ring', page: 'ProductPage' }));

  await size(page, '10').click();
  await button(page, 'Add one').click();
  await expect.poll(() => cart(page)).toEqual(['2 of 10', '1 of 12, wrapped']);
  await size(page, '12').click();
  await button(page, 'Add one').click();
  const sized = ['2 of 10', '2 of 12, wrapped'];
  await expect.poll(() => cart(page)).toEqual(sized);

  await size(page, '16').click();
  // This handler never answers, so the request stays open. The piece must reach the cart without
  // it, and "Buy Now" must leave the page without adding a second one: size 16 ends at 1.
  await page.route('**/features/cart/add', () => undefined);
  await button(page, 'Add one').click();
  await page.getByTestId('product_buy_now_button').click();
  await expect(page.getByTestId('product_buy_now_button')).toBeHidden();
  expect(await cart(page)).toEqual([...sized, '1 of 16, wrapped']);
});

test('lower sections load as she scrolls near them; another finish replaces the page but keeps her size, and a similar piece opens on top of it', async ({
  page,
}) => {
  await open(page, RING);
  await expect(section(page, 'swatch')).toBeAttached();
  // The lower section must not even exist yet, which shows that it is built only when she scrolls
  // towards it.
  await expect(section(page, 'recommended-products')).toHaveCount(0);
  await size(page, '16').click();
  await page.getByRole('link', { name: 'Golden' }).click();
  await expect(title(page)).toHaveText('Golden Chandni Halo Ring');
  await expect(size(page, '16')).toBeChecked();

  await scrollDownTo(page, section(page, 'recommended-products').getByText('You May Also Like'));
  await expect.poll(() => events(page, 'SilverPDPUserScroll')).not.toEqual([]);
  // The wait is set up before the tap that causes the request. The pattern needs at least one
  // character after the encoded quote, so a view reported with an empty token doesn't count.
  const view = page.waitForRequest(/detail-page-view.*attributionToken%22%3A%22\w/);
  await section(page, 'recommended-products').getByTestId('ProductPage_0_0_product_card').click();
  await view;
  await expect(title(page)).not.toHaveText('Golden Chandni Halo Ring');
  await button(page, 'Back').click();
  await expect(title(page)).toHaveText('Golden Chandni Halo Ring');
  // The golden ring has replaced the silver one in the history. This second step back must
  // therefore leave the product pages instead of showing the silver ring.
  await button(page, 'Back').click();
  await expect(addButton(page)).toBeHidden();
});

test('an add leads on to similar pieces where the shop asks for that', async ({ page }) => {
  // The setting must be in place before the page is opened. Without it, the scroll to similar
  // pieces after an add couldn't be expected.
  await withRemoteValues(page, { pdp_auto_scroll_you_may_like: 'yes' });
  await open(page, RING);
  await expect(page.getByRole('button', { name: /similar/i })).toBeVisible();
  await addButton(page).click();
  await expect(section(page, 'google-similar-products').getByText('Similar Products')).toBeInViewport();
});

test('a sold-out piece thanks for the interest only when the shop has noted it', async ({ page }) => {
  // Only the first request fails. The thanks must not appear after it, and the second tap shows
  // that she can try again.
  await page.route('**/outOfStockSubscription', fail, { times: 1 });
  await open(page, SOLD_OUT);
  await expect(page.getByTestId('product_buy_now_button')).toBeHidden();
  await button(page, 'Notify Me').click();
  await expect(page.getByText('Oops! Something went wrong. Please try again')).toBeVisible();
  await expect(page.getByText(/Thank you for your interest/)).toBeHidden();

  const request = page.waitForRequest('**/outOfStockSubscription');
  await button(page, 'Notify Me').click();
  expect((await request).postDataJSON()).toMatchObject({ userType: 'random', firebaseToken: expect.any(String) });
  await button(page, 'Ok').click();
  expect(await cart(page)).toEqual([]);
});

test('sold-out gold is offered made to order, beside the cart', async ({ page }) => {
  await open(page, MADE_TO_ORDER);
  await button(page, 'Buy Now').click();
  await expect(page.getByRole('radio', { name: /^14KT/ })).toHaveText(/Made to Order/);
  await page.getByRole('dialog').getByText('Buy Now').click();
  await expect(addButton(page)).toBeHidden();
  // The metal offered is the one the piece already has, so nothing is added to the price. The
  // purchase goes past the cart, which stays empty.
  expect(await events(page, 'MtoBuyNow')).toContainEqual(expect.objectContaining({ metal: '14KT', additionalPrice: 0 }));
  expect(await cart(page)).toEqual([]);
});

test('a late answer about another size changes nothing', async ({ page }) => {
  await open(page, RING);
  // The promise resolves with the first stock request itself and leaves it unanswered. As the
  // route is used once, the request for size 14 goes through normally.
  const held = new Promise<Route>((hold) => page.route('**/checkStock1?*', hold, { times: 1 }));
  await size(page, '12').click();
  const late = await held;
  // While the stock of the chosen size is unknown, the piece can't be added.
  await expect(addButton(page)).toBeDisabled();
  await size(page, '14').click();
  await expect(addButton(page)).toBeEnabled();

  const answered = page.waitForEvent('requestfinished', (request) => request === late.request());
  // The late answer reports that size 12 is out of stock. If the page took it for size 14, the
  // button would no longer offer the piece.
  await late.fulfill({ json: { success: false, data: { active_quantity: 0 } } });
  await answered;
  // The page needs time to handle the answer. The old text is already there, so a check made at
  // once would pass before a wrong change could show.
  await untilIdle(page);
  await expect(addButton(page)).toHaveText('Add To Cart');
});

test('a product that doesn’t exist says so and goes back', async ({ page }) => {
  await page.goto('/collections/rings');
  // The request succeeds but brings no product, which the page must treat as a piece that doesn't
  // exist. She is then returned to the list she came from.
  await page.route('**/productDetails?*', (route) => route.fulfill({ json: { success: true } }));
  await page.getByTestId('CollectionPage_0_product_card').click();
  await expect(page.getByText('Unable to fetch product details')).toBeVisible();
  await expect(page.getByTestId('CollectionPage_0_product_card')).toBeVisible();

  await page.goto('/products/no-such-piece');
  await expect(page.getByText('Unable to parse the link. Please try again')).toBeVisible();
});

const tooMany = (route: Route) => route.fulfill({ status: 429, json: { message: 'Too many requests' } });

// Each row names a request, a wording for the test's title and the way the request is lost. A
// refusal with status 429 must lead to the same "Try Again" as no answer at all.
for (const [request, how, lose] of [
  ['getProductFromHandle', 'gets no answer', fail],
  ['productDetails', 'gets no answer', fail],
  ['productDetails', 'is one of too many', tooMany],
] as const) {
  test(`a product’s page stays if ${request} ${how}, and opens at the next try`, async ({ page }) => {
    await page.route(`**/${request}?*`, lose, { times: 1 });
    await page.goto(`/products/${RING}`);
    await button(page, 'Try Again').click();
    await expect(title(page)).toHaveText('Silver Chandni Halo Ring');
    // The address must still be that of the piece, so the retry happened in place and not after a
    // way out of the page.
    await expect(page).toHaveURL(`/products/${RING}`);
  });
}

test('without its extras the page still opens, and a photo piece still asks for its photo', async ({ page }) => {
  await page.route(INFO, fail);
  await open(page, RING);
  await expect(size(page, '10')).toBeChecked();

  // Of two routes with the same pattern, Playwright uses the one added last, so this answer
  // replaces the failure above. The page has no extras yet, so it must ask again when the piece is
  // added, and only then learns that a photo is needed.
  await page.route(INFO, (route) => route.fulfill({ json: { success: true, data: { photo_booth_active: true } } }));
  await addButton(page).click();
  await expect(page.getByText('Please upload a photo.')).toBeVisible();
  expect(await cart(page)).toEqual([]);
});

test('sharing five pieces earns a scratch card on the next page', async ({ page }) => {
  await signIn(page);
  // The count of shared pieces is set to five before the page opens, so the reward is due as soon
  // as the page asks for that count.
  await page.route('**/sharedProductCount', (route) => route.fulfill({ json: { success: true, data: 5 } }));
  const assigned = page.waitForRequest('**/assignTaskReward');
  await page.goto(`/products/${RING}`);
  await assigned;
  await expect(page.getByRole('dialog', { name: /scratch/i })).toBeVisible();
});
