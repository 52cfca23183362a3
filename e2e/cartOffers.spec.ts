/*
 * Drives the cart through coupons, gift cards, the free gift and the extras of an order, and
 * compares the total on screen with sums worked out from the products' own prices. Each test
 * begins with a cart that is stored on the device before the app opens, so the expected price is
 * known in advance. Where timing matters, a test holds a request at the network and lets it go
 * later, which makes an otherwise brief state last long enough to be checked.
 */
import { expect, test, type Page } from '@playwright/test';
import { checkoutButton, lineOf, openCart, plainLines, withStoredCart } from './cartLines';
import { chooseCash } from './ordering';
import { signIn } from './shopper';
import { withRemoteValues } from './staff';

/**
 * The exact match matters because Playwright otherwise accepts any name that contains the text, in
 * any case.
 */
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
/** The total on the topmost screen. */
const total = (page: Page) => page.getByTestId('checkout_bar_total').last();
/**
 * Indian grouping puts 150000 on screen as ₹1,50,000. The assertion retries, so it also waits for
 * the cart to finish recalculating.
 */
const expectTotal = (page: Page, amount: number) => expect(total(page)).toHaveText(`₹${amount.toLocaleString('en-IN')}`);

/** Opens a cart with one silver ring, and returns its price. */
async function openWithRing(page: Page): Promise<number> {
  const ring = await lineOf(page, 'silver-forever-ring');
  // Must come before `openCart`: an init script only runs on navigations that start after it was
  // added.
  await withStoredCart(page, [ring]);
  await openCart(page);
  // Proves that the stored line was loaded before a test changes anything about the bill.
  await expectTotal(page, ring.variant.price);
  return ring.variant.price;
}

test('a coupon of the sheet lowers the bill, and a code that the shop refuses says why', async ({ page }) => {
  const price = await openWithRing(page);
  await page.getByText('View all coupons').click();
  // Holds only while the ring costs less than 1499. At a price of 999 the sheet would ask for 500
  // more.
  await expect(page.getByText(`Add items worth Rs ${1499 - price} more to avail this coupon`)).toBeVisible();
  await expect(button(page, 'Apply FLAT200')).toBeDisabled();
  await button(page, 'Apply RUVO10').click();
  // The tenth is rounded up to a whole rupee: a ring of 999 gets 100 off, not 99.9, and leaves 899
  // to pay.
  await expectTotal(page, price - Math.ceil(price / 10));

  await page.getByText('View all coupons').click();
  await expect(button(page, 'Remove RUVO10')).toBeVisible();
  await page.getByTestId('checkout_coupon_code_input').fill('NOPE');
  await page.getByTestId('checkout_coupon_apply_button').click();
  await expect(page.getByText('This coupon doesn’t exist')).toBeVisible();
  // The refused code has also removed RUVO10, as the full price is back.
  await expectTotal(page, price);

  await page.getByText('View all coupons').click();
  await button(page, 'Apply RUVO10').click();
  await page.getByText('View all coupons').click();
  await button(page, 'Remove RUVO10').click();
  // The code field belongs to the sheet, so its absence shows that removing the coupon has closed
  // the sheet.
  await expect(page.getByTestId('checkout_coupon_code_input')).toBeHidden();
  await expectTotal(page, price);
});

test('a gift card pays up to its balance, under the number whose balance was checked', async ({ page }) => {
  // Issues a new card with a balance of exactly 300, which the limits tried below depend on.
  const { number, pin } = (await (await page.request.post('/api/demo/staff/giftCards/issue', { data: { amount: 300 } })).json()).data;
  const price = await openWithRing(page);
  await page.getByText('Redeem RUVO Gift Card').click();
  const numberField = page.getByLabel('Enter Gift Card Number');
  await numberField.fill(number);
  await page.getByLabel('Enter Pin').fill(pin);
  // Changes the number while the balance request is held here. The request still carries the first
  // number, so the field has to show that one again after the redemption, or the payment would be
  // tied to a card that nobody checked.
  await page.route('**/balanceEnquiry', async (route) => {
    await numberField.fill('1007090010001000');
    await route.continue();
  });
  await button(page, 'Redeem Now').click();

  const amount = page.getByPlaceholder('Enter the amount you want to redeem');
  await expect(amount).toBeFocused();
  // One rupee above the balance is refused, while the whole balance of 300 is accepted below.
  await amount.fill('301');
  await amount.press('Enter');
  await expect(page.getByText("You can't redeem more than your Gift Card balance")).toBeVisible();
  await amount.fill('300');
  await amount.press('Enter');
  await expect(page.getByText('₹300 REDEEMED')).toBeVisible();
  await expect(numberField).toHaveValue(number);
  await expectTotal(page, price - 300);

  // Removing the card must undo both effects: the locked number field and the lowered total.
  await button(page, 'Remove gift card 1').click();
  await expect(numberField).toBeEditable();
  await expectTotal(page, price);
});

async function swipeFreeGift(page: Page) {
  const knob = page.getByRole('switch', { name: 'Free gift' });
  // The knob first moves by itself as a hint. `hover` waits until it rests.
  await knob.hover();
  await page.mouse.down();
  // The drag goes to a fixed x of 400 in the viewport, 20 pixels below the knob's top edge. Five
  // steps give the page several move events instead of a single jump. The box can't be null here,
  // as `hover` has just waited for a visible knob.
  await page.mouse.move(400, (await knob.boundingBox())!.y + 20, { steps: 5 });
  await page.mouse.up();
}

test('without a free gift, the place for it disappears once the shop has answered', async ({ page }) => {
  const place = page.getByTestId('cart_free_gift_place');
  const line = page.getByTestId('cart_item_0');
  // Only the first check gets this answer; `times` removes the handler after one use.
  await page.route('**/freeGiftCheck', (route) => route.fulfill({ json: { success: true, status: 200, data: { is_active: false } } }), { times: 1 });
  // Starts listening before the cart opens, since an answer that came earlier would be missed.
  const answered = page.waitForResponse('**/freeGiftCheck');
  await openWithRing(page);
  await answered;
  await expect(place).toHaveCount(0);
  await button(page, 'Back').click();
  // Waits until the first cart is gone, so that the line found after reopening belongs to the new
  // one.
  await expect(line).toHaveCount(0);

  // This handler never answers, so the second check stays open for the rest of the test.
  await page.route('**/freeGiftCheck', () => undefined);
  const requested = page.waitForRequest('**/freeGiftCheck');
  await page.getByRole('button', { name: /^Cart/ }).click();
  await requested;
  await expect(line).toBeVisible();
  // Counts once and without retrying. A retrying assertion would also pass if the place showed up
  // for a moment and then vanished.
  expect(await place.count()).toBe(0);
});

test('free gift, gift wrap, love letter, coins and wallet reach the order with the sums that the cart showed', async ({ page }) => {
  // Enough for the free gift, and not too much for cash on delivery.
  const lines = (await plainLines(page, 2)).map((line) => ({ ...line, quantity: Math.ceil(2000 / line.variant.price) }));
  // Starts with the gift wrap, at 50 for each piece of the first line. With three pieces at 899
  // and two at 1200 that is 150 + 2697 + 2400 = 5247.
  const due = lines.reduce((sum, { variant, quantity }) => sum + quantity * variant.price, lines[0].quantity * 50);
  await withStoredCart(page, lines);
  await signIn(page);
  let answerGift = () => {};
  const isGiftAnswered = new Promise<void>((resolve) => (answerGift = resolve));
  // Holds the check until `answerGift` is called. The promise then stays resolved, so later checks
  // pass straight through.
  await page.route('**/freeGiftCheck', (route) => isGiftAnswered.then(() => route.continue()));
  await openCart(page);
  const first = page.getByTestId('cart_item_0');
  // With it the line has its full height.
  await expect(first.getByRole('checkbox', { name: /gift wrap/ })).toBeVisible();
  const place = await first.boundingBox();
  answerGift();
  await expect(page.getByRole('switch', { name: 'Free gift' })).toBeVisible();
  // Position and size must both be unchanged: the late gift may not push the lines down under the
  // shopper's finger.
  expect(await first.boundingBox()).toEqual(place);

  // A drag can miss, so the whole swipe is repeated until the message appears. The inner limit of
  // five seconds ends a failed attempt early enough for another.
  await expect(async () => {
    await swipeFreeGift(page);
    await expect(page.getByText('Your free gift is in the cart')).toBeVisible({ timeout: 5000 });
  }).toPass();
  await expect(page.getByText('Free Gift', { exact: true })).toBeVisible();

  await first.getByRole('checkbox', { name: /gift wrap/ }).click();
  await page.getByTestId('cart_gift_message_0').fill('Many happy returns');
  await first.getByPlaceholder('eg: Meera').fill('Mira');
  await first.getByRole('button', { name: 'Update' }).click();
  await page.getByRole('switch', { name: 'Pay using RUVO Cash' }).click();

  await page.getByRole('switch', { name: 'Send a Digital Letter' }).click();
  await page.getByTestId('cart_love_letter').fill('Yours, always');
  // Searches the whole page, unlike the field of the gift wrap above. Two open fields with this
  // placeholder would make the click ambiguous and fail.
  await page.getByPlaceholder('eg: Meera').fill('Mira');
  await page.getByPlaceholder('eg: Kabir').fill('Dev');
  await page.getByPlaceholder('9876543210').fill('9812345678');
  // The letter is filled in but not yet confirmed with Update, and that must hold up the checkout.
  await checkoutButton(page).click();
  await expect(page.getByText('please update the love letter details')).toBeVisible();
  await button(page, 'Update').click();

  const shown = await total(page).textContent();
  await checkoutButton(page).click();
  await chooseCash(page);
  await expect(total(page)).toHaveText(shown!);
  const [request] = await Promise.all([page.waitForRequest('**/createOrder'), button(page, 'Place Order').click()]);
  await expect(page.getByRole('heading', { name: 'Order Placed!' })).toBeVisible();

  const order = request.postDataJSON();
  const parts = [order.usedPromoBalance, order.usedWalletAmount, order.checkoutFinalAmount].map(Number);
  // Each of the three sources has to pay something, or the sum below could be right without coins
  // or wallet being used.
  expect(Math.min(...parts)).toBeGreaterThan(0);
  expect(parts[0] + parts[1] + parts[2]).toBeCloseTo(due, 2);
  // The screen may differ from the order by less than a rupee. Currency sign and commas are
  // removed first, so ₹4,747 becomes 4747.
  expect(Math.abs(parts[2] - Number(shown!.replace(/[₹,]/g, '')))).toBeLessThan(1);
  // Other fields are ignored, but the array must have exactly these two lines. The free gift is
  // therefore reported by its flag and not as a third line.
  expect(order).toMatchObject({
    freeGift: true,
    remove_invoice: false,
    love_letter_config: { love_note_starter: 'Mira', love_note_body: 'Yours, always', love_note_end: 'Dev', love_note_phone: '9812345678' },
    line_items: [{ gift_card: true, gift_note_starter: 'Mira', gift_note_body: 'Many happy returns', gift_note_end: '-' }, { gift_card: false }],
  });
});

test('the checkout can’t be opened while a coupon is being checked, and has its discount afterwards', async ({ page }) => {
  await withRemoteValues(page, { disable_guest_checkout: 'no' });
  const price = await openWithRing(page);
  let release = () => {};
  const released = new Promise<void>((resolve) => (release = resolve));
  // Keeps the coupon unconfirmed until `release` is called, so the first try at the checkout
  // surely falls within the check.
  await page.route('**/checkDiscount', (route) => released.then(() => route.continue()));
  await page.getByText('View all coupons').click();
  await button(page, 'Apply RUVO10').click();
  const skipSignIn = async () => {
    await checkoutButton(page).click();
    await page.getByText('Skip', { exact: true }).click();
  };
  await skipSignIn();
  await expect(page.getByText('Cart mismatch. Recalculating...')).toBeVisible();

  release();
  const less = price - Math.ceil(price / 10);
  // Waits for the lowered total before trying again, as the checkout is refused until then.
  await expectTotal(page, less);
  await skipSignIn();
  await expect(page.getByRole('radio', { name: /Cash on Delivery/ })).toBeVisible();
  await expectTotal(page, less);
});
