/*
 * Drives the shop's multi-piece offers in a browser: pieces ticked on a product page, a set bought
 * from a sheet, and a box that the shopper fills herself. A test opens its page with openAt or
 * openBox, acts through the visible controls, and then compares what the screen says with the cart
 * in localStorage or with the order that is sent. Failures are staged by intercepting the stock
 * check, so where a route is added or removed decides which press meets it. Prices are read off
 * the page before the purchase and compared afterwards, which keeps fixed amounts out of the
 * tests.
 */
import { expect, test, type Locator, type Page, type Route } from '@playwright/test';
import { checkoutButton } from './cartLines';
import { chooseCash } from './ordering';
import { signIn } from './shopper';
import { scrollDownTo } from './waiting';

const RING = 'rose-gold-titli-ring';
const STUDS = 'rose-gold-titli-studs';
const GOLD_PENDANT = 'aurora-lab-diamond-pendant-in-14kt-gold';
const BOX = 'build-your-own-box';
const STOCK = '**/checkStock1?*';

const button = (within: Page | Locator, name: string) => within.getByRole('button', { name, exact: true });
/**
 * Counts displayed matches only, because a hidden copy of the same text would make a strict
 * Playwright locator ambiguous.
 */
const shown = (page: Page, text: string | RegExp) => page.getByText(text).filter({ visible: true });
const total = (page: Page) => page.getByTestId('checkout_bar_total').filter({ visible: true });
/**
 * Strips everything but digits, so "₹1,299" becomes 1299. That holds for whole rupees only:
 * "1,299.50" would become 129950, and a text without digits gives 0.
 */
const rupeesIn = async (text: Locator) => Number((await text.innerText()).replace(/\D/g, ''));
const fail = (route: Route) => route.abort();
const soldOut = (route: Route) => route.fulfill({ json: { success: false } });
/**
 * Runs inside the browser and reads the stored cart directly. A missing key, or a stored object
 * without items, gives an empty list, so an empty cart can be compared with [].
 */
const cart = (page: Page) =>
  page.evaluate(() => (JSON.parse(localStorage.getItem('cartItems') ?? '{}').items ?? []).map(({ title }: { title: string }) => title));

/**
 * The enabled add button is awaited before scrolling, so the product has loaded by the time its
 * section is looked for. The section comes back as a locator that callers search within.
 */
async function openAt(page: Page, handle: string, key: string) {
  await page.goto(`/products/${handle}`);
  await expect(page.getByTestId('product_add_to_cart_button')).toBeEnabled();
  const section = page.getByTestId(`product_section_${key}`);
  await scrollDownTo(page, section.getByRole('heading'));
  return section;
}

test('a piece bought together is ticked into the cart, and out of it although it has sold out', async ({ page }) => {
  await signIn(page);
  const box = (await openAt(page, STUDS, 'frequently-bought')).getByRole('checkbox').first();
  // Aborts a single check, so the first click fails and the same click repeated below reaches the
  // shop.
  await page.route(STOCK, fail, { times: 1 });
  await box.click();
  await expect(shown(page, 'There is some error. Please try again.')).toBeVisible();

  await box.click();
  await expect(box).toBeChecked();
  expect(await cart(page)).toEqual([await box.getAttribute('aria-label')]);

  // Stays in force until the test ends. Unticking must therefore work while the piece is sold out,
  // and only the tick after it is refused.
  await page.route(STOCK, soldOut);
  // Waiting starts before the click, since a quick answer could otherwise pass unseen. The removal
  // has to finish before the box is ticked again.
  const rowGone = page.waitForResponse('**/cart/remove?*');
  await box.click();
  await rowGone;
  await expect(box).not.toBeChecked();
  await box.click();
  await expect(shown(page, 'Sorry! Item is out of stock')).toBeVisible();
  expect(await cart(page)).toEqual([]);
});

test('a gold pendant takes one chain, whose card opens to its price’s parts', async ({ page }) => {
  const chains = await openAt(page, GOLD_PENDANT, 'frequently-bought');
  const [yellow, rose] = [/^Yellow/, /^Rose/].map((name) => chains.getByRole('checkbox', { name }));
  await yellow.click();
  await expect(yellow).toBeChecked();
  await button(chains, 'View Details').last().click();
  await expect(chains.getByText('Making charges')).toBeVisible();
  await rose.click();
  await expect(rose).toBeChecked();
  await expect(yellow).not.toBeChecked();
  await expect(shown(page, 'Product successfully added to cart')).toBeVisible();
  // The list is compared whole, so the yellow chain must have left the cart and not just lost its
  // tick.
  expect(await cart(page)).toEqual(['Rose Gold Dhara Chain in 14KT']);
});

test('the ticked pieces of a set go to the cart at the set’s price, the ring in her size; while none can, the sheet stays', async ({ page }) => {
  const set = await openAt(page, RING, 'pair-it-with');
  // The size is picked on the product page before the sheet opens. The sheet is never told it, so
  // the last check of this test shows that it was carried along.
  await page.getByRole('radio', { name: '17', exact: true }).click();
  await set.getByRole('button', { name: /^Buy all 3/ }).click();
  const sheet = page.getByRole('dialog', { name: 'Pair it with' });
  // Three pieces are offered and one is unticked, which leaves the two that the total names and
  // the cart must hold.
  await sheet.getByRole('checkbox').last().click();
  await expect(sheet.getByText('Total Price (2 items)')).toBeVisible();
  const price = await rupeesIn(sheet.getByTestId('checkout_bar_total'));

  // Without a limit on its uses, this route fails the check of both pieces until it is removed
  // below. The second press of the button needs that removal.
  await page.route(STOCK, fail);
  await button(sheet, 'Buy Now').click();
  await expect(shown(page, 'There is some error. Please try again.')).toBeVisible();
  await expect(button(sheet, 'Buy Now')).toBeEnabled();
  await page.unroute(STOCK);

  await button(sheet, 'Buy Now').click();
  await expect(checkoutButton(page)).toBeVisible();
  // Polled because the bill may settle a moment after the button appears.
  await expect.poll(() => rupeesIn(total(page))).toBe(price);
  expect(await cart(page)).toHaveLength(2);
  expect(await page.evaluate(() => localStorage.getItem('cartItems'))).toContain('"title":"17"');
});

test('no companion is sold without the photo that it needs', async ({ page }) => {
  const refusal = shown(page, /is made with your photo/);
  const set = await openAt(page, STUDS, 'pair-it-with');
  // Set before the sheet opens, so from here on whatever product is asked about is said to need a
  // photo.
  await page.route('**/productInfo?*', (route) => route.fulfill({ json: { success: true, data: { photo_booth_active: true } } }));
  await set.getByRole('button', { name: /^Buy all 3/ }).click();
  const sheet = page.getByRole('dialog', { name: 'Pair it with' });
  await button(sheet, 'Buy Now').click();
  await expect(refusal).toContainText('Titli');
  // Nothing was unticked by hand, yet the total must now name two pieces and not three.
  await expect(sheet.getByText('Total Price (2 items)')).toBeVisible();
  await button(sheet, 'Close').last().click();

  const box = page.getByTestId('product_section_frequently-bought').getByRole('checkbox').first();
  await scrollDownTo(page, box);
  // Read before the click, because the refusal is expected to name exactly this piece.
  const title = await box.getAttribute('aria-label');
  await box.click();
  await expect(shown(page, `${title} is made with your photo`)).toBeVisible();
  expect(await cart(page)).toEqual([]);
});

/**
 * Waits until the first card shows a bracelet or bangle, so that addToBox can't press a card from
 * before the filter was applied.
 */
async function openBox(page: Page) {
  await page.goto(`/products/${BOX}`);
  await button(page, 'Bracelets').click();
  await expect(page.getByTestId('0_product_card')).toContainText(/Bracelet|Bangle/);
}

const slots = (page: Page) => page.getByRole('button', { name: /^Remove / });

/**
 * The count is the number of filled slots expected afterwards, not the number to add. The same
 * first card is pressed each time, so repeated calls put in the same product again.
 */
async function addToBox(page: Page, count: number) {
  await page.getByTestId('0_product_card').getByTestId('product_card_add_to_cart_0').click();
  await expect(slots(page)).toHaveCount(count);
}

test('a box is filled, comes free in the cart and is ordered', async ({ page }) => {
  await signIn(page);
  await openBox(page);
  await addToBox(page, 1);
  await button(page, 'Buy Now').click();
  await expect(shown(page, 'Add atleast 2 products to proceed ahead')).toBeVisible();
  await addToBox(page, 2);
  await addToBox(page, 3);
  // Takes one of three pieces out, which leaves two. The price is read only after that, since it
  // is what the order must add up to.
  await slots(page).first().click();
  await expect(button(page, 'Added (2)')).toBeVisible();
  const price = await rupeesIn(total(page));

  await page.route(STOCK, fail, { times: 1 });
  await button(page, 'Buy Now').click();
  await expect(shown(page, 'Failed to check stock, please try again.')).toBeVisible();
  await button(page, 'Buy Now').click();
  // The box itself is the third item, after the two pieces.
  await expect(shown(page, /^Item 3Build Your Own BoxFREE/).last()).toBeVisible();
  await expect(shown(page, /^Item \d$/)).toHaveCount(3);

  await checkoutButton(page).click();
  await chooseCash(page);
  const order = page.waitForRequest('**/createOrder');
  await button(page, 'Place Order').click();
  const sent = (await order).postDataJSON();
  // A new account's coins pay a part.
  expect(Number(sent.checkoutFinalAmount) + Number(sent.usedPromoBalance)).toBe(price);
  expect(sent.discount_codes[0].code).toBe('FREEBOX');
  // toMatchObject compares array lengths too, so exactly two lines are sent. The two pieces are
  // the same product and share a line with quantity 2, and the box is the other.
  expect(sent).toMatchObject({ isByobOrder: true, line_items: [{ quantity: 2 }, { quantity: 1 }] });
  await expect(page.getByRole('heading', { name: 'Order Placed!' })).toBeVisible({ timeout: 20_000 });
});

test('a ring goes into the box in the size that she picks', async ({ page }) => {
  await openBox(page);
  await button(page, 'Rings').click();
  await expect(page.getByTestId('0_product_card')).toContainText(/Ring|Band/);
  await page.getByTestId('0_product_card').getByTestId('product_card_add_to_cart_0').click();
  const sizes = page.getByRole('dialog', { name: 'Variants' });
  // The button is expected only once a size has been chosen.
  await expect(button(sizes, 'Add To Box')).toHaveCount(0);
  await sizes.getByRole('radio', { name: 'Size 14' }).click();
  await button(sizes, 'Add To Box').click();
  await expect(slots(page)).toHaveCount(1);
});

test('a box that sells out while it is filled offers a notice, and files it', async ({ page }) => {
  await openBox(page);
  await addToBox(page, 1);
  await addToBox(page, 2);
  // Added after both pieces are in, so they enter as available and sell out only at the press of
  // the button.
  await page.route(STOCK, soldOut);
  await button(page, 'Buy Now').click();
  const notice = page.waitForRequest('**/outOfStockSubscription');
  await button(page, 'Notify Me').click();
  await notice;
  await expect(shown(page, /^Thank you for your interest/)).toBeVisible();
});
