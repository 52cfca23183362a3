import { expect, test, type Page } from '@playwright/test';
import { openCart, withStoredCart } from './cartLines';

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const expectTotal = (page: Page, amount: number) => expect(page.getByTestId('checkout_bar_total')).toHaveText(`₹${amount.toLocaleString('en-IN')}`);

/** Opens a cart with one silver ring, and tells its price. */
async function openWithRing(page: Page): Promise<number> {
  const ask = async (path: string) => (await (await page.request.get(`/api/${path}`)).json()).data;
  const { id } = await ask('apps/sharing/getProductFromHandle?handle=silver-forever-ring');
  const { product_mini, variants } = await ask(`v4/screens/products/productDetails?mini=yes&id=${id}`);
  await withStoredCart(page, [{ ...product_mini, variant: variants[0], quantity: 1 }]);
  await openCart(page);
  await expectTotal(page, variants[0].price);
  return variants[0].price;
}

test('a coupon of the sheet lowers the bill, and a code that the shop refuses says why', async ({ page }) => {
  const price = await openWithRing(page);
  await page.getByText('View all coupons').click();
  await expect(page.getByText(`Add items worth Rs ${1499 - price} more to avail this coupon`)).toBeVisible();
  await expect(button(page, 'Apply FLAT200')).toBeDisabled();
  await button(page, 'Apply RUVO10').click();
  await expectTotal(page, price - Math.ceil(price / 10));

  await page.getByText('View all coupons').click();
  await expect(button(page, 'Remove RUVO10')).toBeVisible();
  await page.getByTestId('checkout_coupon_code_input').fill('NOPE');
  await page.getByTestId('checkout_coupon_apply_button').click();
  await expect(page.getByText('This coupon doesn’t exist')).toBeVisible();
  await expectTotal(page, price);
});

test('a gift card pays up to its balance, under the number that the balance was asked for', async ({ page }) => {
  const { number, pin } = (await (await page.request.post('/api/demo/staff/giftCards/issue', { data: { amount: 300 } })).json()).data;
  const price = await openWithRing(page);
  await page.getByText('Redeem RUVO Gift Card').click();
  const numberField = page.getByLabel('Enter Gift Card Number');
  await numberField.fill(number);
  await page.getByLabel('Enter Pin').fill(pin);
  await page.route('**/balanceEnquiry', async (route) => {
    await numberField.fill('1007090010001000');
    await route.continue();
  });
  await button(page, 'Redeem Now').click();

  const amount = page.getByPlaceholder('Enter the amount you want to redeem');
  await expect(amount).toBeFocused();
  await amount.fill('301');
  await amount.press('Enter');
  await expect(page.getByText("You can't redeem more than your Gift Card balance")).toBeVisible();
  await amount.fill('300');
  await amount.press('Enter');
  await expect(page.getByText('₹300 REDEEMED')).toBeVisible();
  await expect(numberField).toHaveValue(number);
  await expectTotal(page, price - 300);

  await button(page, 'Remove gift card 1').click();
  await expect(numberField).toBeEditable();
  await expectTotal(page, price);
});
