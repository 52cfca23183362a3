/*
 * Follows engraved, photo and made-to-order pieces from the product page through the cart to the
 * order, and checks the two ring size screens. The cart is read from the browser's local storage,
 * while order() pays and returns the lines that were sent, so a test can compare what was chosen
 * with what was ordered. Slow or failing answers are staged by routes that abort once or hold a
 * request until the test releases it.
 */
import { expect, test, type FileChooser, type Page } from '@playwright/test';
import { checkoutButton } from './cartLines';
import { payByBank } from './ordering';
import { signIn } from './shopper';

const PER_LETTER = 'silver-meera-signature-name-necklace';
const HINDI = 'golden-hindi-name-necklace';
const SEVERAL_FINISHES = 'silver-always-engraved-necklace';
const PHOTO = 'silver-keepsake-photo-pendant-with-chain';
const GOLD_RING = 'aurora-lab-diamond-ring-in-14kt-gold';
const PICTURE = 'src/assets/images/launcherImages/img0.jpg';

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
/**
 * Hidden matches are left out, because a click on a locator that matches several elements fails.
 */
const addButton = (page: Page) => page.getByTestId('product_add_to_cart_button').filter({ visible: true });
const nameField = (page: Page) => page.getByTestId('preview_text_input_1');
const shown = (page: Page, text: string | RegExp) => page.getByText(text).filter({ visible: true }).first();

type Line = { quantity: number; price: number; photo_booth_image?: string; variant: { price: number; properties?: object } };
/**
 * A cart that was never stored, or one without items, reads as an empty list, so tests can compare
 * with [] directly.
 */
const cart = (page: Page): Promise<Line[]> => page.evaluate(() => JSON.parse(localStorage.getItem('cartItems') ?? '{}').items ?? []);

async function open(page: Page, handle: string) {
  await page.goto(`/products/${handle}`);
  // An enabled button is the sign that the piece can be bought; tests that expect a page to fail
  // go to the address themselves.
  await expect(addButton(page)).toBeEnabled();
}

/** Pays for the open cart, and returns the lines that were sent to the shop. */
async function order(page: Page): Promise<Record<string, unknown>[]> {
  const sent: Record<string, unknown>[][] = [];
  // The listener has to be in place before the checkout is opened, because it sees only requests
  // that start after it was added.
  page.on('request', (request) => {
    const found = /"line_items"/.test(request.postData() ?? '') && request.postDataJSON();
    // The lines may be at the top of the body or one level down in one of its values: both {
    // line_items: [...] } and { order: { line_items: [...] } } give the same list. Of all the
    // requests that carry lines, the first is the one returned.
    if (found) sent.push(found.line_items ?? Object.values<{ line_items?: object[] } | null>(found).find((part) => part?.line_items)?.line_items);
  });
  await checkoutButton(page).click();
  await payByBank(page);
  await button(page, 'Pay').click();
  await expect(page.getByRole('heading', { name: 'Order Placed!' })).toBeVisible({ timeout: 20_000 });
  return sent[0];
}

test('two engravings of one piece are two lines, each at its own price, through to the order', async ({ page }) => {
  await signIn(page);
  await open(page, PER_LETTER);
  await addButton(page).click();
  await expect(shown(page, 'Please add some text in order to continue.')).toBeVisible();
  await expect(nameField(page)).toBeInViewport();

  // The text is typed key by key, as the field has to drop the digit and put the first letter in
  // upper case: "mi4ra" becomes "Mira".
  await nameField(page).pressSequentially('mi4ra');
  await expect(page.getByTestId('product_page_preview_text1')).toHaveText('Mira');
  await addButton(page).click();
  await expect(shown(page, 'Added (1)')).toBeVisible();
  await nameField(page).fill('Anuradha');
  await button(page, 'Add one').click();
  await expect(shown(page, 'Added (2)')).toBeVisible();

  // So far the first line of the cart is the piece with "Mira", so its price is the base.
  // "Anuradha" is four letters longer and costs 300 more, both on the page and in the order.
  const [{ price }] = await cart(page);
  await expect(shown(page, `Now ₹${(price + 300).toLocaleString('en-IN')}`)).toBeVisible();
  await page.getByRole('button', { name: /^Cart/ }).click();
  await expect(page.getByTestId(/^cart_item_personalised_name_/).filter({ hasText: /Mira|Anuradha/ })).toHaveCount(2);
  const lines = await order(page);
  // The price is turned into a number before it is compared, and the two lines may come in either
  // order.
  expect(lines.map((line) => [line.properties, Number(line.price)])).toEqual(
    expect.arrayContaining([
      [{ Text: 'Mira' }, price],
      [{ Text: 'Anuradha' }, price + 300],
    ]),
  );
});

test('an engraved piece bought at once waits in the cart while she looks back, once, and leaves it with the order', async ({ page }) => {
  await signIn(page);
  await open(page, PER_LETTER);
  await nameField(page).fill('Mira');
  await button(page, 'Buy Now').click();
  await expect(checkoutButton(page)).toBeVisible();
  await page.goBack();
  // The piece is already in the cart from the first tap. Buying it again with the same engraving
  // must leave one line with quantity 1, not raise it to 2.
  await button(page, 'Buy Now').click();
  await expect(checkoutButton(page)).toBeVisible();
  expect(await cart(page)).toMatchObject([{ quantity: 1, variant: { properties: { Text: 'Mira' } } }]);
  await order(page);
  await expect.poll(() => cart(page)).toEqual([]);
});

test('a typed name stays in another finish', async ({ page }) => {
  await open(page, SEVERAL_FINISHES);
  await nameField(page).fill('Meera');
  await page.getByRole('link', { name: 'Golden', exact: true }).click();
  await expect(page.getByRole('heading', { level: 1 })).toContainText('Golden');
  await expect(nameField(page)).toHaveValue('Meera');
  await addButton(page).click();
  await expect.poll(() => cart(page)).toMatchObject([{ variant: { properties: { Text: 'Meera' } } }]);
});

test('the page of an engraved piece opens without the answers that hang; what they bring appears later, beside the typed name', async ({ page }) => {
  // The clock must be installed before the page is opened, so that the page's own waiting can be
  // skipped below.
  await page.clock.install();
  const held: (() => void)[] = [];
  // Each request is stored as a function that lets it continue. Until that is called it stays
  // unanswered, which is different from failing.
  await page.route(/\/(productInfo|infoTitle)\?/, (route) => void held.push(() => route.continue()));
  await page.goto(`/products/${SEVERAL_FINISHES}`);
  // Both requests must be waiting before the clock moves; a request that starts later wouldn't
  // have its waiting time skipped.
  await expect.poll(() => held.length).toBe(2);
  await page.clock.fastForward(5000);
  await nameField(page).fill('Meera');
  // The answers arrive after the name was typed, so what they add to the page must not reset the
  // field.
  held.forEach((send) => send());
  await expect(page.getByRole('link', { name: 'Golden', exact: true })).toBeVisible();
  await expect(nameField(page)).toHaveValue('Meera');
});

test('a Hindi name that is still being written holds the purchase back, and a late answer changes nothing', async ({ page }) => {
  const held: (() => void)[] = [];
  await page.route('**/getHindi?*', (route) => void held.push(() => route.continue()));
  await open(page, HINDI);
  await nameField(page).fill('meer');
  await nameField(page).fill('meera');
  // The tap comes while neither spelling has been answered, so the purchase has to wait for the
  // answer to the latest name.
  await addButton(page).click();
  await expect.poll(() => held.length).toBe(2);
  // Only the second request, for "meera", is released. The one for "meer" is kept back to arrive
  // out of order.
  held[1]();
  await expect.poll(() => cart(page)).toMatchObject([{ variant: { properties: { Text: 'मीरा' } } }]);
  await Promise.all([page.waitForResponse('**/getHindi?*'), held[0]()]);
  // If the late answer had replaced the text, this tap would add a line with another engraving. A
  // single line with quantity 2 shows that the text has stayed.
  await button(page, 'Add one').click();
  await expect.poll(() => cart(page)).toMatchObject([{ quantity: 2 }]);
});

test('gold is ordered in another size and metal at the price of the sheet; if its price can’t be loaded, the choice is undone', async ({ page }) => {
  const option = (name: RegExp) => page.getByRole('dialog').getByRole('radio', { name });
  await signIn(page);
  await open(page, GOLD_RING);
  await button(page, 'Customize Now').click();
  // Only the first request for a price fails, so the same choice can succeed when it is made again
  // below.
  await page.route('**/goldCustomizationPrice', (route) => route.abort(), { times: 1 });
  await option(/^18KT/).click();
  await expect(shown(page, 'Unable to fetch the price')).toBeVisible();
  await expect(option(/^14KT/)).toBeChecked();

  await option(/^18KT/).click();
  // The choice of metal asks for a price too. Matching the size in the request's body makes sure
  // that the answer read here is the one for size 16 and 18KT together.
  const [answer] = await Promise.all([page.waitForResponse((got) => !!got.request().postData()?.includes('"size":"16"')), option(/^16/).click()]);
  const extra = (await answer.json()).data.additional_price;
  expect(extra).toBeGreaterThan(0);
  await page.getByTestId('mto_buy_now_button').click();
  const [line] = await order(page);
  // The extra is sent with its sign reversed, while the price contains it as it is: with an extra
  // of 2000, additionalPrice is -2000 and the price is the original price plus 2000.
  expect(line).toMatchObject({ size: '16', metal: '18KT', color: 'Yellow Gold', additionalPrice: -extra });
  expect(Number(line.price)).toBe(Number(line.originalPrice) + extra);
});

test('a photo piece gets into the cart only with its photo, not from its card and not after a failed upload', async ({ page }) => {
  const upload = async (file: Parameters<FileChooser['setFiles']>[0] = PICTURE) => {
    // The second tap of a double tap comes beside the question that the first one opens, or on one of its buttons.
    await expect(async () => {
      // While the page still scrolls to the photo, taps miss.
      if (await button(page, 'Cancel').isHidden()) await button(page, 'Upload Image').dblclick({ delay: 150 });
      await expect(button(page, 'Cancel')).toBeVisible({ timeout: 1000 });
    }).toPass();
    // A click with detail 2 is what a browser sends for the second tap of a double tap. It must
    // not cancel the question, or the "Gallery" button needed next would be gone.
    await button(page, 'Cancel').dispatchEvent('click', { detail: 2 });
    const [chooser] = await Promise.all([page.waitForEvent('filechooser'), button(page, 'Gallery').click()]);
    await chooser.setFiles(file);
  };
  await signIn(page);
  const piece = (await (await page.request.get(`/api/apps/sharing/getProductFromHandle?handle=${PHOTO}`)).json()).data;
  // The list holds an empty entry before the piece, so the page must also cope with a missing
  // product.
  await page.route('**/personalisedProducts2', (route) => route.fulfill({ json: { success: true, data: [null, piece] } }));
  await page.goto('/with-your-name');
  await expect(page.getByRole('heading', { name: 'With Your Name' })).toBeVisible();
  await shown(page, 'Add To Cart').click();
  await expect(shown(page, 'Please upload a photo.')).toBeVisible();

  // The one abort is meant for the real picture. The unreadable file before it has to be turned
  // down without an upload; otherwise it would use up the abort, and the next upload wouldn't
  // fail.
  await page.route('**/uploadPhotoComboImage', (route) => route.abort(), { times: 1 });
  await addButton(page).click();
  await upload({ name: 'photo.png', mimeType: 'image/png', buffer: Buffer.from('a letter') });
  await expect(shown(page, 'This file can’t be read as a picture. Please choose another one.')).toBeVisible();
  await upload();
  await expect(shown(page, 'Please try again!')).toBeVisible();
  // The failed upload must not count as a photo: the page asks for one again, and the cart stays
  // empty.
  await addButton(page).click();
  await expect(shown(page, 'Please upload a photo.')).toBeVisible();
  expect(await cart(page)).toEqual([]);

  await upload();
  await expect(button(page, 'Change Image')).toBeVisible();
  await addButton(page).click();
  await page.getByRole('button', { name: 'Cart, 1' }).click();
  expect(await order(page)).toMatchObject([{ image_url: expect.stringContaining('/uploads/') }]);
});

test('a piece whose rules can’t be loaded can’t be bought, and opens at the next try', async ({ page }) => {
  await page.route('**/personalisedAddon2?*', (route) => route.abort(), { times: 1 });
  await page.goto(`/products/${PER_LETTER}`);
  await expect(button(page, 'Try Again')).toBeVisible();
  // Without its rules the page can't know what the engraving needs, so there must be no button to
  // add the piece at all, not just a disabled one.
  await expect(addButton(page)).toHaveCount(0);
  await button(page, 'Try Again').click();
  await expect(nameField(page)).toBeAttached();
});

test('the ring size checker follows the slider and the table', async ({ page }) => {
  // The comma ends the number, so that a search for size 1 wouldn't also match size 10.
  const size = (number: number) => page.getByRole('button', { name: new RegExp(`^Size ${number},`) });
  await page.goto('/ring-size');
  await expect(size(7)).toHaveAttribute('aria-current', 'true');
  await size(9).click();
  await expect(shown(page, '15.61 mm')).toBeVisible();
  await page.getByRole('slider').press('ArrowRight');
  await expect(size(10)).toHaveAttribute('aria-current', 'true');
});

test('the grid of the ring size checker fills its square on a small phone', async ({ page }) => {
  await page.setViewportSize({ width: 360, height: 640 });
  await page.goto('/ring-size');
  const square = page.getByTestId('ring_circle').locator('..');
  const grid = square.locator('[data-drawing]');
  await expect(grid).toBeVisible();
  // Position and size must both be equal. boundingBox measures once without retrying, so the grid
  // has to be visible before this.
  expect(await grid.boundingBox()).toEqual(await square.boundingBox());
});
