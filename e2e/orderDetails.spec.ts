/*
 * Follows placed orders through their details page: the bill and address, cancelling, ordering
 * again, tracking, certificates and claims. Most tests sign in, take an order's name from a
 * response of the history, and use that name both to find its row and to have staff move the order
 * on the server. Held, failed or altered routes then produce the moments that are hard to hit,
 * such as an answer that is late or lost. A route has to be in place before the press that sends
 * its request, and is removed or limited to one use where the real server should answer next.
 */
import { expect, test, type Page } from '@playwright/test';
import { checkoutButton, lineOf, openCart, withStoredCart } from './cartLines';
import { chooseCash } from './ordering';
import { signIn } from './shopper';
import { asStaff } from './staff';

const RING = 'silver-chandni-halo-ring';
const DETAILS = '**/orderDetailsV2*';
const CANCEL = '**/cancelOrder1';

/**
 * Hidden matches are left out, because a locator that finds two elements makes a click or a
 * single-element check fail. The exact option has no effect when the name is a regular expression.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true }).filter({ visible: true });
const shown = (page: Page, id: string | RegExp) => page.getByTestId(id).filter({ visible: true });
const headline = (page: Page) => shown(page, 'order_history_order_success_text');
const bill = (page: Page) => shown(page, /^bill_details_/);
const rowsOf = (page: Page, text: string) => page.getByTestId('order_row').filter({ hasText: text });
/**
 * An order can have several rows, one for each line, so this takes the first row and the first
 * button in it.
 */
const openRow = (page: Page, text: string) => rowsOf(page, text).first().getByRole('button').first().click();

/** Signs in, and returns the name of the newest order, which is paid and not shipped yet. */
async function placedOrder(page: Page): Promise<string> {
  await signIn(page);
  // The wait and the navigation start together, so that the response can't arrive unnoticed.
  const [rows] = await Promise.all([page.waitForResponse('**/fetchOrderItems*'), page.goto('/account/orders')]);
  return (await rows.json()).data[0].name;
}

/**
 * Leaves the sheet open with the reason chosen. The caller presses "Confirm Cancellation", which
 * lets a test change the order or the route in between.
 */
async function giveReason(page: Page, reason: string) {
  await button(page, 'Cancel Order').click();
  await button(page, 'Yes, Cancel').click();
  await page.getByRole('radio', { name: reason, exact: true }).click();
}

test('an order of one ring in two sizes has the lines, the address and the bill that the checkout showed', async ({ page }) => {
  const [wrapped, twice] = await Promise.all([lineOf(page, RING, 1), lineOf(page, RING, 2)]);
  // Both lines share a title and differ in size, so the rows further down are told apart by their
  // size. One is gift wrapped and the other has a quantity of 2, which puts both on the bill.
  const lines = [
    { ...wrapped, gift_card: true, gift_message: '' },
    { ...twice, quantity: 2 },
  ];
  await withStoredCart(page, lines);
  await signIn(page);
  await openCart(page);
  for (const { variant } of lines) await expect(page.getByText(`Size ${variant.title}`)).toBeVisible();
  await page.getByText('View all coupons').click();
  await button(page, 'Apply RUVO10').click();
  // The coupon has to be on the bill before the checkout opens, since the bill read there is what
  // the order is compared with.
  await expect(shown(page, /^bill_details_coupon.*value_text$/)).toBeVisible();
  await checkoutButton(page).click();
  await chooseCash(page);
  // Reads the texts once, without retrying, so it has to come after chooseCash has seen the
  // payment choice take effect.
  const atCheckout = await bill(page).allTextContents();
  expect(atCheckout).toEqual(expect.arrayContaining(['Discount on MRP', 'Coupon applied (RUVO10)', 'Gift Wraps', 'Total Amount']));
  const [placed] = await Promise.all([page.waitForResponse('**/createOrder'), button(page, 'Place Order').click()]);
  const { name } = (await placed.json()).data;
  // The address is taken from what the browser sent, so the details are checked against the order
  // itself and not against fixed text.
  const { address1, address2, zipcode } = placed.request().postDataJSON().shipping_address;

  await page.goto('/account/orders');
  for (const { title, quantity, variant } of lines) {
    await rowsOf(page, name)
      .filter({ hasText: `Size ${variant.title}` })
      .getByRole('button')
      .first()
      .click();
    await expect(headline(page)).toHaveText('Order Confirmed');
    await expect(shown(page, /_quantity_text$/)).toHaveText([`${title} x ${quantity}`]);
    await expect(shown(page, 'order_details_scroll_container').getByText(`Size ${variant.title}`)).toBeVisible();
    // Indian grouping is used, as on the page: 1299 becomes "1,299" and 125000 becomes "1,25,000".
    await expect(shown(page, 'order_item_0_price_text').first()).toContainText(`₹ ${Number(variant.price).toLocaleString('en-IN')}`);
    // Given a list, toHaveText wants the same number of texts in the same order, so an extra or
    // missing bill line fails too.
    await expect(bill(page)).toHaveText(atCheckout);
    await button(page, 'ORDER DETAILS').click();
    await expect(shown(page, 'address_subtitle_text')).toHaveCount(2);
    // There are exactly two address texts, and the repeated part means that both of them must
    // contain it.
    for (const part of [address1, address2, zipcode]) await expect(shown(page, 'address_subtitle_text')).toContainText([part, part]);
    await expect(page.getByText('Payment Method: Cash on Delivery')).toBeVisible();
    // Returns to the history, where the next turn of the loop looks for the row of the other size.
    await shown(page, 'header_back_OrderDetails').click();
  }
});

test('an order is cancelled once, however the sheet is closed meanwhile, and then ordered again', async ({ page }) => {
  const order = await placedOrder(page);
  await openRow(page, order);
  // Cuts the quantity off, so "Ring x 1" leaves "Ring" to compare with the title in the cart at
  // the end.
  const title = (await shown(page, 'order_details_scroll_container').getByTestId('order_item_0_quantity_text').innerText()).replace(/ x 1$/, '');
  await giveReason(page, 'Other');
  const words = page.getByRole('textbox', { name: 'Describe your reason here' });
  // This has seven characters but only four letters, and is still refused, so spaces don't count
  // towards the five. "too big" has six letters and passes.
  await words.fill('t o o b');
  await expect(page.getByText('Write at least 5 characters')).toBeVisible();
  await expect(button(page, 'Confirm Cancellation')).toBeDisabled();
  await words.fill('too big');

  const sent: unknown[] = [];
  let answer = () => {};
  // The promise runs its callback at once, so answer is already the function that releases the
  // request when the route is set.
  const held = new Promise<void>((resolve) => (answer = resolve));
  // Notes each cancellation's body, then holds it until answer() is called, which keeps the
  // request pending while the sheet is closed and opened again.
  await page.route(CANCEL, (route) => (sent.push(route.request().postDataJSON()), held.then(() => route.continue())));
  await button(page, 'Confirm Cancellation').click();
  await button(page, 'Close').click();
  await button(page, 'Cancel Order').click();
  // While the first request is pending, the reopened sheet must not allow a second one.
  await expect(button(page, 'Yes, Cancel')).toBeDisabled();
  answer();
  await button(page, 'Continue Shopping').click();
  // The list must match in length as well, so this also proves that just one cancellation was
  // sent.
  expect(sent).toMatchObject([{ reason: 'Other', reasonInput: 'too big' }]);

  await expect(rowsOf(page, order)).toContainText(/cancelled/i);
  await openRow(page, order);
  await expect(headline(page)).toHaveText('Order Cancelled');
  // Only the first stock check is answered this way; the second press of "Order Again" gets the
  // server's own answer.
  await page.route('**/checkStock1*', (route) => route.fulfill({ json: { success: false } }), { times: 1 });
  await button(page, 'Order Again').click();
  await expect(page.getByText(/^Oops! Items are out of stock/)).toBeVisible();
  await button(page, 'Order Again').click();
  await expect(page.getByRole('heading', { name: 'Buy Now' })).toBeVisible();
  await expect(shown(page, /^cart_item_title_/).first()).toHaveText(title);
});

test('details that fail offer another try; without the shop’s reasons, and with its answer lost, an order still ends cancelled', async ({ page }) => {
  const order = await placedOrder(page);
  // Stays blocked throughout, so the reason chosen below has to be one that the app has without
  // this request.
  await page.route('**/returnTypes*', (route) => route.abort());
  await page.route(DETAILS, (route) => route.fulfill({ status: 500, json: {} }));
  await openRow(page, order);
  await expect(page.getByText(/^Order details couldn't be found/)).toBeVisible();
  await expect(bill(page)).toHaveCount(0);
  await page.unroute(DETAILS);
  await button(page, 'Try Again').click();

  await giveReason(page, 'Just want to cancel');
  // Refuses once. The sheet keeps its reason, as the second press follows without choosing again.
  await page.route(CANCEL, (route) => route.fulfill({ json: { success: false, message: 'Not just now' } }), { times: 1 });
  await button(page, 'Confirm Cancellation').click();
  await expect(page.getByText('Not just now').first()).toBeVisible();
  // The server receives the request and acts on it, but the page sees a network failure. The
  // confirmation can therefore appear only if the app doesn't take the lost answer for a refusal.
  await page.route(CANCEL, (route) => route.fetch().then(() => route.abort()));
  await button(page, 'Confirm Cancellation').click();
  await expect(page.getByText('Cancellation Confirmed')).toBeVisible();
});

test('an order that leaves while she cancels it says so and is tracked; a failed reload keeps it, and once delivered it has its certificate and care tip', async ({
  page,
}) => {
  const order = await placedOrder(page);
  await openRow(page, order);
  await giveReason(page, 'Ordered by mistake');
  // The order ships after the reason is chosen, so the page still offers a cancellation that the
  // server no longer accepts.
  await asStaff(page, 'orders/move', { order, to: 'shipped' });
  await button(page, 'Confirm Cancellation').click();
  await expect(page.getByText('This order can no longer be cancelled').first()).toBeVisible();
  await expect(page.getByRole('dialog')).toBeHidden();
  await expect(button(page, /^Cancel Order.*Not applicable after shipping/)).toBeDisabled();
  await button(page, 'Track Order').click();
  await expect(page.frameLocator('iframe').locator('body')).toContainText(order);
  // Blocked before going back, so the details can't be loaded anew and "Track Order" has to come
  // from what the page already had.
  await page.route(DETAILS, (route) => route.abort());
  await page.goBack();
  await expect(page.getByText(/isn’t answering/)).toBeVisible();
  await expect(button(page, 'Track Order')).toBeVisible();
  // Has to be lifted before the order is opened again, or the delivered state couldn't be fetched.
  await page.unroute(DETAILS);

  await asStaff(page, 'orders/move', { order, to: 'delivered' });
  await page.goto('/account/orders');
  await openRow(page, order);
  await expect(headline(page)).toHaveText('Order Delivered');
  await expect(button(page, 'Return/Replace')).toBeEnabled();
  await button(page, 'View Care Tip By RUVO').click();
  // Clicks near the overlay's top left corner, because a click without a position goes to the
  // centre.
  await page.getByTestId('care_tip_modal_overlay').click({ position: { x: 20, y: 20 } });
  await button(page, 'View Authenticity Certificate').click();
  await expect(page.getByText(/RUVO vouches for its purity/)).toBeVisible();
});

test('as an order grows older, its one action opens the claim of its age', async ({ page }) => {
  const order = await placedOrder(page);
  // The same order is aged twice, and the history is loaded anew each time so that the page learns
  // of its new age.
  for (const [to, action, sheet] of [
    ['a month old', 'Claim Warranty', /Warranty/],
    ['six months old', 'Avail Replating', /Replating/],
  ] as const) {
    await asStaff(page, 'orders/move', { order, to });
    await page.goto('/account/orders');
    await openRow(page, order);
    // Matches only the start of the label, which leaves room for further text on the button.
    await button(page, new RegExp(`^${action}`)).click();
    await expect(page.getByRole('dialog')).toContainText(sheet);
  }
});

test('a claim sheet whose code fails to load says so, and opens once at the next press', async ({ page }) => {
  const order = await placedOrder(page);
  await asStaff(page, 'orders/move', { order, to: 'a month old' });
  // The only such file that isn't loaded yet has the code of the claim sheets.
  const CODE = '**/index-*.js';
  // Set after the history has loaded, so the code that the page needed until then isn't affected.
  await page.route(CODE, (route) => route.abort());
  await openRow(page, order);
  const claim = button(page, /^Claim Warranty/);
  await claim.click();
  await expect(page.getByText(/Something went wrong/).first()).toBeVisible();
  await page.unroute(CODE);

  let arrive = () => {};
  const held = new Promise<void>((resolve) => (arrive = resolve));
  // Holds the code back, so that the button's busy state lasts long enough to be checked.
  await page.route(CODE, (route) => held.then(() => route.continue()));
  await claim.click();
  await expect(claim).toBeDisabled();
  await expect(claim).toHaveAttribute('aria-busy', 'true');
  arrive();
  // Exactly one dialog may open, although the button has been pressed twice: once when the code
  // failed and once now.
  await expect(page.getByRole('dialog')).toHaveCount(1);
  await expect(page.getByRole('dialog')).toContainText('Warranty');
});

test('an order that is refused at delivery while her history is open shows as cancelled', async ({ page }) => {
  await signIn(page);
  const [orders] = await Promise.all([page.waitForResponse('**/activeAppOrdersV2'), page.goto('/account/orders')]);
  const order: string = (await orders.json()).data[0].name;
  // The row must be on screen before the order moves, so that the history is out of date when it
  // is opened.
  await expect(rowsOf(page, order).first()).toBeVisible();
  await asStaff(page, 'orders/move', { order, to: 'shipped' });
  await asStaff(page, 'orders/move', { order, to: 'not accepted' });
  // Opened without a reload, so the cancelled state has to reach a page whose list was fetched
  // before the refusal.
  await openRow(page, order);
  await expect(headline(page)).toHaveText('Order Cancelled');
});
