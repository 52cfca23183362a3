/*
 * Runs the gallery's checkout twice, once for a signed-in shopper with offers and once for a
 * guest. Both first fail to pay and then succeed, so they show that a failed payment leaves the
 * order usable. Each test opens the page through open, which presses the gallery button for the
 * wanted order.
 */
import { expect, test, type Page } from '@playwright/test';
import { button, expectPlaced } from './ordering';
import { signIn } from './shopper';

// An earlier version of the checkout, which only the gallery shows. The demo shop calculates each order itself.

async function open(page: Page, order: string) {
  await page.goto('/gallery.html#earlierCheckout');
  await button(page, order).click();
}

test('a shopper pays at a gateway what is left after coupon, gift card and coins, on her second try', async ({ page }) => {
  await signIn(page);
  await open(page, 'Order it with offers');
  await page.getByTestId('checkout_action_button').click();
  await button(page, 'Refuse').click();
  await button(page, 'Retry').click();
  // Listens from before the paying click, because the gift card may be redeemed before the
  // confirmation is visible.
  const redeemed = page.waitForResponse(/giftCardRedeem/);
  await button(page, 'Pay').click();
  await expectPlaced(page);
  expect(await (await redeemed).json()).toMatchObject({ success: true });
});

test('a guest types her address, gives up at Sezzle and pays in cash', async ({ page }) => {
  await open(page, 'Order it and pay later');
  // Pressed with an empty form first, to see that it asks for the name.
  await button(page, 'Checkout as Guest').click();
  await expect(page.getByText('Please enter full name')).toBeVisible();
  const typed = {
    name_input: 'Mira Nair',
    phone_input: '9876543210',
    email_input: 'mira@example.com',
    pincode_input: '560001',
    address1: '12 Lake View',
  };
  for (const [name, text] of Object.entries(typed)) await page.getByTestId(`checkout_address_${name}`).fill(text);
  // The city is filled in from the pincode 560001, not typed.
  await expect(page.getByTestId('checkout_address_city_input')).toHaveValue('Bengaluru');

  await page.getByTestId('checkout_sezzle').click();
  await button(page, 'Checkout as Guest').click();
  // Sezzle's page sits in a frame of its own, which page locators don't look into, hence
  // contentFrame.
  await page.getByTestId('sezzle_webview').contentFrame().getByRole('button', { name: 'Cancel' }).click();
  await expect(page.getByText('Payment Failed', { exact: true })).toBeVisible();
  // Closes the failure message, so that another way to pay can be chosen.
  await page.getByTestId('custom_alert_positive_action').click();

  await page.getByTestId('checkout_cod').click();
  await button(page, 'Checkout as Guest').click();
  await expectPlaced(page);
});
