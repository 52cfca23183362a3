/*
 * Opens the gallery's cart with two of one ring and follows its price from coupon to order. The
 * coupon is applied first and the quantity changed afterwards, so the expected total holds only if
 * the coupon has been dropped. The amount of coins worked out here is then looked for in the
 * createOrder request.
 */
import { expect, test, type Page } from '@playwright/test';
import { checkoutButton, lineOf, withStoredCart } from './cartLines';
import { button, expectPlaced } from './ordering';
import { signIn } from './shopper';
import { withRemoteValues } from './staff';

// An earlier version of the cart, which only the gallery shows.

const expectTotal = (page: Page, amount: number) => expect(page.getByTestId('checkout_bar_total')).toHaveText(`₹${amount.toLocaleString('en-IN')}`);

test('it has no selection, drops a coupon whose lines change, and its one share of coins reaches the order', async ({ page }) => {
  const ring = await lineOf(page, 'silver-forever-ring');
  const { price } = ring.variant;
  await withStoredCart(page, [{ ...ring, quantity: 2 }]);
  // Switched on deliberately: even so, this cart must show no checkboxes for selecting lines.
  await withRemoteValues(page, { item_check_cart_Ui: 'yes' });
  await signIn(page);
  await page.goto('/gallery.html#earlierCart');
  await button(page, 'Open the cart').click();
  await expect(page.getByRole('heading', { name: /^Items \(/ })).toBeVisible();
  await expect(page.getByRole('checkbox', { name: /^Select / })).toHaveCount(0);

  await page.getByText('View all coupons').click();
  await page.getByTestId('checkout_coupon_code_input').fill('RUVO10');
  await page.getByTestId('checkout_coupon_apply_button').click();
  await expect(page.getByText('Congratulations, you saved')).toBeVisible();
  await page
    .getByTestId('cart_item_0')
    .getByRole('button', { name: /One less/ })
    .click();
  await page
    .getByTestId('cart_item_0')
    .getByRole('checkbox', { name: /gift wrap/ })
    .click();
  // One ring is left. At a price of 1234, 4% of 1284 is 51.36, rounded to 51.4, and the total is
  // 1232.6, shown as 1233.
  const coins = Number(((price + 50) * 0.04).toFixed(1));
  await expectTotal(page, Math.round(price + 50 - coins));

  await checkoutButton(page).click();
  await page.getByTestId('checkout_cod').click();
  const ordered = page.waitForRequest(/createOrder/);
  await page.getByTestId('checkout_action_button').last().click();
  await expectPlaced(page);
  // The comma at the end makes the number match in full, so 51.4 would not pass for 51.45.
  expect((await ordered).postData()).toContain(`"usedPromoBalance":${coins},`);
});
