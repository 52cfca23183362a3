/*
 * Checks the order history from both ends: purchases made through the checkout must come back with
 * the same bill, choice and address, and the list itself must filter, page, reload and recover.
 * Most tests create a shopper through the demo API and store the login token before the first page
 * loads, so they skip the sign-in screens. Staff calls change an order or a payment on the server
 * while the browser is elsewhere. Aborted or altered routes and a controlled clock bring about the
 * failures and the waiting.
 */
import { expect, test, type Page } from '@playwright/test';
import { checkoutButton, openCart, plainLines, withStoredCart } from './cartLines';
import { chooseCash, payByBank } from './ordering';
import { enterAsGuest, newPhone, signIn } from './shopper';
import { asStaff } from './staff';
import { scrollDownTo } from './waiting';

const ROWS = '**/fetchOrderItems*';
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).filter({ visible: true });
const rows = (page: Page) => page.getByTestId('order_row');
const searchBox = (page: Page) => page.getByPlaceholder('Search your products here');
/**
 * Uses the keyboard: press focuses the button and sends the key, with no pointer click.
 */
const refresh = (page: Page) => button(page, 'Refresh').press('Enter');

/**
 * Each call uses a new phone number, so tests don't share orders. The token is written before the
 * page's own scripts run and again in each new document, so this must come before the first
 * navigation.
 */
async function asNewShopper(page: Page, moreOrders = 0) {
  const { token } = (await (await page.request.post('/api/demo/shopper', { data: { phone: newPhone(), moreOrders } })).json()).data;
  await page.addInitScript((login) => localStorage.setItem('token', login), token);
}

async function openHistory(page: Page, moreOrders = 0) {
  await asNewShopper(page, moreOrders);
  await page.goto('/account/orders');
}

async function filterBy(page: Page, status: string) {
  await button(page, 'Filters').click();
  await page.getByRole('radio', { name: status }).click();
  await button(page, 'Apply').click();
}

test('an order from the checkout is in the history, and follows its parcel to the cashback', async ({ page }) => {
  // Triples the time limit, as the test covers the checkout and several states of the order.
  test.slow();
  const [line] = await plainLines(page, 1);
  await withStoredCart(page, [line]);
  await asNewShopper(page);
  await openCart(page);
  await checkoutButton(page).click();
  await chooseCash(page);
  const [placed] = await Promise.all([page.waitForResponse('**/createOrder'), button(page, 'Place Order').click()]);
  // Takes the order's name, such as "#ZX1042", from the raw answer, wherever it stands in it.
  const [order] = /#ZX\d+/.exec(await placed.text())!;
  await expect(page.getByRole('heading', { name: 'Order Placed!' })).toBeVisible();

  await page.goto('/account/orders');
  // A row with a pending payment comes first, so the new order has to be found by its name and not
  // by its position.
  await expect(rows(page).first()).toContainText(/Verifying Payment.*Order Payment Pending/);
  const row = rows(page).filter({ hasText: order });
  await expect(row).toContainText('Confirmed');
  await expect(row).toContainText(line.title);

  await asStaff(page, 'orders/move', { order, to: 'delivered' });
  await refresh(page);
  await expect(row).toContainText(/Delivered to Asha Rao.*\d RUVO Coins Earned/);
  await row.getByText('View Details').click();
  await page.getByText(/Authenticity Certificate/).click();
  // The certificate's number starts with the order's name without "#": for "#ZX1042" the pattern
  // is ^ZX1042\w+, which needs at least one more character.
  await expect(page.getByText(new RegExp(`^${order.slice(1)}\\w+`))).toBeVisible();
});

const billOn = (page: Page) => page.locator('[data-testid^="bill_details_"]').filter({ visible: true });

/**
 * Each entry fills the cart its own way and stops where the checkout button can be pressed. It
 * returns the title that finds the row, the parts that the bill must have and the choice that the
 * details must show.
 */
const PURCHASES: Record<string, (page: Page) => Promise<{ title: string; parts: RegExp; choice: RegExp }>> = {
  async 'with a coupon, coins, wallet cash and gift wrap'(page) {
    const [line] = await plainLines(page, 1);
    await withStoredCart(page, [{ ...line, quantity: 3 }]);
    await openCart(page);
    await page
      .getByTestId('cart_item_0')
      .getByRole('checkbox', { name: /gift wrap/ })
      .click();
    await page.getByRole('switch', { name: /RUVO Cash/ }).click();
    await page.getByText('View all coupons').click();
    await button(page, 'Apply RUVO10').click();
    // The checkout doesn't open before the coupon is on the bill.
    await expect(billOn(page).filter({ hasText: 'Coupon' }).first()).toBeVisible();
    // The lookaheads each search the joined bill from the same spot, so the four parts may come in
    // any order. "x 3" is the quantity stored above.
    return { title: line.title, parts: /(?=.*Coupon)(?=.*Coins)(?=.*Cash)(?=.*Gift)/i, choice: /x 3/ };
  },
  async 'with an engraving'(page) {
    await page.goto('/products/silver-meera-signature-name-necklace');
    // The engraved name is also the returned choice, so it has to survive from the product page to
    // the order.
    await page.getByTestId('preview_text_input_1').fill('Tarini');
    await button(page, 'Buy Now').click();
    return { title: 'Meera', parts: /MRP/, choice: /Tarini/ };
  },
  async 'of gold made to order'(page) {
    await page.goto('/products/noor-lab-diamond-hoops-in-14kt-rose-gold');
    await button(page, 'Buy Now').click();
    // She can only buy once the options have loaded.
    await expect(page.getByRole('dialog').getByRole('radio', { checked: true }).first()).toBeVisible();
    await page.getByRole('dialog').getByText('Buy Now').click();
    return { title: 'Noor', parts: /MRP/, choice: /Metal: ?14kt/i };
  },
};

for (const [what, fillCart] of Object.entries(PURCHASES)) {
  test(`an order ${what} comes back with the checkout's bill and address`, async ({ page }) => {
    test.slow();
    await asNewShopper(page);
    const { title, parts, choice } = await fillCart(page);
    await checkoutButton(page).click();
    await payByBank(page);
    // Read before paying, since the checkout and its bill are gone afterwards.
    const bill = await billOn(page).allTextContents();
    expect(bill.join()).toMatch(parts);
    await button(page, 'Pay').click();
    await expect(page.getByRole('heading', { name: 'Order Placed!' })).toBeVisible({ timeout: 20_000 });

    await page.goto('/account/orders');
    // The title alone could match another order in a different state, so only confirmed rows are
    // considered.
    await rows(page).filter({ hasText: 'Confirmed' }).filter({ hasText: title }).first().getByRole('button').click();
    await expect(billOn(page)).toHaveText(bill);
    await expect(page.getByText(choice).filter({ visible: true }).first()).toBeVisible();
    await expect(
      page
        .getByText(/Lakeview Residency|Sapphire Tower/)
        .filter({ visible: true })
        .first(),
    ).toBeVisible();
  });
}

test('gold that is paid for while she is away opens as in the making from its message and its link, and can’t be cancelled', async ({ page }) => {
  await signIn(page);
  const { title } = await PURCHASES['of gold made to order'](page);
  await checkoutButton(page).click();
  // The request made while the bank is chosen holds the id of the payment, which the staff call
  // below needs.
  const [filled] = await Promise.all([page.waitForRequest('**/updateTempOrderContent'), payByBank(page)]);
  await expect(page.getByText('Razorpay stand-in')).toBeVisible();
  // The payment is captured on the server while the browser is still on the payment page, so the
  // shop has to discover it when the home page loads.
  await asStaff(page, 'payments/capture', { payment: filled.postDataJSON().id });
  await page.goto('/');
  await button(page, 'View order').click();
  // The first pass checks the page that "View order" opened; the second opens the order through
  // the link and expects the same.
  for (const link of [undefined, '/7/orders/c0ffee/thank_you']) {
    if (link) await page.goto(link);
    await expect(page.getByText('In Production')).toBeVisible();
    await expect(page.getByText(title).filter({ visible: true }).first()).toBeVisible();
    await expect(button(page, 'Cancel Order')).toBeHidden();
  }
});

test('search and filters narrow the rows, a search that finds nothing leaves them, and further pages follow the rows', async ({ page }) => {
  const searches: string[] = [];
  // Keeps only the query part of each request for rows, to show later what was really asked.
  page.on('request', (request) => request.url().includes('fetchOrderItems') && searches.push(new URL(request.url()).search));
  // Twenty more orders make the history long enough for a second page.
  await openHistory(page, 20);
  await filterBy(page, 'In Transit');
  // A list with one pattern allows exactly one row.
  await expect(rows(page)).toHaveText([/^In Transit/]);

  await searchBox(page).fill('no such piece');
  await searchBox(page).press('Enter');
  await expect(page.getByText('No orders found for Applied filter')).toBeVisible();
  await expect(rows(page)).toHaveText([/^In Transit/]);

  await searchBox(page).fill('');
  await filterBy(page, 'Delivered');
  await expect(rows(page).first()).toContainText('Delivered to');
  // Typed but not sent with Enter, so the next page must still belong to the rows on screen and
  // not to this text.
  await searchBox(page).fill('never sent');
  await Promise.all([page.waitForResponse(/page=2/), scrollDownTo(page, page.getByTestId('order_item_22_price_text'))]);
  // Page 2 is asked for once, with the filter and without the unsent words.
  expect(searches.filter((query) => query.includes('page=2'))).toEqual(['?page=2&item_status=delivered']);
});

test('a first load that fails offers another try, and a reload that fails keeps the rows', async ({ page }) => {
  await page.route(ROWS, (route) => route.abort());
  await openHistory(page);
  await expect(button(page, 'Try Again')).toBeVisible();
  await page.unroute(ROWS);
  await button(page, 'Try Again').click();
  await expect(rows(page).first()).toBeVisible();

  // This time the server answers but reports a failure, so the refresh is tested with a refusal as
  // well as the first load with a lost connection.
  await page.route(ROWS, (route) => route.fulfill({ json: { success: false } }));
  await refresh(page);
  await expect(page.getByText('Unable to fetch order history at the moment. Please try again.')).toBeVisible();
  await expect(rows(page).first()).toBeVisible();
});

test('an order whose list fails at first comes by itself, but only while she is at the top', async ({ page }) => {
  // Read at each request, so changing it later lets the list through without replacing the route.
  let isDown = true;
  const asked: string[] = [];
  await page.route('**/tempOrders', (route) => {
    asked.push(route.request().url());
    return isDown ? route.abort() : route.continue();
  });
  // Installed before the page loads, so that the timers the app sets are under the test's control.
  await page.clock.install();
  await openHistory(page);
  // The list that failed would put an unverified payment on top, so a confirmed order in first
  // place shows that it is missing.
  await expect(rows(page).first()).toContainText('Confirmed');
  await scrollDownTo(page, page.getByTestId('order_item_9_price_text'));
  isDown = false;
  const { length } = asked;
  // Two minutes pass while she is far down the list, and the count below must not have grown,
  // though the request would now succeed.
  await page.clock.runFor(120_000);
  // Answered later than whatever the app has sent meanwhile.
  await page.evaluate(() => fetch('/'));
  expect(asked).toHaveLength(length);
  // The wheel acts on whatever is under the pointer, so the pointer is placed over the rows before
  // scrolling to the top.
  await rows(page).first().hover();
  await page.mouse.wheel(0, -10_000);
  await page.clock.runFor(60_000);
  await expect(rows(page).first()).toContainText('Verifying Payment');
});

test('a guest has to sign in', async ({ page }) => {
  await enterAsGuest(page);
  // Waits for the home page to show products before leaving it, so that the guest's entry is
  // complete.
  await expect(page.getByText('Add To Cart').first()).toBeVisible();
  await page.goto('/account/orders');
  await expect(page.getByText('Login to view orders')).toBeVisible();
  await button(page, 'Login').click();
  await expect(page.getByTestId('login_phone_input')).toBeVisible();
});
