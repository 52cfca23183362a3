/*
 * Places whole orders and checks what comes with them and after them: gift card, membership, the
 * scratch offer, the profile form and the way back. Each test stores a cart or opens the checkout
 * with helpers, and the ones that pay in cash go through payCash, whose result is the body of the
 * createOrder request. The assertions therefore compare both what the shopper sees and what the
 * shop is sent.
 */
import { expect, test, type Page } from '@playwright/test';
import { checkoutButton, openCart, plainLines, withStoredCart } from './cartLines';
import { button, cartOf, chooseCash, expectPlaced, openCheckout, payByBank, typeAddress } from './ordering';
import { enterAsGuest, fillSignIn, newPhone, signIn } from './shopper';
import { withRemoteValues } from './staff';

/** Otherwise the offer's card would cover the page after a few seconds. */
const withoutOffer = (page: Page) => page.route('**/aftersellProducts*', (route) => route.abort());

/** Orders with cash on delivery. Returns the order as it was sent. */
async function payCash(page: Page) {
  await chooseCash(page);
  // The wait begins with the click, so the request can't slip by. The caller gets its body only
  // after the confirmation is shown.
  const [request] = await Promise.all([page.waitForRequest('**/createOrder'), button(page, 'Place Order').click()]);
  await expectPlaced(page);
  return request.postDataJSON();
}

test('a gift card pays its part of an order, and its PIN goes nowhere else', async ({ page }) => {
  const { number, pin } = (await (await page.request.post('/api/demo/staff/giftCards/issue', { data: { amount: 100 } })).json()).data;
  // A set keeps each receiver once, in the order in which it first got the PIN.
  const receivers = new Set<string | undefined>();
  // The word boundaries avoid chance hits: a PIN of 1234 is not found within 912345.
  const thePin = new RegExp(`\\b${pin}\\b`);
  page.on('request', (request) => thePin.test(request.url() + request.postData()) && receivers.add(request.url().split('/').pop()));
  // Gathers the places where the page could leave the PIN behind: both storages, the history
  // state, the address and the recorded vendor calls.
  const kept = () =>
    page.evaluate(() => JSON.stringify([localStorage, sessionStorage, history.state, location.href, Reflect.get(window, 'ruvoVendorCalls')]));
  await withStoredCart(page, await plainLines(page, 1));
  await signIn(page);
  await openCart(page);
  await page.getByText('Redeem RUVO Gift Card').click();
  await page.getByLabel('Enter Gift Card Number').fill(number);
  await page.getByLabel('Enter Pin').fill(pin);
  await button(page, 'Redeem Now').click();
  const amount = page.getByPlaceholder('Enter the amount you want to redeem');
  await expect(amount).toBeFocused();
  await amount.fill('100');
  await amount.press('Enter');
  await expect(page.getByText('₹100 REDEEMED')).toBeVisible();
  await page.keyboard.press('Escape');
  await checkoutButton(page).click();
  await payByBank(page);
  // Looked at before paying and again after it, since the PIN could be kept for the payment and
  // cleared later.
  expect(await kept()).not.toMatch(thePin);
  await button(page, 'Pay').click();
  await expectPlaced(page);
  expect(await kept()).not.toMatch(thePin);
  expect([...receivers]).toEqual(['balanceEnquiry', 'updateTempOrderContent']);
  await button(page, 'More Details').click();
  await expect(page.getByTestId('bill_details_gift_cards_value_text')).toHaveText('- ₹100');
});

test('a membership that is added in the cart is granted with the order', async ({ page }) => {
  await withStoredCart(page, await plainLines(page, 1));
  await signIn(page);
  await openCart(page);
  await page.getByTestId('cart_membership_checkbox').click();
  await checkoutButton(page).click();
  // Starts to listen before the order is placed and is awaited after it, because the profile may
  // be fetched before payCash returns.
  const profile = page.waitForResponse(async (answer) => answer.url().includes('Profile') && (await answer.json()).data?.is_tuli_member);
  expect(await payCash(page)).toMatchObject({ isMembershipAdded: true });
  await profile;
});

for (const [who, enter] of Object.entries({ shopper: signIn, guest: enterAsGuest })) {
  test(`a ${who} scratches the offer after her order, claims it and buys a piece at its price`, async ({ page }) => {
    await openCheckout(page, enter);
    // A guest has no saved address, so it must be typed before cash can be chosen.
    if (who === 'guest') await typeAddress(page);
    // The offer is requested around the time the order is confirmed, so both are awaited side by
    // side.
    const [offer] = await Promise.all([page.waitForResponse('**/aftersellProducts*'), payCash(page)]);
    const [{ price }] = (await offer.json()).data.data.products;
    await button(page, 'Scratch the card').press('Enter');
    await button(page, 'Tap to Claim').click();
    await page.getByText('BUY NOW').first().click();
    await checkoutButton(page).click();
    // The first confirmation has to be gone, or it could be taken for that of the second order.
    await expect(page.getByText('Order Placed!')).toBeHidden();
    expect(await payCash(page)).toMatchObject({ afterSellOrder: true, line_items: [{ price }] });
  });
}

test('after a sign-in on the way only the ordered line leaves, the profile is completed, and back leads home', async ({ page }) => {
  // Guest checkout is switched off to force the sign-in, and the cart gets its checkboxes for
  // selecting lines.
  await withRemoteValues(page, { disable_guest_checkout: 'no', item_check_cart_Ui: 'yes' });
  await withoutOffer(page);
  const [left, ordered] = await plainLines(page, 2);
  await withStoredCart(page, [left, ordered]);
  await openCart(page);
  // Takes this line out of the selection. It must stay in the cart while the other is ordered,
  // also across the sign-in.
  await page.getByRole('checkbox', { name: `Select ${left.title}` }).click();
  await checkoutButton(page).click();
  await fillSignIn(page, newPhone());
  await typeAddress(page);
  expect(await payCash(page)).toMatchObject({ line_items: [{ title: ordered.title }] });
  await expect.poll(() => cartOf(page)).toBe(1);

  await button(page, 'Submit').click();
  await expect(page.getByText('Please fill the form')).toBeVisible();
  await button(page, 'DD / MM / YYYY').click();
  await button(page, 'Confirm').click();
  await page.getByRole('radio', { name: 'Female' }).click();
  const [update] = await Promise.all([page.waitForRequest('**/updateProfile'), button(page, 'Submit').click()]);
  // toEqual allows no further fields, so just these two are sent. The date has the form
  // 05-11-1990.
  expect(update.postDataJSON().profile).toEqual({ gender: 'female', dob: expect.stringMatching(/^\d\d-\d\d-\d{4}$/) });
  await expect(button(page, 'Submit')).toBeHidden();

  await page.goBack();
  await expect(page.getByText('Order Placed!')).toBeHidden();
  // Back leads home and not to the finished order, and the cart still counts the one line left
  // out.
  await expect(page.getByRole('button', { name: 'Cart, 1' })).toBeVisible();
  await openCart(page);
  await expect(page.getByTestId(/^cart_item_title_/)).toHaveText([left.title]);
});
