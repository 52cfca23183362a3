/*
 * Checks that money paid for a recharge or a gift card arrives exactly once, even if an answer is
 * lost, the app is closed or a second tab pays too. The tests let a payment succeed, abort one of
 * the requests that follow it, and then open the shop again to see the rest being made up.
 * Balances are compared with the value read at the start, as the account already has money.
 * Counting the requests for payment tokens shows whether a repeated press charged her a second
 * time.
 */
import { expect, test, type Page } from '@playwright/test';
import { button } from './ordering';
import { enterAsGuest, fillSignIn, newPhone, signIn } from './shopper';
import { withGateways } from './staff';

/**
 * Aborting this request gives the state that matters most here: the payment went through, but the
 * wallet wasn't credited. The same string is used to lift the block, since unroute removes only
 * routes with an equal pattern.
 */
const CREDIT = '**/walletRecharge1';

/**
 * The wallet and the cash screen above it can each have such a button in the document. The last
 * one belongs to the screen that was opened later.
 */
const payAndAdd = (page: Page) => page.getByTestId('wallet_pay_and_add_action').last();
const balanceOf = (page: Page, name: string) => page.getByRole('button', { name: new RegExp(`^${name}`) });

async function cashOf(page: Page): Promise<number> {
  // Reads the first amount after a rupee sign, so '₹3200.50' gives 3200.5. A comma would end the
  // match and turn '₹2,500' into 2, so the balance has to be written without one.
  return Number(/₹([\d.]+)/.exec(await balanceOf(page, 'RUVO Cash').innerText())![1]);
}

/** Records the payments that are started. */
function countTokens(page: Page) {
  // The caller gets the array itself, which goes on filling. Only requests after the call are
  // counted, so it has to be called before the payment that matters.
  const tokens: string[] = [];
  page.on('request', (request) => /generate\w+Token/.test(request.url()) && tokens.push(request.url()));
  return tokens;
}

async function openWallet(page: Page, set: 'razorpay' | 'cashfree') {
  await withGateways(page, set);
  await signIn(page);
  // The wait for the gateways starts together with the navigation, so their answer can't be
  // missed. The balance is read only after that, and a payment can then be started directly.
  await Promise.all([page.waitForResponse('**/finalPaymentGateways*'), page.goto('/wallet')]);
  return cashOf(page);
}

test('a recharge that the bank refuses is tried again, and then stands in the balance and among the transactions', async ({ page }) => {
  const before = await openWallet(page, 'razorpay');
  // 2500 rupees bring 125 coins, a twentieth of the amount, which is announced before she pays.
  await page.getByTestId('wallet_predefined_prices_₹ 2500').click();
  await expect(page.getByText('125 RUVO Coins')).toBeVisible();
  await payAndAdd(page).click();
  await page.getByRole('button', { name: /^Wallet/ }).click();
  await page.getByText('MobiKwik').click();
  // The bank refuses first, then Retry leads to a second attempt that is paid. The balance may
  // rise by 2500 only once, and the list must hold a single entry for it.
  await button(page, 'Refuse').click();
  await button(page, 'Retry').click();
  await button(page, 'Pay').click();
  await expect(page.getByText('₹2500 added to your wallet')).toBeVisible();
  await expect.poll(() => cashOf(page)).toBe(before + 2500);

  // Low enough for the older transaction to lie below the window.
  await page.setViewportSize({ width: 414, height: 640 });
  await balanceOf(page, 'RUVO Cash').click();
  await expect(page.getByText('+ ₹2500')).toHaveCount(1);
  // One turn of the wheel may not be enough, so turning and looking are repeated together. The
  // short timeout keeps a failed look from using up the time for the next turn.
  await expect(async () => {
    await page.mouse.wheel(0, 600);
    await expect(page.getByText('+ ₹1500')).toBeInViewport({ timeout: 1000 });
  }).toPass();
});

test('a paid recharge whose credit is lost is finished when the wallet is next opened, without a second payment', async ({ page }) => {
  const before = await openWallet(page, 'cashfree');
  const tokens = countTokens(page);
  await page.route(CREDIT, (route) => route.abort());
  // The comma is typed on purpose: '7,00' has to count as 700. The double press that follows may
  // start only one payment, which the token count confirms at the end.
  await page.getByTestId('wallet_custom_price_input').fill('7,00');
  await payAndAdd(page).dblclick();
  await button(page, 'Pay').click();
  await expect(page.getByText('We have your payment of ₹700')).toBeVisible();

  await page.unroute(CREDIT);
  // Nothing is pressed to pay here. Opening the cash screen alone must finish the credit, now that
  // the request is no longer blocked.
  await balanceOf(page, 'RUVO Cash').click();
  await expect(page.getByText('₹700 added to your wallet')).toBeVisible();
  await expect(page.getByText(`₹${(before + 700).toFixed(2)}`, { exact: true })).toBeVisible();
  expect(tokens).toHaveLength(1);
  // On that screen a press would now start a new payment.
  await page.getByTestId('header_back_PrimaryWallet').click();
  await expect(payAndAdd(page)).toBeVisible();
  await expect(page.getByText('We have your payment')).toBeHidden();
});

test('a recharge that is paid while the app is ended reaches the wallet at the next launch', async ({ page }) => {
  const before = await openWallet(page, 'cashfree');
  await page.route('**/tempOrder*', (route) => route.abort());
  await page.getByTestId('wallet_custom_price_input').fill('600');
  await payAndAdd(page).click();
  // Waits until the app has tried to ask about the order, which happens after the payment. The
  // page is then left at once, so that only the next launch can bring the money in.
  await Promise.all([page.waitForRequest('**/tempOrder*'), button(page, 'Pay').click()]);
  await page.goto('about:blank');

  await page.unrouteAll();
  await page.goto('/');
  await expect(page.getByText('₹600 added to your wallet')).toBeVisible();
  await page.goto('/wallet');
  await expect.poll(() => cashOf(page)).toBe(before + 600);
});

test('a recharge in one tab takes nothing from the one that another tab is paying for', async ({ page, context }) => {
  const before = await openWallet(page, 'cashfree');
  const other = await context.newPage();
  await withGateways(other, 'cashfree');
  await Promise.all([other.waitForResponse('**/finalPaymentGateways*'), other.goto('/wallet')]);
  // The route holds for this tab alone. The other one can finish its own recharge normally while
  // this one never learns the result of its payment.
  await page.route('**/tempOrder*', (route) => route.abort());
  await page.getByTestId('wallet_custom_price_input').fill('2500');
  await payAndAdd(page).click();
  // The first payment must be open before the second begins in the other tab. Otherwise the two
  // would merely follow each other.
  await expect(button(page, 'Pay')).toBeVisible();
  await other.getByTestId('wallet_custom_price_input').fill('600');
  await payAndAdd(other).click();
  await button(other, 'Pay').click();
  await expect(other.getByText('₹600 added to your wallet')).toBeVisible();

  // The tab is closed before it hears of its own payment.
  await Promise.all([page.waitForRequest('**/tempOrder*'), button(page, 'Pay').click()]);
  await page.close();
  await other.goto('/');
  await expect(other.getByText('₹2500 added to your wallet')).toBeVisible();
  await other.goto('/wallet');
  // Both recharges have to arrive: 600 from the other tab and 2500 from the closed one make 3100.
  await expect.poll(() => cashOf(other)).toBe(before + 3100);
});

test('a recharge that one tab couldn’t finish is no longer called unfinished there when another tab has finished it', async ({ page, context }) => {
  await openWallet(page, 'cashfree');
  await page.route(CREDIT, (route) => route.abort());
  await page.getByTestId('wallet_custom_price_input').fill('700');
  await payAndAdd(page).click();
  await button(page, 'Pay').click();
  // A locator is looked up anew at each use, so the same one serves to see the note come and later
  // go, without any action in this tab.
  const note = page.getByText('We have your payment of ₹700. Press the button again');
  await expect(note).toBeVisible();
  const other = await context.newPage();
  await other.goto('/');
  await expect(other.getByText('₹700 added to your wallet')).toBeVisible();
  await expect(note).toBeHidden();
});

test('a first recharge wins its scratch card on the cash screen, and the summary under it has the new balance', async ({ page }) => {
  await withGateways(page, 'cashfree');
  await page.goto('/');
  // A new number has no recharge yet, which the offer for the first one depends on.
  await fillSignIn(page, newPhone());
  await expect(page.getByTestId('login_phone_input')).toBeHidden();
  await page.goto('/wallet');
  await expect(page.getByText('on your 1st recharge')).toBeVisible();
  await balanceOf(page, 'RUVO Cash').click();
  await expect(page.getByTestId('header_back_PrimaryWallet')).toBeVisible();
  await page.getByTestId('wallet_custom_price_input').last().fill('999');
  await payAndAdd(page).click();
  await button(page, 'Pay').click();
  // The scratch card lies in a dialog over the cash screen. It has to be closed before the
  // screen's own back button can be reached.
  await page.getByRole('dialog').getByRole('button', { name: 'Back' }).click();
  await page.getByTestId('header_back_PrimaryWallet').click();
  await expect(balanceOf(page, 'RUVO Cash')).toContainText('₹999');
  await expect(page.getByText('on your 1st recharge')).toBeHidden();
});

test('a guest signs in before she fills in a gift card', async ({ page }) => {
  await enterAsGuest(page);
  await page.goto('/gift-card');
  await button(page, 'Create a Gift Card').click();
  await button(page, 'Login').click();
  const phone = newPhone();
  await page.request.post('/api/demo/shopper', { data: { phone } });
  await fillSignIn(page, phone);
  await expect(page.getByRole('textbox', { name: 'Recipient’s Name' })).toBeVisible();
});

test('a gift card is made only for money that arrived, and its lost request is repeated without a payment, also at the next launch', async ({
  page,
}) => {
  await signIn(page);
  await page.goto('/gift-card');
  await button(page, 'Create a Gift Card').click();
  await page.getByRole('radio', { name: 'Rs. 500' }).click();
  // The keys are the accessible names of the fields, so their curly apostrophes have to match the
  // form exactly.
  const typed = {
    Title: 'For you',
    Message: 'Happy birthday',
    'Recipient’s Name': 'Meera Iyer',
    'Recipient’s Phone Number': '9000012345',
    'Recipient’s Email': 'm@example.com',
  };
  for (const [name, text] of Object.entries(typed)) await page.getByRole('textbox', { name }).fill(text);
  const send = () => button(page, 'Pay and Send Gift Card').last().click();
  await send();
  await page.getByRole('radio', { name: /^UPI, Cards/ }).click();
  // Counting starts after the choice of the payment method. The refused attempt is the first token
  // and the paid one the second; the repeated request for the card must leave it at two.
  const tokens = countTokens(page);
  await send();
  await button(page, 'Refuse').click();
  await expect(page.getByText('Your payment failed. Please try again.')).toBeVisible();

  await page.route('**/createNewCard', (route) => route.abort(), { times: 1 });
  await send();
  await button(page, 'Pay').click();
  await expect(page.getByText('We have your payment of ₹500')).toBeVisible();
  await send();
  await expect(page.getByText(/^Thank you for purchasing/)).toBeVisible();
  expect(tokens).toHaveLength(2);

  // The next card is paid for, but the app is closed before the shop has made it.
  await button(page, 'OK').click();
  // The form is sent again without being filled in, so it must still hold the recipient and the
  // amount. This card brings the third token, and finishing it at the next launch may not add a
  // fourth.
  await page.goBack();
  await page.route('**/createNewCard', (route) => route.abort(), { times: 1 });
  await send();
  await button(page, 'Pay').click();
  await expect(page.getByText('We have your payment of ₹500')).toBeVisible();
  await page.goto('/');
  await expect(page.getByText(/you paid for earlier has been sent to Meera/)).toBeVisible();
  expect(tokens).toHaveLength(3);
});

test('a recharge that is paid late is neither called failed nor charged again while she waits', async ({ page }) => {
  await signIn(page);
  await page.goto('/redeem');
  const tokens = countTokens(page);
  await button(page, 'Pay and Add').click();
  await button(page, 'Pay late').click();
  await expect(page.getByText(/^Please be patient while we confirm/)).toBeVisible();
  // The money is still on its way when she presses again. Choosing Wait must neither show a
  // failure nor ask for another token.
  await button(page, 'Pay and Add').click();
  await button(page, 'Wait').click();
  await expect(page.getByText('Payment Failed')).toBeHidden();
  expect(tokens).toHaveLength(1);
  // The home page credits the money once it has arrived.
  await expect(async () => {
    // The money may arrive after the home page has looked for it, so the page is loaded again
    // until the credit is announced.
    await page.goto('/');
    await expect(page.getByText('₹500 added to your wallet')).toBeVisible({ timeout: 10_000 });
  }).toPass();
});

test('a gift card whose money came although the answer was lost is redeemed', async ({ page }) => {
  await signIn(page);
  await page.goto('/redeem');
  await page.getByPlaceholder('Enter Gift Card Number').fill('1007090090000250');
  await page.getByPlaceholder('Pin').fill('123456');
  await button(page, 'Check Balance').click();
  // The shop does carry out the redemption and only its answer is lost. Aborting straight away
  // would leave the card unredeemed, and success could then not be expected.
  await page.route('**/redeemGift', (route) => route.fetch().then(() => route.abort()));
  await button(page, 'Redeem').click();
  await expect(page.getByText('Your card has been added successfully')).toBeVisible();
});

test('a gift card’s balance belongs to the number that was checked, and no other backend is told of a stand-in’s payment', async ({ page }) => {
  await signIn(page);
  await page.goto('/redeem');
  await page.getByPlaceholder('Enter Gift Card Number').fill('1007090010000000');
  await page.getByPlaceholder('Pin').fill('123456');
  await button(page, 'Check Balance').click();
  await expect(page.getByText('Available Balance in your Card ₹0')).toBeVisible();
  // Changing the number must take back the balance that was shown and offer the check again, since
  // the amount was that of another card.
  await page.getByPlaceholder('Enter Gift Card Number').fill('1007090010001000');
  await expect(button(page, 'Check Balance')).toBeVisible();

  await page.route('**/demo/gateway*', (route) => route.fulfill({ status: 404, json: {} }));
  await button(page, 'Pay and Add').click();
  await expect(page.getByText(/^Cashfree is not available/)).toBeVisible();
});
