/*
 * Follows the cart from its first change to the placed order, with a shop that answers late,
 * wrongly or not at all. Most tests store lines in the browser first, open the cart, and compare
 * lines, total and checkout button with the lines that fillCart or plainLines returned. Slow
 * answers are imitated by routes that wait for a promise, and the passing of time by Playwright's
 * clock. Both have to be in place before the request or timer that they are to control.
 */
import { expect, test, type Page } from '@playwright/test';
import { checkoutButton, openCart, plainLines, withStoredCart, type Line } from './cartLines';
import { chooseCash, expectPlaced, typeAddress } from './ordering';
import { fillSignIn, newPhone, passwordFor, signIn } from './shopper';
import { withRemoteValues } from './staff';

const STOCK = '**/checkStock1*';

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const titles = (page: Page) => page.getByTestId(/^cart_item_title_/);
const total = (page: Page) => page.getByTestId('checkout_bar_total').filter({ visible: true });
const rupees = (amount: number) => `₹${amount.toLocaleString('en-IN')}`;
/**
 * Uses the variant's price from the line as the shop gave it. Tests that store an outdated price
 * change a copy, so this still gives the right amount.
 */
const priceOf = ({ variant }: Line) => Number(variant.price);

/** The demo shop may add a gift of its own after the lines. */
async function expectLines(page: Page, lines: Line[]) {
  // Gifts stand last, so as many titles as there are gifts are cut from the end: four titles with
  // one gift leave three to compare. Both reads are retried together, since a gift can appear
  // between them.
  const gifts = page.getByTestId(/^cart_item_referral_gift_text_/);
  await expect(async () => {
    const all = await titles(page).allTextContents();
    expect(all.slice(0, all.length - (await gifts.count()))).toEqual(lines.map(({ title }) => title));
  }).toPass({ intervals: [100] });
}

/**
 * The checkout is recognised by the first cart line no longer being visible.
 */
const expectCheckout = (page: Page) => expect(page.getByTestId('cart_item_0')).toBeHidden();

/**
 * The extra fields are laid over every line, and the lines are returned as stored, so callers
 * compare against what the cart really started with.
 */
async function fillCart(page: Page, count: number, more: Partial<Line> = {}) {
  const lines = (await plainLines(page, count)).map((line) => ({ ...line, ...more }));
  await withStoredCart(page, lines);
  return lines;
}

test('a guest changes her cart, signs in at the button and reaches the checkout', async ({ page }) => {
  await withRemoteValues(page, { disable_guest_checkout: 'no', item_check_cart_Ui: 'yes' });
  const [first, second, third, fourth] = await fillCart(page, 4);
  await openCart(page);

  // Two clicks on plus take the first line from one piece to three.
  await page.getByTestId('cart_add_0').click({ clickCount: 2 });
  await page.getByTestId('cart_remove_1').click();
  await button(page, 'Remove').click();
  await button(page, `Remove ${third.title}`).click();
  await button(page, 'Move to Wishlist').click();
  await expect(page.getByText('Product added to wishlist successfully')).toBeVisible();
  await expectLines(page, [first, fourth]);
  // The second and third lines are gone, so the bill is three of the first and one of the fourth:
  // at 500 and 800 rupees, 2,300.
  await expect(total(page)).toHaveText(rupees(3 * priceOf(first) + priceOf(fourth)));

  await page.getByRole('checkbox', { name: `Select ${first.title}` }).click();
  // A line that is unticked moves behind the ticked ones and is no longer billed.
  await expectLines(page, [fourth, first]);
  await expect(total(page)).toHaveText(rupees(priceOf(fourth)));

  await checkoutButton(page).click();
  await fillSignIn(page, newPhone());
  await expectCheckout(page);

  await openCart(page);
  // The cart is opened again after signing in, to see that the changes made as a guest survived:
  // both lines in their first order, the quantity of three, and no return of the removed piece.
  await expectLines(page, [first, fourth]);
  await expect(page.getByTestId('cart_item_quantity_0')).toHaveText('3');
  await expect(page.getByText(second.title, { exact: true }).filter({ visible: true })).toHaveCount(0);
});

test('who signs in at the button goes to the checkout with her own bill', async ({ page }) => {
  await withRemoteValues(page, { disable_guest_checkout: 'no' });
  await fillCart(page, 1);
  const phone = newPhone();
  // Creates the account beforehand, so the sign-in below meets an existing shopper whose bill
  // differs from a guest's.
  await page.request.post('/api/demo/shopper', { data: { phone } });
  await openCart(page);
  await checkoutButton(page).click();
  const guestTotal = await total(page).innerText();
  await fillSignIn(page, phone);
  await expectCheckout(page);
  // Read on the checkout, then expected unchanged in the cart after going back.
  const ownTotal = await total(page).innerText();
  expect(ownTotal).not.toBe(guestTotal);
  await page.goBack();
  await expect(checkoutButton(page)).toBeEnabled();
  await expect(total(page)).toHaveText(ownTotal);
});

/**
 * Each key becomes part of a test title, and its value is the request that this test holds back.
 */
const HANGING = {
  'the cart': '**/features/cart/fetch?*',
  'a product': '**/products/productDetails?*',
};

for (const [what, path] of Object.entries(HANGING)) {
  test(`${what} that does not come holds up the checkout for seconds only, and today’s price arrives all the same`, async ({ page }) => {
    // The empty function only gives the variable a first value. The promise runs its executor at
    // once, which replaces it with the real resolver before any route can use it.
    let release = () => {};
    const released = new Promise<void>((resolve) => (release = resolve));
    const [line] = await plainLines(page, 1);
    // The outdated 777 stands in both price fields, so the real price at the end can only have
    // come from the shop.
    await withStoredCart(page, [{ ...line, price: 777, variant: { ...line.variant, price: 777 } }]);
    await signIn(page);
    // The request is held and not aborted, so the page gets neither an answer nor an error until
    // the release.
    await page.route(path, (route) => released.then(() => route.continue()));
    // Closes another way to current prices, so that the final price depends on the held request.
    await page.route('**/latestVariants', (route) => route.abort());
    await openCart(page);
    // Two waits can follow each other.
    await expect(checkoutButton(page)).toBeEnabled({ timeout: 15_000 });
    release();
    await expect(page.getByTestId('cart_item_price_text_0')).toContainText(rupees(priceOf(line)));
  });
}

test('coins that a lost connection has cost her are back as soon as the browser is online again', async ({ page }) => {
  await fillCart(page, 1);
  await signIn(page);
  await openCart(page);
  await expect(checkoutButton(page)).toBeEnabled();
  const ownTotal = await total(page).innerText();
  await page.goBack();
  await page.clock.install();
  await page.context().setOffline(true);
  await page.getByRole('button', { name: /^Cart/ }).click();
  // Waits until the bill without her coins is shown, since the return of the old total would prove
  // nothing if it had never changed.
  await expect(total(page)).not.toHaveText(ownTotal);
  await expect(checkoutButton(page)).toBeEnabled();
  // Now nothing is asked again only because time passes.
  await page.clock.pauseAt(await page.evaluate(() => Date.now() + 1000));
  await page.context().setOffline(false);
  await expect(total(page)).toHaveText(ownTotal);
});

/**
 * Makes the account through requests alone, login first and then the password together with the
 * referral code. The number is returned so that the caller can sign in through the form.
 */
async function invitedPhone(page: Page) {
  const phone = newPhone();
  const contact = `phone=${phone}&type=phone`;
  await page.request.get(`/api/apps/users/appLogin?${contact}`);
  await page.request.get(`/api/apps/users/verifyLoginOtp?${contact}&otp=${await passwordFor(page, phone)}&used_referral=SPARKLE`);
  return phone;
}

/** Returns the function that lets the shop say whether a gift is due. */
async function holdReferral(page: Page) {
  // Must be called before the request that it is to hold. Calling the returned function lets the
  // held requests go, and later ones pass without waiting.
  let release = () => {};
  const released = new Promise<void>((resolve) => (release = resolve));
  await page.route('**/referralActive', (route) => released.then(() => route.continue()));
  return release;
}

async function expectGiftInOrder(page: Page, quantity: number) {
  await typeAddress(page);
  await chooseCash(page);
  // Listening and pressing start together, so the order can't be sent before anyone listens for
  // it.
  const [order] = await Promise.all([page.waitForRequest('**/createOrder'), button(page, 'Place Order').click()]);
  // Exactly two lines are expected: her own with the given quantity, and the gift as a single
  // piece.
  expect(order.postDataJSON()).toMatchObject({ referral_gift_added: true, line_items: [{ quantity }, { quantity: 1 }] });
  await expectPlaced(page);
}

test('who was invited gets her free piece with the order, however late the shop says that it is due', async ({ page }) => {
  const phone = await invitedPhone(page);
  await fillCart(page, 1);
  await page.clock.install();
  await page.goto('/');
  await fillSignIn(page, phone);
  await expect(page.getByTestId('login_phone_input')).toBeHidden();

  const release = await holdReferral(page);
  await openCart(page);
  await page.getByTestId('cart_add_0').click();
  // Ten seconds pass and the button must still be busy: the wait for the gift is not given up, so
  // she can't order without it.
  await page.clock.fastForward(10_000);
  await expect(checkoutButton(page)).toHaveAttribute('aria-busy', 'true');
  release();
  await checkoutButton(page).click();
  await expectGiftInOrder(page, 2);
});

test('who was invited and signs in only at the button gets her free piece too', async ({ page }) => {
  await withRemoteValues(page, { disable_guest_checkout: 'no' });
  const phone = await invitedPhone(page);
  await fillCart(page, 1);
  await page.clock.install();
  await openCart(page);
  await checkoutButton(page).click();
  await expect(page.getByTestId('login_phone_input')).toBeVisible();

  // Held before the form is filled, because here signing in itself leads on to the checkout and
  // the question about the gift comes with it.
  const release = await holdReferral(page);
  await fillSignIn(page, phone);
  await expect(page.getByTestId('login_phone_input')).toBeHidden();
  await page.clock.fastForward(10_000);
  await expect(checkoutButton(page)).toHaveAttribute('aria-busy', 'true');
  release();
  // The button is not pressed again. The press that led to the sign-in has to carry on to the
  // checkout once the answer is there.
  await expectGiftInOrder(page, 1);
});

test('the last line leaves an empty cart, which leads back into the shop', async ({ page }) => {
  await fillCart(page, 1);
  await openCart(page);
  await page.getByTestId('cart_remove_0').click();
  await button(page, 'Remove').click();
  await expect(page.getByText('Why So Empty?')).toBeVisible();
  await expect(checkoutButton(page)).toBeHidden();

  // The cart was opened from a listing, which stays as it is.
  await page
    .getByTestId(/^CartPage_\d+_see_all$/)
    .first()
    .click();
  await expect(page.getByRole('heading', { level: 1, name: 'What everyone is wearing' })).toBeVisible();
  // Returns to the cart, which must still be empty and offer its own way back into the shop.
  await page.goBack();
  await button(page, 'Start Shopping').click();
  await expect(page.getByText('Why So Empty?')).toBeHidden();
});

test('pieces that were sold meanwhile block the checkout, which checks the stock again at each press', async ({ page }) => {
  const [first, second, third] = await fillCart(page, 3, { quantity: 3 });
  // Pieces left for each id, read afresh on every request, so a change here takes effect at the
  // next check. An id that isn't listed counts as 20, while a listed 0 stays 0 because ?? replaces
  // only null and undefined.
  const left: Record<string, number> = {};
  await page.route(STOCK, (route) => {
    const query = new URL(route.request().url()).searchParams;
    const active_quantity = left[query.get('id') ?? ''] ?? 20;
    // With 2 left and 3 wanted the check fails; with 2 left and 2 wanted it passes.
    return route.fulfill({ json: { success: active_quantity >= Number(query.get('quantity')), data: { active_quantity, hurryup_count: 5 } } });
  });
  await openCart(page);
  // Waits for the third line before the stock drops, so the cart is shown as available first.
  await expect(page.getByTestId('cart_add_2')).toBeVisible();

  Object.assign(left, { [first.id]: 2, [second.id]: 0 });
  await checkoutButton(page).click();
  const alert = page.getByRole('dialog', { name: 'Stock Alert' });
  await expect(alert.getByText('Only 2 items left in stock. Please adjust your quantity.')).toBeVisible();
  await button(page, 'Move To WishList').click();
  await expect(alert.getByText('Out of Stock')).toBeHidden();
  // The sold-out line has gone to the wishlist, but the first still wants 3 of 2. One less makes
  // it 2, and the cart can be updated.
  await expect(button(page, 'Update Cart')).toBeDisabled();
  await alert.getByRole('button', { name: /^One less/ }).click();
  await button(page, 'Update Cart').click();

  // The cart now holds the two pieces just agreed on, so only a fresh check at this press can find
  // that one is left.
  left[first.id] = 1;
  await checkoutButton(page).click();
  await expect(alert.getByText(/^Only 1 items left/)).toBeVisible();
  await alert.getByRole('button', { name: /^One less/ }).click();
  await expect(button(page, 'Update Cart')).toBeEnabled();
  // From two pieces the first press reached one, which is allowed. This one would reach none, so
  // removal has to be confirmed, and the alert closes because nothing in it remains.
  await alert.getByRole('button', { name: /^One less/ }).click();
  await button(page, 'Remove').click();
  await expect(alert).toBeHidden();
  await expectLines(page, [third]);

  await checkoutButton(page).click();
  await expectCheckout(page);
});

test('a line far below the window says that it is sold out and stops the checkout, also when another request has failed', async ({ page }) => {
  const lines = await fillCart(page, 8);
  // Query values are strings, so the id is turned into one before comparing. Index 7 is the last
  // of the eight lines.
  const isLast = (url: string) => new URL(url).searchParams.get('id') === `${lines[7].id}`;
  await page.route(STOCK, (route) =>
    isLast(route.request().url()) ? route.fulfill({ json: { success: false, data: { active_quantity: 0 } } }) : route.continue(),
  );
  // An unrelated failure, which must not keep the sold-out line from stopping the checkout.
  await page.route('**/promoExcluded*', (route) => route.fulfill({ status: 500 }));
  await openCart(page);
  await expect(page.getByTestId('cart_item_oos_text_7')).toHaveText('Out of Stock');
  await checkoutButton(page).click();
  await expect(page.getByRole('heading', { name: 'Stock Alert' })).toBeVisible();
});

test('"View Details" leads to the bill of a long cart before its last lines are there, and what loads later leaves it in the window', async ({
  page,
}) => {
  await fillCart(page, 8);
  // The browser is never idle, so nothing else renders the lines below the window.
  await page.addInitScript(() => (window.requestIdleCallback = () => 0));
  let release = () => {};
  const released = new Promise<void>((resolve) => (release = resolve));
  await page.route('**/getDynamic?page_name=cart_page', (route) => released.then(() => route.continue()));
  await openCart(page);
  // The sixth line is there and the eighth is not, which shows that the list is still incomplete
  // when the button is pressed.
  await expect(page.getByTestId('cart_item_5')).toBeAttached();
  await expect(page.getByTestId('cart_item_7')).toHaveCount(0);
  await button(page, 'View Details').click();
  const bill = page.getByText('Total MRP');
  await expect(bill).toBeInViewport();
  release();
  // The late section must be in the page before the bill is looked for again, otherwise the second
  // check could pass before anything had moved.
  await expect(page.getByRole('heading', { name: 'Little extras' })).toBeAttached();
  await expect(bill).toBeInViewport();
});

test('while the bill still waits for an answer, a line far below the window can be changed', async ({ page }) => {
  await fillCart(page, 8);
  // A handler that neither answers nor continues leaves the request pending, so the bill stays
  // unfinished for the whole test.
  await page.route('**/promoExcluded*', () => undefined);
  await openCart(page);
  await page.getByTestId('cart_add_7').click();
  await expect(page.getByTestId('cart_item_quantity_7')).toHaveText('2');
  await expect(checkoutButton(page)).toHaveAttribute('aria-busy', 'true');
});

test('without the shop the stored cart is shown, and the button says so and works again afterwards', async ({ page }) => {
  await signIn(page);
  const lines = await fillCart(page, 2);
  await page.route('**/features/cart/fetch*', (route) => route.abort());
  await page.route(STOCK, (route) => route.abort());
  await openCart(page);
  await expectLines(page, lines);

  await checkoutButton(page).click();
  await expect(page.getByText('Oops! Something went wrong. Please try again')).toBeVisible();
  // Only the stock check is restored. The cart request goes on failing, so the checkout must be
  // reached with the stored cart alone.
  await page.unroute(STOCK);
  await checkoutButton(page).click();
  await expectCheckout(page);
});

test('a stored line is billed at today’s price', async ({ page }) => {
  const [line] = await plainLines(page, 1);
  // The outdated 5 is put into every price field of the stored copy, while the original line keeps
  // the real price to compare with.
  await withStoredCart(page, [{ ...line, price: 5, variant: { ...line.variant, price: 5, app_price: 5 } }]);
  await openCart(page);
  await expect(total(page)).toHaveText(rupees(priceOf(line)));
});

test('"Buy Now" keeps its quantity on the way to the checkout and back, and leaves the cart as it was', async ({ page }) => {
  const [kept, bought] = await plainLines(page, 2);
  // Only the first piece is stored. The other is bought from its own page and must never join it.
  await withStoredCart(page, [kept]);
  await page.goto(`/products/${bought.handle}`);
  await button(page, 'Buy Now').click();
  await expect(page.getByRole('heading', { name: 'Buy Now' })).toBeVisible();
  await page.getByTestId('cart_add_0').click();
  await checkoutButton(page).click();
  await expectCheckout(page);

  await page.goBack();
  await expect(page.getByTestId('cart_item_quantity_0')).toBeVisible();
  await expect(page.getByTestId('cart_item_quantity_0')).toHaveText('2');
  await page.goBack();
  // The button counts one, so neither the bought piece nor its quantity of two has been added to
  // the cart.
  await page.getByRole('button', { name: 'Cart, 1' }).click();
  await expectLines(page, [kept]);
});

test('a gift message that was only typed outlasts the way to the checkout', async ({ page }) => {
  const [line] = await fillCart(page, 1, { quantity: 2 });
  await openCart(page);
  await page
    .getByTestId('cart_item_0')
    .getByRole('checkbox', { name: /gift wrap/ })
    .click();
  // Typed key by key and never confirmed, so the message must be kept without a separate step to
  // save it.
  await page.getByTestId('cart_gift_message_0').pressSequentially('For Mira');
  // Wrapping costs 50 for each piece and not for each line: two pieces at 1,000 come to 2,100.
  await expect(total(page)).toHaveText(rupees(2 * (priceOf(line) + 50)));
  await checkoutButton(page).click();
  await expectCheckout(page);

  await openCart(page);
  await expect(page.getByTestId('cart_gift_message_0')).toHaveValue('For Mira');
});
