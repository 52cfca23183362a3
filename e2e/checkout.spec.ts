/*
 * Takes guests and signed-in shoppers from the cart to a placed order, by cash or through the
 * bank, with failures, corrections and late answers on the way. Many tests judge the result by the
 * body of the `createOrder` request as well as by the screen. That list only holds requests made
 * after listening began, so it has to be set up before the order is placed. Late answers are
 * imitated by routes that wait for a promise which the test resolves itself.
 */
import { expect, test, type Page } from '@playwright/test';
import { checkoutButton } from './cartLines';
import { button, cartOf, cashRow, chooseCash, expectPlaced, field, openCheckout, payByBank, typeAddress } from './ordering';
import { enterAsGuest, signIn } from './shopper';
import { vendorCalls } from './staff';

/**
 * Screens underneath stay in the page with a total of their own, so only the visible one is taken.
 */
const total = (page: Page) => page.getByTestId('checkout_bar_total').filter({ visible: true });

async function fromHomeToCheckout(page: Page) {
  await page.getByText('Add To Cart').first().click();
  // The count in the name makes the click wait until the piece is really in the cart.
  await page.getByRole('button', { name: 'Cart, 1' }).click();
  await checkoutButton(page).click();
}

/**
 * The returned array keeps filling while the test runs, so it is read at the end. A repeated order
 * shows up as a second entry, and comparing with a list of one then fails.
 */
function ordersSent(page: Page) {
  const sent: unknown[] = [];
  page.on('request', (request) => request.url().endsWith('/createOrder') && sent.push(request.postDataJSON()));
  return sent;
}

test('a guest goes from the home page to her order, is told what is missing, and two taps make one order', async ({ page }) => {
  const sent = ordersSent(page);
  await enterAsGuest(page);
  await fromHomeToCheckout(page);
  await chooseCash(page);
  await button(page, 'Place Order').click();
  // Being in the viewport is stricter than being visible: the form must have scrolled to the
  // missing field.
  await expect(page.getByText('Please enter full name')).toBeInViewport();

  await typeAddress(page);
  await field(page, 'Enter Your Email').fill('mira@');
  await button(page, 'Place Order').click();
  await expect(field(page, 'Enter Your Email')).toBeFocused();
  await field(page, 'Enter Your Email').fill('mira@example.com');
  // Two quick taps; the list of one order at the end proves that the second had no effect.
  await button(page, 'Place Order').dblclick();
  await expectPlaced(page);
  // Polls, because the cart may be emptied a little after the confirmation appears.
  await expect.poll(() => cartOf(page)).toBe(0);
  // Reduces the recorded calls to a list of names. A `track` call gives its event name, such as
  // OrderCompleted, another engagement call gives its own name, such as logout, and other services
  // give nothing.
  const campaigns = async () =>
    (await vendorCalls(page)).flatMap(({ service, call, values }) => (service === 'engagement' ? (call === 'track' ? values[0] : call) : []));
  // The campaign service credits the order to her only while she is signed in there.
  await expect
    .poll(async () => (await campaigns()).filter((event) => event === 'OrderCompleted' || event === 'logout'))
    .toEqual(['OrderCompleted', 'logout']);

  // Reloading must neither bring the confirmation back nor send the order again, which is why
  // `sent` is compared only afterwards.
  await page.reload();
  await expect(page.getByTestId('home_tab')).toBeVisible();
  expect(sent).toMatchObject([{ email: 'mira@example.com', financial_status: 'pending', shipping_address: { last_name: 'Nair' } }]);
});

test('a shopper goes from the home page to her order through her bank, and a reload on the way leads to her cart', async ({ page }) => {
  await signIn(page);
  await fromHomeToCheckout(page);
  await expect(button(page, 'Change')).toBeVisible();
  await page.reload();
  // The reload has led back to the cart, so the checkout has to be entered again from there.
  await checkoutButton(page).click();
  await expect(button(page, 'Change')).toBeVisible();
  await button(page, 'Pay Now').click();
  await expect(page.getByText('Please select the payment option')).toBeVisible();
  await payByBank(page);
  await button(page, 'Pay').click();
  await expectPlaced(page);
  await expect.poll(() => cartOf(page)).toBe(0);
});

test('a guest whose bank refuses keeps her cart, and can try again', async ({ page }) => {
  await openCheckout(page, enterAsGuest);
  await typeAddress(page);
  await payByBank(page);
  await button(page, 'Refuse').click();
  await expect(page.getByText('Payment Failed', { exact: true })).toBeVisible();
  // The cart may only be emptied by a successful payment, otherwise the retry would have nothing
  // to order.
  expect(await cartOf(page)).toBe(1);
  await button(page, 'Retry').click();
  await button(page, 'Pay').click();
  await expectPlaced(page);
});

test('a guest whose bank never answers is told how it goes on', async ({ page }) => {
  // Triples the time limit of the test, since the wait below alone may take a minute.
  test.slow();
  await openCheckout(page, enterAsGuest);
  await typeAddress(page);
  await payByBank(page);
  await button(page, 'Leave pending').click();
  await expect(page.getByRole('heading', { name: 'We are verifying your payment' })).toBeVisible({ timeout: 60_000 });
  await button(page, 'Back to Home').click();
  await expect(page.getByText('Order History')).toBeHidden();
});

test('a guest who corrects her e-mail after a first attempt gets the order under the new one', async ({ page }) => {
  const sent = ordersSent(page);
  await openCheckout(page, enterAsGuest);
  await typeAddress(page);
  // This attempt stops at the missing payment option, but the details have already been submitted
  // once. The order must use the e-mail typed afterwards and not one remembered from here.
  await button(page, 'Pay Now').click();
  await expect(page.getByText('Please select the payment option')).toBeVisible();
  await field(page, 'Enter Your Email').fill('nair@example.com');
  await chooseCash(page);
  await button(page, 'Place Order').click();
  await expectPlaced(page);
  expect(sent).toMatchObject([{ email: 'nair@example.com' }]);
});

test('a guest who corrects her address after a first attempt gets the order at the new one', async ({ page }) => {
  const sent = ordersSent(page);
  await openCheckout(page, enterAsGuest);
  await typeAddress(page);
  await button(page, 'Pay Now').click();
  // After the first attempt the address is shown as a saved one, so it is corrected through Change
  // and Edit instead of in the open form.
  await button(page, 'Change').click();
  await button(page, 'Edit').click();
  await field(page, 'Address Line 2').fill('21 Lake View');
  await chooseCash(page);
  await button(page, 'Place Order').click();
  await expectPlaced(page);
  expect(sent).toMatchObject([{ email: 'mira@example.com', shipping_address: { address1: '21 Lake View' } }]);
});

test('a new address becomes the shipping address, unless she has left its form and chosen another', async ({ page }) => {
  // Fills in the form but leaves saving to the caller, because the second use has to hold the
  // request first.
  const add = async (house: string) => {
    await button(page, 'Change').click();
    await button(page, 'Add New Address').click();
    await field(page, 'Full Name').fill('Mira Nair');
    await field(page, 'Address Line 1').fill('MG');
    await field(page, 'Address Line 2').fill(house);
    await field(page, 'Pincode').fill('560001');
    // The city is filled in from the pincode. Saving before it has arrived would send an
    // incomplete address.
    await expect(field(page, 'City')).toHaveValue('Bengaluru');
    await field(page, 'Phone').fill('9876543210');
  };
  await openCheckout(page, signIn);
  await add('12 Lake View');
  await button(page, 'Save Address').click();
  await expect(page.getByText(/^12 Lake View, Bengaluru/)).toBeVisible();

  await add('7 Lotus Court');
  let release = () => {};
  const released = new Promise<void>((resolve) => (release = resolve));
  // Registered after the first address was saved, so only the second one is held back.
  await page.route('**/newAddress', (route) => released.then(() => route.continue()));
  await button(page, 'Save Address').click();
  // Leaves the form while its save is still open, and waits for the address list to be loaded
  // again. The wait starts together with the click so that a quick answer isn't missed.
  await Promise.all([page.waitForResponse('**/getMyAddresses*'), button(page, 'Back').filter({ visible: true }).click()]);
  await button(page, 'Change').click();
  await page
    .getByRole('dialog')
    .getByText(/Mumbai/)
    .click();
  // The save now finishes after Mumbai was chosen. It may report success, but it must not replace
  // that choice.
  release();
  await expect(page.getByText('Address saved')).toBeVisible();
  const sent = ordersSent(page);
  await chooseCash(page);
  await button(page, 'Place Order').click();
  await expectPlaced(page);
  expect(sent).toMatchObject([{ shipping_address: { city: 'Mumbai' } }]);
});

test('an order goes to the address that the shopper has read, however late the shop says where her last one went', async ({ page }) => {
  const sent = ordersSent(page);
  let release = () => {};
  const released = new Promise<void>((resolve) => (release = resolve));
  // Keeps the address unknown, so that the first try at ordering happens while it is still
  // loading.
  await page.route('**/lastOrdersAddress*', (route) => released.then(() => route.continue()));
  await openCheckout(page, signIn);
  await cashRow(page).click();
  await button(page, 'Place Order').click();
  await expect(page.getByText('Your address is still loading')).toBeVisible();
  await expect(page.getByText('Shipping Address', { exact: true })).toBeInViewport();
  await expect(button(page, 'Change')).toBeHidden();
  // The message above has already appeared, so the tap was handled and sent nothing.
  expect(sent).toEqual([]);

  release();
  const card = page.getByText(/, India, /).filter({ visible: true });
  // Reads the city from the card, as either address may turn out to be the chosen one. Without a
  // match `city` is undefined, and the comparison with the order's city fails.
  const [, city] = /, (Mumbai|Bengaluru), /.exec((await card.textContent()) ?? '') ?? [];
  await button(page, 'Place Order').click();
  await expectPlaced(page);
  expect(sent).toMatchObject([{ shipping_address: { city } }]);
});

test('a cash order whose answer is lost is confirmed, and not sent again', async ({ page }) => {
  const sent = ordersSent(page);
  // Lets the order reach the shop and then drops the answer. The app sees a network error although
  // the order exists, so sending it again would create a second one.
  await page.route('**/createOrder', (route) => route.fetch().then(() => route.abort()));
  await openCheckout(page, signIn);
  await chooseCash(page);
  await button(page, 'Place Order').click();
  await expectPlaced(page);
  expect(sent).toHaveLength(1);
});

test('an address abroad adds its shipping and bars cash on delivery', async ({ page }) => {
  // Removes everything but digits and the decimal point, so ₹1,499 becomes 1499.
  const amount = async () => Number((await total(page).textContent())?.replace(/[^\d.]/g, ''));
  await openCheckout(page, enterAsGuest);
  await typeAddress(page);
  await chooseCash(page);
  // Read before the country changes, as the basis for the surcharge: 999 inland has to become 2499
  // abroad.
  const inland = await amount();
  await page.getByRole('button', { name: /^Country/ }).click();
  await page.getByText('Singapore').click();
  await expect.poll(amount).toBe(inland + 1500);
  await expect(page.getByText('Not applicable for shipping outside India')).toBeVisible();
  // Cash was chosen before the country changed and is still selected, so the button itself has to
  // refuse it.
  await button(page, 'Place Order').click();
  await expect(page.getByText('This order is not eligible for COD. Please change the payment mode')).toBeVisible();
  await payByBank(page);
  await button(page, 'Pay').click();
  await expectPlaced(page);
});

test('while her order is on its way the browser’s back leaves her at the checkout', async ({ page }) => {
  let release = () => {};
  const released = new Promise<void>((resolve) => (release = resolve));
  await page.route('**/createOrder', (route) => released.then(() => route.continue()));
  await openCheckout(page, signIn);
  await chooseCash(page);
  // Waits until the request has left, so that going back happens while the order is under way.
  await Promise.all([page.waitForRequest('**/createOrder'), button(page, 'Place Order').click()]);
  await page.evaluate(() => history.back());
  await expect(page.getByText('Please wait while we confirm your order')).toBeVisible();
  // This button belongs to the cart, so its absence shows that the browser's back didn't leave the
  // checkout.
  await expect(checkoutButton(page)).toBeHidden();
  release();
  await expectPlaced(page);
});
