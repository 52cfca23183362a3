/*
 * Takes payments from the checkout through the gateway's page to the order, and compares what the
 * shopper sees with what the shop has stored. Most tests begin with startPaying, which returns the
 * id of the temporary order together with functions to answer the gateway, move the clock and read
 * that order. One table of outcomes covers the ways to pay; the later tests stage interruptions
 * such as reloads, the back button, late money and a second tab. Tests with two tabs rely on both
 * sharing one browser context, and so one cart and one sign-in.
 */
import { expect, test, type Locator, type Page, type Request } from '@playwright/test';
import { checkoutButton, openCart } from './cartLines';
import { button, cartOf, field, openCheckout, payByBank, typeAddress } from './ordering';
import { enterAsGuest, signIn } from './shopper';
import { asStaff, visitorOf, withGateways } from './staff';
import { pressPhonesBack, untilIdle } from './waiting';

const CARD = '4111111111111111';

/**
 * The block's name becomes the start of a regular expression, so special characters in it would
 * need escaping. The place counts from 0 among the buttons that match, which is how two blocks
 * with the same beginning are told apart.
 */
const open = (page: Page, block: string, place = 0) =>
  page
    .getByRole('button', { name: new RegExp(`^${block}`) })
    .nth(place)
    .click();
const payNow = (page: Page) => button(page, 'Pay Now').click();

/** Each way to pay, up to the point where the stand-in gateway asks for the outcome. */
const WAYS = {
  bank: payByBank,
  async card(page: Page) {
    await open(page, 'Cards');
    const typed = { 'Card Number': CARD, 'MM/YY': '1239', CVV: '987', 'Holder Name': 'Asha Rao' };
    // The keys are the placeholders of the fields. The fields are filled one after another,
    // because each fill is awaited before the next begins.
    for (const [name, text] of Object.entries(typed)) await page.getByPlaceholder(name).fill(text);
    await payNow(page);
  },
  async 'UPI id'(page: Page) {
    await page.getByRole('radio', { name: 'UPI ID' }).click();
    await field(page, 'UPI ID').fill('asha@okbank');
    await payNow(page);
  },
  wallet: (page: Page) => open(page, 'Wallet').then(() => page.getByText('MobiKwik').click()),
  lender: (page: Page) => open(page, 'Pay Later').then(() => page.getByText('LazyPay').click()),
  // Simpl's block is the second one. It appears once Simpl has confirmed that she is eligible.
  Simpl: (page: Page) => open(page, 'Pay Later', 1).then(() => page.getByText(/^Simpl/).click()),
  'UPI app': (page: Page) =>
    page
      .getByTestId('checkout_page_upi_gpay_text')
      .click()
      .then(() => payNow(page)),
  Cashfree: (page: Page) =>
    page
      .getByText('Cards, Wallet, Paypal, Netbanking')
      .click()
      .then(() => payNow(page)),
};
type Way = keyof typeof WAYS;

/**
 * Each entry builds a locator and doesn't wait for it, so hurryTo can check it again after every
 * step of the clock.
 */
const ENDS = {
  confirmation: (page: Page) => page.getByRole('heading', { name: 'Order Placed!' }),
  failure: (page: Page) => page.getByText('Payment Failed', { exact: true }),
  // The sample shopper already has one pending order.
  orders: (page: Page) => page.getByText('Verifying Payment').nth(1),
};

/** Returns a function that advances the clock until an element is visible. It waits while the app has open requests, which would otherwise time out. */
async function withClock(page: Page) {
  // The clock has to be installed before the checkout is opened, so that timers the app starts
  // there run on it and fastForward can move them.
  await page.clock.install();
  const pending = new Set<Request>();
  // Only requests whose address matches count as open. The two listeners below may then delete any
  // request, since deleting one that was never added does nothing.
  page.on('request', (request) => /orders\/|demo\/pay/.test(request.url()) && pending.add(request));
  page.on('requestfinished', (request) => pending.delete(request));
  page.on('requestfailed', (request) => pending.delete(request));
  return async (sign: Locator, stepMs = 3000) => {
    await expect(async () => {
      // Each attempt moves the clock by at most one step and then looks once. If the element isn't
      // visible, the expectation throws and toPass tries again after 100 ms of real time. With a
      // step of 3000, four attempts without open requests pass 12 seconds in the app.
      if (!pending.size) await page.clock.fastForward(stepMs);
      expect(await sign.isVisible()).toBe(true);
    }).toPass({ intervals: [100] });
  };
}

/**
 * Brings a page from nothing to the gateway's question. The order matters: clock and gateway
 * settings come first, then the checkout with an address, and only then the chosen way to pay.
 */
async function startPaying(page: Page, way: Way, isGuest = false) {
  const hurryTo = await withClock(page);
  await withGateways(page, way === 'Cashfree' ? 'cashfree' : 'razorpay');
  await openCheckout(page, isGuest ? enterAsGuest : signIn);
  await (isGuest ? typeAddress(page) : expect(button(page, 'Change')).toBeVisible());
  // The wait starts together with the taps, because the request can go out before the last tap has
  // returned. Its body holds the id of the temporary order, and its headers the token that atShop
  // needs.
  const [filled] = await Promise.all([page.waitForRequest('**/updateTempOrderContent'), WAYS[way](page)]);
  const id: string = filled.postDataJSON().id;
  // Simpl's buttons are inside an iframe, where a locator of the page wouldn't find them.
  const gateway = way === 'Simpl' ? page.frameLocator('iframe') : page;
  return {
    id,
    hurryTo,
    answer: (name: string) => gateway.getByRole('button', { name, exact: true }).click(),
    // Asks the shop anew at each call, so it can be polled. It keeps to the id of the first
    // payment, even if the shopper pays again later in the test.
    async atShop() {
      const headers = { xaccesstoken: filled.headers().xaccesstoken };
      return (await (await page.request.get(`/api/v2/features/orders/tempOrder?id=${id}`, { headers })).json()).data;
    },
  };
}

/**
 * Each row becomes one test: the way to pay, the button pressed at the gateway, the screen
 * expected after it, and a pattern for the payment status in the shop.
 */
const OUTCOMES: [Way, answer: string, end: keyof typeof ENDS, status: RegExp][] = [
  ['card', 'Pay', 'confirmation', /processing/],
  ['UPI id', 'Pay', 'confirmation', /processing/],
  ['wallet', 'Refuse', 'failure', /failed/],
  ['lender', 'Cancel', 'failure', /cancelled/],
  ['bank', 'Leave pending', 'orders', /pending/],
  ['Cashfree', 'Pay', 'confirmation', /processing/],
  ['Cashfree', 'Cancel', 'failure', /cancelled/],
  ['UPI app', 'Pay', 'confirmation', /processing/],
  ['UPI app', 'Refuse', 'failure', /failed/],
  ['UPI app', 'Leave pending', 'orders', /pending/],
  ['Simpl', 'Pay', 'confirmation', /processing/],
  ['Simpl', 'Cancel', 'failure', /cancelled/],
];

for (const [way, answer, end, status] of OUTCOMES) {
  test(`${way}, "${answer}": ends at the ${end}`, async ({ page }) => {
    const payment = await startPaying(page, way);
    await payment.answer(answer);
    // A UPI app payment that is left pending moves in steps of 15 seconds instead of 3, so the
    // same waiting time takes a fifth of the steps.
    await payment.hurryTo(ENDS[end](page), way === 'UPI app' && end === 'orders' ? 15_000 : 3000);
    await expect.poll(async () => (await payment.atShop()).payment_status).toMatch(status);
    // Only a confirmed order empties the cart. After a failed, cancelled or pending payment the
    // one piece must still be there for another try.
    await expect.poll(() => cartOf(page)).toBe(end === 'confirmation' ? 0 : 1);
    // The card number must not be left in either storage or in the address. This is checked for
    // every way to pay, though only the card way types the number.
    expect(await page.evaluate(() => JSON.stringify([localStorage, sessionStorage, location.href]))).not.toContain(CARD);
  });
}

test('money that arrives after the app has stopped waiting still makes its order', async ({ page }) => {
  const payment = await startPaying(page, 'bank');
  await payment.answer('Leave pending');
  await payment.hurryTo(ENDS.orders(page));
  // The money is captured only after the app has shown the pending order, so the order name has to
  // come from the shop's side alone.
  await asStaff(page, 'payments/capture', { payment: payment.id });
  expect((await payment.atShop()).order_name).toMatch(/^#/);
});

test('a UPI payment cancelled in the app leaves her at the checkout, and money that comes after it orders nothing', async ({ page }) => {
  const payment = await startPaying(page, 'UPI app');
  await payment.answer('Leave pending');
  await button(page, 'Cancel Payment').click();
  await button(page, 'Yes').click();
  await expect(page.getByText('Payment Cancelled')).toBeVisible();
  await expect(button(page, 'Pay Now')).toBeEnabled();
  await expect.poll(async () => (await payment.atShop()).payment_status).toBe('cancelled');
  // The order was cancelled before this capture. The late money must therefore be marked as due
  // for a refund and not turn into an order.
  await asStaff(page, 'payments/capture', { payment: payment.id });
  expect(await payment.atShop()).toMatchObject({ payment_status: 'refund due', order_name: '' });
});

test('a closed Simpl page leaves her at the checkout and its pending order open', async ({ page }) => {
  const payment = await startPaying(page, 'Simpl');
  await button(page, 'Close').click();
  await button(page, 'Yes').click();
  await expect(button(page, 'Pay Now')).toBeEnabled();
  // Closing the page differs from pressing Cancel inside it: no failure is shown, and the shop
  // keeps the payment pending instead of cancelled.
  await expect(ENDS.failure(page)).toBeHidden();
  expect((await payment.atShop()).payment_status).toBe('pending');
});

test('the browser’s back button stays in the shop however often a payment refuses it', async ({ page }) => {
  await startPaying(page, 'Simpl');
  // The modal reacts to keys once it has slid in. From then on it has the role "dialog".
  await expect(page.getByRole('dialog', { name: 'Simpl Pay Later' })).toBeVisible();
  await page.goBack();
  await button(page, 'No').click();
  // The question must be gone before the next step back; otherwise the last "Yes" could be
  // answering the first question, and the second step back would prove nothing.
  await expect(button(page, 'No')).toBeHidden();
  await expect(page.getByRole('dialog', { name: 'Simpl Pay Later' })).toBeVisible();
  await page.goBack();
  await button(page, 'Yes').click();
  await expect(button(page, 'Pay Now')).toBeEnabled();
});

const notice = (page: Page) => page.getByRole('alertdialog', { name: 'Order placed' });

test('money that moves while she reloads the page makes one order, and the home page tells her and leads to it', async ({ page }) => {
  const payment = await startPaying(page, 'bank');
  await expect(page.getByText('Razorpay stand-in')).toBeVisible();
  // The capture happens while the gateway's page is still unanswered, so the app can learn of the
  // money only after the reload.
  await asStaff(page, 'payments/capture', { payment: payment.id });
  await page.reload();
  await expect(notice(page)).toContainText((await payment.atShop()).order_name);
  await expect.poll(() => cartOf(page)).toBe(0);
  await button(page, 'View order').click();
  await expect(page.getByText((await payment.atShop()).order_name).first()).toBeVisible();
});

test('a payment that is still open asks before it is paid again, and is then cancelled', async ({ page }) => {
  const payment = await startPaying(page, 'bank');
  await expect(page.getByText('Razorpay stand-in')).toBeVisible();
  await page.reload();
  await openCart(page);
  await checkoutButton(page).click();
  await payByBank(page);
  // Going back dismisses the question without a choice. The three rounds cover its three exits:
  // back and "Wait" both return to a usable checkout, and only "Pay again" goes on to the gateway.
  await pressPhonesBack(page);
  await expect(button(page, 'Pay Now')).toBeEnabled();
  await page.getByText('State Bank of India').click();
  await button(page, 'Wait').click();
  await expect(button(page, 'Pay Now')).toBeEnabled();
  await page.getByText('State Bank of India').click();
  await button(page, 'Pay again').click();
  await payment.answer('Pay');
  await payment.hurryTo(ENDS.confirmation(page));
  // The answer went to the second payment, but atShop still reads the first one, which "Pay again"
  // must have cancelled.
  expect((await payment.atShop()).payment_status).toBe('cancelled');
});

test('while the app is open, a guest is told when her pending payment has become an order', async ({ page }) => {
  const payment = await startPaying(page, 'bank', true);
  await payment.answer('Leave pending');
  await payment.hurryTo(page.getByText('We are verifying your payment', { exact: true }));
  await asStaff(page, 'payments/capture', { payment: payment.id });
  await payment.hurryTo(notice(page), 10_000);
  await expect.poll(() => cartOf(page)).toBe(0);
});

test('a guest who reloads at her bank is told where her order’s confirmation would go', async ({ page }) => {
  await startPaying(page, 'bank', true);
  await expect(page.getByText('Razorpay stand-in')).toBeVisible();
  await page.reload();
  await expect(page.getByRole('alertdialog')).toContainText('Its confirmation goes to mira@example.com');
});

test('a payment in one tab is known in another that was open before: she is asked, and one order is made', async ({ page, context }) => {
  const other = await context.newPage();
  await withGateways(page, 'razorpay');
  await withGateways(other, 'razorpay');
  await openCheckout(page, signIn);
  await openCart(other);
  await checkoutButton(other).click();
  // Both tabs must have reached the checkout before either pays; otherwise the second would simply
  // load the newer state.
  for (const tab of [page, other]) await expect(button(tab, 'Change')).toBeVisible();

  await payByBank(page);
  await expect(page.getByText('Razorpay stand-in')).toBeVisible();
  await payByBank(other);
  await button(other, 'Wait').click();
  await expect(button(other, 'Pay Now')).toBeEnabled();
  await button(page, 'Pay').click();
  await expect(ENDS.confirmation(page)).toBeVisible();
  // The first tab's order has taken the pieces out of the shared cart, so this second attempt must
  // be refused and not paid for again.
  await payNow(other);
  await expect(other.getByText('Not all of these pieces are in your cart any more')).toBeVisible();
});

test('while one tab is about to confirm an order, another doesn’t report it', async ({ page, context }) => {
  const payment = await startPaying(page, 'bank');
  await expect(page.getByText('Razorpay stand-in')).toBeVisible();
  await asStaff(page, 'payments/capture', { payment: payment.id });
  const other = await context.newPage();
  await openCart(other);
  await expect(checkoutButton(other)).toBeVisible();
  // The other tab has to finish its own requests while the payment is captured but not yet
  // confirmed, since that is when it could report the order too early.
  await untilIdle(other);
  await payment.answer('Pay');
  await payment.hurryTo(ENDS.confirmation(page));
  await expect(notice(other)).toBeHidden();
});

test('a tab that hangs while it writes the payment journal keeps no other from paying', async ({ page, context }) => {
  await withGateways(page, 'razorpay');
  await openCheckout(page, signIn);
  await expect(button(page, 'Change')).toBeVisible();
  const other = await context.newPage();
  // Locks are shared by pages of one origin. A plain file of the same origin gives access to them
  // without starting the app in this tab.
  await other.goto('/favicon.ico');
  await other.evaluate(
    (name) => {
      // The callback returns a promise that never settles, so the lock stays taken while the tab
      // is open. The outer promise resolves as soon as the lock is granted, so the test goes on
      // only once it is really held.
      return new Promise<void>((held) => void navigator.locks.request(name, () => new Promise(() => held())));
    },
    `paymentJournal_${await visitorOf(page)}`,
  );
  await payByBank(page);
  await expect(page.getByText('Razorpay stand-in')).toBeVisible();
});
