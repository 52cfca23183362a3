/*
 * Checks what one tab does when another signs in, signs out or buys, with two pages of one context
 * that share their storage. A tab that has to follow reloads itself, so most tests wait for its
 * load event, and each such wait begins before the action that causes it. Requests are held back
 * by promises to create overlaps that would otherwise depend on luck. Checks that something is
 * absent come after the page is idle or are polled, as they could otherwise pass too early.
 */
import { expect, test, type Page } from '@playwright/test';
import { checkoutButton, plainLines } from './cartLines';
import { cartOf, chooseCash, expectPlaced, openCheckout, payByBank, typeAddress } from './ordering';
import { enterAsGuest, fillSignIn, newPhone, passwordFor, signIn } from './shopper';
import { withGateways, withRemoteValues } from './staff';
import { untilIdle } from './waiting';

/**
 * Texts that belong to the signed-in shopper. They are searched for both on the screen and in the
 * storage, where a single hit means that something of her was left behind.
 */
const HERS = /Asha|Lakeview/;
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const phoneField = (page: Page) => page.getByTestId('login_phone_input');
/**
 * Only the source of the pattern goes to the page, so flags are lost. The whole storage is
 * searched as one string, keys and values alike, in which nested quotes are escaped; patterns
 * should therefore be plain text.
 */
const isStored = (page: Page, text: RegExp) => page.evaluate((pattern) => new RegExp(pattern).test(JSON.stringify(localStorage)), text.source);
const openAccount = (page: Page) => page.getByTestId('profile_tab').click();

/** The browser reports every tab of a test as visible, so the tab is told. */
const lookAt = (page: Page, isSeen: boolean) =>
  page.evaluate((hidden) => {
    // The property on the document hides the browser's own getter. It must be configurable,
    // because a test calls this twice, first with hidden as true and later as false, and a second
    // definition would throw otherwise.
    Object.defineProperty(document, 'hidden', { value: hidden, configurable: true });
    document.dispatchEvent(new Event('visibilitychange'));
  }, !isSeen);

async function askToLogOut(page: Page) {
  await openAccount(page);
  // Waits until her details are really there. Without this, a later check that they are gone could
  // pass for an account that was never loaded.
  await expect(page.getByText(HERS).first()).toBeVisible();
  await button(page, 'Logout').click();
}

test('a sign-out and the next sign-in reach the other tab, which brings nothing of the first shopper back', async ({ page, context }) => {
  await signIn(page);
  const other = await context.newPage();
  await other.goto('/app/MyOrders');
  // The other tab must hold an order of hers before the sign-out, or there would be nothing for it
  // to give up.
  await expect(other.getByText(/Order ID/).first()).toBeVisible();

  await askToLogOut(page);
  await button(page, 'Proceed').click();
  await expect(other.getByText('Login to view orders')).toBeVisible();
  await expect(other).toHaveURL('/app/MyOrders');
  await untilIdle(other);
  expect(await isStored(other, HERS)).toBe(false);

  await openAccount(page);
  // Begun before the sign-in, since the other tab may reload while this one is still busy with the
  // form.
  const restarted = other.waitForEvent('load');
  await fillSignIn(page, newPhone());
  await expect(page.getByText('Create Profile')).toBeVisible();
  await restarted;
  await other.goto('/app/SettingsNew');
  await expect(button(other, 'Logout')).toBeVisible();
  await untilIdle(other);
  expect(await isStored(other, HERS)).toBe(false);
});

test('whoever logs out and closes the shop at once leaves nothing of herself', async ({ page }) => {
  await signIn(page);
  await askToLogOut(page);
  // The press and the replacement of setItem run in one go inside the page. Work that the shop
  // puts off until after the press can no longer store anything, so the removal has to hold
  // without it.
  await button(page, 'Proceed').evaluate((proceed: HTMLElement) => {
    proceed.click();
    // The shop ends here: nothing more is stored.
    Storage.prototype.setItem = () => undefined;
  });
  await page.goto('/app/SettingsNew');
  await expect(page.getByText('View order details')).toBeVisible();
  await expect(page.getByText(HERS)).toHaveCount(0);
  await expect.poll(() => isStored(page, HERS)).toBe(false);
});

test('a half-typed sign-in outlasts one on another tab, and then counts on both', async ({ page, context }) => {
  const [first, second] = [newPhone(), newPhone()];
  // Both numbers are registered beforehand. A new number is met by the 'Create Profile' form, as
  // in the first test, which would be in the way here.
  for (const phone of [first, second]) await page.request.post('/api/demo/shopper', { data: { phone } });
  await enterAsGuest(page);
  const other = await context.newPage();
  await other.goto('/');
  await openAccount(other);
  await phoneField(other).fill(second);
  await other.getByText('Request OTP').click();
  // The focus on the first box shows that the password has been requested. From here on, the other
  // tab has a sign-in under way that must survive the one on this tab.
  await expect(other.getByTestId('otp_box_1')).toBeFocused();

  await openAccount(page);
  await fillSignIn(page, first);
  await expect(phoneField(page)).toBeHidden();

  const restarted = page.waitForEvent('load');
  await other.getByTestId('otp_box_1').click();
  await other.keyboard.type(await passwordFor(other, second));
  await other.getByText('Verify').click();
  await expect(phoneField(other)).toBeHidden();
  await restarted;
  // The first number has to disappear before the second is looked for. Finding just the second
  // wouldn't show that the tab had let go of the first shopper.
  await expect.poll(() => isStored(page, new RegExp(first))).toBe(false);
  expect(await isStored(page, new RegExp(second))).toBe(true);
});

test('a guest pays and reads her confirmation while another tab signs in, and this one follows when she goes on', async ({ page, context }) => {
  const phone = newPhone();
  await page.request.post('/api/demo/shopper', { data: { phone } });
  // Must come before the shop is opened, so that its timers run on the replaced clock. The five
  // seconds further down then pass at once.
  await page.clock.install();
  // Its scratch card would cover the confirmation.
  await page.route('**/aftersellProducts*', (route) => route.abort());
  await withGateways(page, 'razorpay');
  await openCheckout(page, enterAsGuest);
  await typeAddress(page);
  await payByBank(page);
  await expect(page.getByText('Razorpay stand-in')).toBeVisible();

  const other = await context.newPage();
  await other.goto('/');
  await openAccount(other);
  await fillSignIn(other, phone);
  await expect(phoneField(other)).toBeHidden();

  await button(page, 'Pay').click();
  await expectPlaced(page);
  // Timers due within five seconds fire here. The confirmation must still stand, so the sign-in on
  // the other tab may not restart this one while she reads.
  await page.clock.runFor(5000);
  await expectPlaced(page);
  const restarted = page.waitForEvent('load');
  await button(page, 'Continue Shopping').click();
  await restarted;
  await openAccount(page);
  await expect(button(page, 'Logout')).toBeVisible();
});

/** Opens the sign-in that the checkout asks a guest for, and the home page on another tab. */
async function openCheckoutSignIn(page: Page) {
  const phone = newPhone();
  await page.request.post('/api/demo/shopper', { data: { phone } });
  await withRemoteValues(page, { disable_guest_checkout: 'no' });
  await openCheckout(page, enterAsGuest);
  const other = await page.context().newPage();
  await other.goto('/');
  await expect(other.getByTestId('home_tab')).toBeVisible();
  return { phone, other };
}

async function buyForCash(page: Page) {
  await button(page, 'Place Order').click();
  await expectPlaced(page);
  await expect.poll(() => cartOf(page)).toBe(0);
}

test('what she buys after a sign-in at the checkout stays out of the cart, and the tab behind follows when she looks at it', async ({ page }) => {
  let pair = () => {};
  // The resolver is kept outside the promise, so that the test decides when the held request goes
  // on. The promise runs its function at once, so pair is the real resolver before any request can
  // come.
  const mayPair = new Promise<void>((resolve) => (pair = resolve));
  await page.route('**/pairRandomUsers', (route) => mayPair.then(() => route.continue()));
  const { phone, other } = await openCheckoutSignIn(page);
  await lookAt(other, false);
  // The home page has already loaded by now, so only later restarts are counted. Zero after the
  // purchase means that the hidden tab stayed still until it was looked at.
  let starts = 0;
  other.on('load', () => starts++);

  await fillSignIn(page, phone);
  await chooseCash(page);
  const paired = page.waitForResponse('**/pairRandomUsers');
  pair();
  await paired;
  await buyForCash(page);
  expect(starts).toBe(0);

  const synchronised = other.waitForResponse('**/cart/fetch*');
  await lookAt(other, true);
  await synchronised;
  await untilIdle(other);
  expect(await cartOf(other)).toBe(0);
});

test('whoever looks at another tab while the shop still moves the guest’s cart into her account finds nothing there that she then buys', async ({
  page,
}) => {
  const { phone, other } = await openCheckoutSignIn(page);
  await lookAt(other, false);
  // The request that moves the guest's cart waits for this answer in the other tab. That tab
  // therefore starts anew while the cart is still on its way, which is the overlap to be tested.
  const restarted = other.waitForResponse('**/getWishlist*');
  await page.route('**/pairRandomUsers', (route) => restarted.then(() => route.continue()));
  await fillSignIn(page, phone);
  await chooseCash(page);
  const synchronised = other.waitForResponse('**/cart/fetch*');
  await lookAt(other, true);
  await synchronised;
  await untilIdle(other);
  await buyForCash(page);

  // A fresh load asks the shop for the cart once more. Pieces that the other tab had wrongly sent
  // back would show up now.
  await Promise.all([other.waitForResponse('**/cart/fetch*'), other.reload()]);
  await untilIdle(other);
  expect(await cartOf(other)).toBe(0);
});

test('who waits for an order of another tab hears that it is placed before she buys the same piece a second time', async ({ page, context }) => {
  await signIn(page);
  const other = await context.newPage();
  const [{ handle }] = await plainLines(page, 1);
  // Both tabs are brought to the last step with the same piece before either orders, so the second
  // one knows nothing yet of the first order.
  for (const tab of [page, other]) {
    await tab.goto(`/products/${handle}`);
    await button(tab, 'Buy Now').click();
    await checkoutButton(tab).click();
    await chooseCash(tab);
  }
  let answer = () => {};
  const mayAnswer = new Promise<void>((resolve) => (answer = resolve));
  await page.route('**/createOrder', async (route) => {
    // The shop receives the order at once and only its answer is held back. Holding the request
    // itself would leave no order that the other tab could wait for.
    const response = await route.fetch();
    await mayAnswer;
    await route.fulfill({ response });
  });
  const ordered: string[] = [];
  other.on('request', (request) => void (request.url().endsWith('/createOrder') && ordered.push(request.url())));

  const sent = page.waitForRequest('**/createOrder');
  await button(page, 'Place Order').click();
  await sent;
  await button(other, 'Place Order').click();
  await button(other, 'Wait').click();
  // A storage event reaches only the other tabs of a site, never the one that wrote. The listener
  // is set up before the answer is released, or the single event could be missed.
  const heard = other.evaluate(() => new Promise<void>((hear) => addEventListener('storage', ({ key }) => key === 'settledOrder' && hear())));
  answer();
  await expectPlaced(page);
  await heard;

  await button(other, 'Place Order').click();
  await expect(other.getByText(/^Your order \S+ has been placed\. If you want this one too, press again\.$/)).toBeVisible();
  // The first press after the wait brings the notice and sends nothing. Only the press after OK
  // may order the piece again.
  expect(ordered).toEqual([]);
  await button(other, 'OK').click();
  const second = other.waitForRequest('**/createOrder');
  await button(other, 'Place Order').click();
  await second;
});
