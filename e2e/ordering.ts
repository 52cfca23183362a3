/*
 * Takes a page from a filled cart to a chosen way of paying, for the specs that place orders.
 * openCheckout comes first, then typeAddress if the form is empty, then chooseCash or payByBank.
 * The last press, on "Place Order" or "Pay", is left to the caller.
 */
import { expect, type Page } from '@playwright/test';
import { checkoutButton, openCart, plainLines, withStoredCart } from './cartLines';

export const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
export const field = (page: Page, name: string) => page.getByRole('textbox', { name });
export const cashRow = (page: Page) => page.getByRole('radio', { name: /Cash on Delivery/ });
export const expectPlaced = (page: Page) => expect(page.getByRole('heading', { name: 'Order Placed!' })).toBeVisible();
/**
 * Two stored items give 2; without a stored cart the result is undefined, not 0.
 */
export const cartOf = (page: Page) => page.evaluate(() => JSON.parse(localStorage.getItem('cartItems') ?? '{}').items?.length);

/**
 * The cart is stored before enter runs, which is the caller's way into the shop, such as signing
 * in.
 */
export async function openCheckout(page: Page, enter: (page: Page) => Promise<unknown>) {
  await withStoredCart(page, await plainLines(page, 1));
  await enter(page);
  await openCart(page);
  await checkoutButton(page).click();
}

export async function typeAddress(page: Page) {
  await field(page, 'Full Name').fill('Mira Nair');
  await field(page, 'Address Line 1').fill('MG');
  await field(page, 'Address Line 2').fill('12 Lake View');
  await field(page, 'Pincode').fill('560001');
  // The town isn't typed: it has to follow from the pincode before the form is filled further.
  await expect(field(page, 'Town/City')).toHaveValue('Bengaluru');
  await field(page, 'Phone').fill('9876543210');
  await field(page, 'Enter Your Email').fill('mira@example.com');
}

/** Until the address is shown, "Place Order" only says that it is still loading. */
const expectAddress = (page: Page) => expect(button(page, 'Change').or(field(page, 'Full Name')).first()).toBeVisible();

export async function chooseCash(page: Page) {
  await expectAddress(page);
  await cashRow(page).click();
  await expect(cashRow(page)).toBeChecked();
}

export async function chooseBank(page: Page) {
  await page.getByRole('button', { name: /^Netbanking/ }).click();
  await page.getByText('State Bank of India').click();
}

/**
 * Stops with the bank chosen and doesn't pay.
 */
export async function payByBank(page: Page) {
  await expectAddress(page);
  await chooseBank(page);
}
