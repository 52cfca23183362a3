/*
 * Covers joining the membership by payment, by an order and from outside the page, and what each
 * leaves on the home page. The banner's picture serves as the state: join, partial while questions
 * are open, then member. `beginPayment` and `joinElsewhere` act through the API with a shopper's
 * token, which changes the shop's records behind the page's back. `sentTo` records request bodies,
 * so tests can show that nothing was paid or credited twice.
 */
import { expect, test, type Page } from '@playwright/test';
import { checkoutButton, openCart, plainLines, withStoredCart } from './cartLines';
import { button, chooseCash, expectPlaced, chooseBank } from './ordering';
import { enterAsGuest, fillSignIn, newPhone, signIn } from './shopper';
import { withGateways } from './staff';

const banner = (page: Page) => page.getByTestId('home_zenno_banner');
/**
 * The state is read from the picture's address. The name becomes part of a regular expression, so
 * special characters in it would need escaping.
 */
const expectBanner = (page: Page, name: string) => expect(banner(page).locator('img')).toHaveAttribute('src', new RegExp(`ostra-${name}`));
const countdown = (page: Page) => page.getByRole('button', { name: /will be confirmed soon/ });
const welcome = (page: Page) => page.getByText('Congratulations! and Welcome to the Family');

/** The bodies of all requests to an address, from now on. */
function sentTo(page: Page, address: RegExp) {
  const bodies: unknown[] = [];
  page.on('request', (request) => address.test(request.url()) && bodies.push(request.postDataJSON()));
  return bodies;
}

/**
 * Returns the token without signing the page in. The page stays a guest until the form is filled
 * in.
 */
const newShopper = async (page: Page, phone: string): Promise<string> =>
  (await (await page.request.post('/api/demo/shopper', { data: { phone } })).json()).data.token;

/** Starts a payment as if on another phone. Returns its id. */
async function beginPayment(page: Page, xaccesstoken: string): Promise<string> {
  // 5000 cents are the 50.00 that the page itself sends as `amount`.
  const data = { amount_in_cents: 5000, transaction_type: 'zenno' };
  const answer = await page.request.post('/api/v2/features/orders/generateCFToken3', { data, headers: { xaccesstoken } });
  return (await answer.json()).data.orderId;
}

/**
 * The order is fixed: the payment's id is needed to mark it as paid, and then to activate the
 * membership with it.
 */
async function joinElsewhere(page: Page, xaccesstoken: string) {
  const id = await beginPayment(page, xaccesstoken);
  await page.request.post('/api/demo/pay', { data: { temp_order_id: id, outcome: 'paid' } });
  await page.request.post('/api/apps/features/tuli/activateTuli', { data: { transaction_id: id }, headers: { xaccesstoken } });
}

/**
 * Ends just after the offer's pay button, so each caller decides how the payment goes. The gateway
 * is set before anything can ask for it.
 */
async function openOffer(page: Page, gateways: 'razorpay' | 'cashfree') {
  await withGateways(page, gateways);
  await signIn(page);
  await banner(page).click();
  await button(page, 'Pay and Become Member').click();
}

test('a shopper joins after a refused payment, and is reminded of the questions until she has answered them', async ({ page }) => {
  const answers = sentTo(page, /recordZennoResponse/);
  const cashbacks = sentTo(page, /walletRecharge1/);
  await openOffer(page, 'razorpay');
  await chooseBank(page);
  await button(page, 'Refuse').click();
  await page.getByText('Retry').click();
  await button(page, 'Pay').click();
  await expect(welcome(page)).toBeVisible();

  await page.getByTestId('header_back_Zenno2').click();
  await page.getByText('Skip', { exact: true }).click();
  // Skipping the questions doesn't undo the membership, but the banner keeps asking for them.
  await expectBanner(page, 'partial');
  await banner(page).click();
  await button(page, 'Next').click();
  // "Next" without an answer must not move on.
  await expect(page.getByText('Please answer the questions to continue.')).toBeVisible();
  // Each row holds the button that ends the step, then the answers to tick before it.
  for (const [next, ...names] of [
    ['Next', 'Necklaces', 'Rings'],
    ['Next', 'Gold'],
    ['Start Shopping', 'Myself'],
  ]) {
    for (const name of names) await page.getByTestId(`zenno_questions_${name}`).click();
    await button(page, next).click();
  }
  await expect(welcome(page)).toBeHidden();
  // Necklaces is ticked before Rings but sent after it, so the order of ticking isn't what is
  // sent. The list also demands exactly three requests.
  expect(answers).toMatchObject([['Rings', 'Necklaces'], ['Gold'], ['Myself']].map((names) => ({ response: { answers: names } })));
  // Exactly one cashback, although the questions were left and taken up again.
  expect(cashbacks).toEqual([{ amount: 50, msg: 'RUVO Ostra cashback', isTuliSpecial: true, zennoSetup: true }]);

  await expectBanner(page, 'member');
  await banner(page).click();
  await button(page, 'Open Weekly Deals').click();
  await expect(page.getByRole('heading', { name: 'Offers', exact: true })).toBeVisible();
});

test('an activation that fails costs no second payment, also after leaving the screen', async ({ page }) => {
  const tokens = sentTo(page, /generateCFToken3/);
  // Only the first activation is lost. The payment before it went through, which is why paying
  // again would be wrong.
  await page.route('**/activateTuli', (route) => route.abort(), { times: 1 });
  await openOffer(page, 'cashfree');
  await button(page, 'Pay').click();
  await expect(page.getByText(/you won’t pay twice/)).toBeVisible();
  await page.getByTestId('header_back_Zenno2').click();
  // The banner, if the shop has begun the membership by itself meanwhile.
  await countdown(page).or(banner(page)).click();
  await expect(welcome(page)).toBeVisible();
  // One entry means that one payment was begun in the whole test, the second visit included.
  expect(tokens).toMatchObject([{ amount: '50.00', amount_in_cents: 5000, transaction_type: 'zenno' }]);
});

test('a guest signs in and returns; a payment that is still awaited bars a second one', async ({ page }) => {
  const phone = newPhone();
  // The payment is begun for this phone before she signs in with it, so the page can learn of it
  // only from the shop.
  await beginPayment(page, await newShopper(page, phone));
  await enterAsGuest(page);
  await banner(page).click();
  await button(page, 'Pay and Become Member').click();
  await page.getByText('Proceed').click();
  await fillSignIn(page, phone);
  await button(page, 'Awaiting Payment Confirmation').click();
  await expect(page.getByText('Please wait while we confirm your payment')).toBeVisible();
  await page.getByText('Proceed').click();
  // Accepts 20:00 to 29:59, so 29:58 passes while a countdown that has run out doesn't.
  await expect(countdown(page).getByRole('timer')).toHaveText(/^2\d:\d\d$/);
});

test('the cart asks a guest who wants the membership to sign in, and doesn’t bill a member for it', async ({ page }) => {
  const phone = newPhone();
  // She is a member already, but the page can't know that while she is a guest.
  await joinElsewhere(page, await newShopper(page, phone));
  const tick = page.getByTestId('cart_membership_checkbox');
  const billed = page.getByTestId('bill_details_membership_amount_text');
  await withStoredCart(page, await plainLines(page, 1));
  await enterAsGuest(page);
  await openCart(page);
  await tick.click();
  await checkoutButton(page).click();
  // Declining to sign in drops the membership from the bill and lets the purchase go on.
  await page.getByRole('dialog').getByText('Skip').click();
  await expect(page.getByText(/taken it off your bill/)).toBeVisible();
  await expect(billed).toBeHidden();

  await tick.click();
  await expect(billed).toBeVisible();
  await checkoutButton(page).click();
  await expect(page.getByText('Login/Sign up to become a member')).toBeVisible();
  await fillSignIn(page, phone);
  await expect(page.getByTestId('login_phone_input')).toBeHidden();
  // The heading shows that the checkout is there. Only then does the missing row below mean that
  // she isn't billed.
  await expect(page.getByRole('heading', { name: 'Checkout', exact: true })).toBeVisible();
  await expect(billed).toHaveCount(0);
});

test('a membership that the shop began by itself reaches the device at the home page', async ({ page }) => {
  await signIn(page);
  await expectBanner(page, 'join');
  // Uses the page's own token, so the same shopper joins while the page hears nothing of it.
  await joinElsewhere(page, await page.evaluate(() => localStorage.getItem('token') ?? ''));
  await page.reload();
  await expectBanner(page, 'partial');
  // The banner alone could come from the shop's answer. This checks that the stored profile was
  // updated too, and a missing profile reads as no member.
  await expect.poll(() => page.evaluate(() => JSON.parse(localStorage.getItem('user_profile') ?? '{}').is_tuli_member)).toBe(true);
});

test('a membership that came with an order shows on the home page and on its own screen', async ({ page }) => {
  // With this request failing, no offer built from its answer can come between the order and its
  // confirmation.
  await page.route('**/aftersellProducts*', (route) => route.abort());
  await withStoredCart(page, await plainLines(page, 1));
  await signIn(page);
  await expectBanner(page, 'join');
  await openCart(page);
  await page.getByTestId('cart_membership_checkbox').click();
  await checkoutButton(page).click();
  await chooseCash(page);
  await button(page, 'Place Order').click();
  await expectPlaced(page);
  await page.goBack();
  // The page isn't reloaded here, so the banner has to change from "join" by itself on the way
  // back.
  await expectBanner(page, 'partial');
  await banner(page).click();
  await expect(page.getByRole('heading', { name: 'Club', exact: true })).toBeVisible();
  await expect(welcome(page)).toBeVisible();
});
