/*
 * Tries the address form at the checkout and the delivery card of a product, each with a refusal
 * and a lost request before it succeeds. The steps of a test build on each other: the address
 * saved in the first half of the first test is the one edited in its second half. Requests are
 * lost by aborting them in the browser, so the shop never sees them.
 */
import { expect, test, type Page } from '@playwright/test';
import { checkoutButton } from './cartLines';
import { signIn } from './shopper';
import { scrollDownTo } from './waiting';

const RING = '/products/silver-chandni-halo-ring';

/**
 * Playwright won't act on a locator with several matches, so this takes the first visible one. The
 * two helpers below don't, so what they find must be unique unless the caller narrows it.
 */
const shown = (page: Page, text: string | RegExp) => page.getByText(text).filter({ visible: true }).first();
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true }).filter({ visible: true });
const field = (page: Page, name: string | RegExp) => page.getByRole('textbox', { name }).filter({ visible: true });

test('a shopper adds an address at the checkout, after a refusal and a failed request, and edits it', async ({ page }) => {
  await signIn(page);
  await page.goto(RING);
  await page.getByTestId('product_buy_now_button').filter({ visible: true }).click();
  await checkoutButton(page).click();
  await expect(shown(page, 'Shipping Address')).toBeVisible();
  await button(page, 'Change').click();
  await button(page, 'Add New Address').click();

  // Saved while still empty, to see that the form asks for the name.
  await button(page, 'Save Address').click();
  await expect(shown(page, 'Please add full name to continue.')).toBeVisible();
  // The digit has to disappear: the saved address is looked for below as "Meera Iyer".
  await field(page, 'Full Name').fill('Meera 7Iyer');
  // A few small letters must bring up the suggestion. Choosing it fills in the town and the state,
  // which the test never types.
  await field(page, 'Address Line 1').fill('usman');
  await expect(button(page, /^Usman Road/)).toBeVisible();
  await button(page, /^Usman Road/).click();
  await expect(field(page, 'Town / City')).toHaveValue('Chennai');
  await expect(button(page, /Tamil Nadu$/)).toBeVisible();
  await field(page, 'Address Line 2').fill('7 Lotus Court');
  await field(page, 'Phone Number').fill('9876501234');
  // The shop refuses this pincode, and the form must keep all other fields for the next attempt.
  await field(page, 'pincode').fill('990001');
  await button(page, 'Save Address').click();
  await expect(shown(page, 'We don’t deliver to this pincode yet')).toBeVisible();

  await field(page, 'pincode').fill('600017');
  // Only one request is aborted, so the next attempt gets through with no further change.
  await page.route('**/newAddress', (route) => route.abort(), { times: 1 });
  await button(page, 'Save Address').click();
  await expect(shown(page, 'Something went wrong. Please try again.')).toBeVisible();
  // A double click must not save the address twice; the count of one radio button below proves it.
  await button(page, 'Save Address').dblclick();
  await expect(shown(page, /^7 Lotus Court, Chennai, Tamil Nadu/)).toBeVisible();

  await button(page, 'Change').click();
  await expect(page.getByRole('radio', { name: /Meera Iyer/ })).toHaveCount(1);
  await button(page, 'Edit').first().click();
  // Shows that the full name was split, and that the first Edit button belongs to the new address.
  await expect(field(page, 'Last Name')).toHaveValue('Iyer');
  await field(page, 'Address Line 2').fill('9 Lotus Court');
  // The button of the state is found by the state that it shows now. Only the state and the second
  // line change, so Chennai must stay in the result.
  await button(page, /Tamil Nadu$/).click();
  await button(page, 'Puducherry').click();
  await button(page, 'Save Address').click();
  await expect(shown(page, /^9 Lotus Court, Chennai, Puducherry/)).toBeVisible();
});

test('a product tells when it arrives, at a saved address or a typed pincode, and says so when it cannot', async ({ page }) => {
  await signIn(page);
  await page.goto(RING);
  const card = page.getByTestId('product_section_edt');
  await expect(page.getByTestId('product_buy_now_button').first()).toBeVisible();
  await scrollDownTo(page, card);
  // The day and the hours depend on the clock, so only their form is checked.
  await expect(card).toContainText(/Deliver to 560038.*Free Delivery by \w{3}, \d+ \w{3}\. Order within \d\dh/);

  await button(page, 'Change').click();
  await field(page, 'Enter Delivery Pincode').fill('990001');
  await button(page, 'Check').click();
  // The click waits for the message, so it also checks that the message appears.
  await shown(page, 'Please enter a valid pincode').click();
  await field(page, 'Enter Delivery Pincode').fill('600017');
  await button(page, 'Check').click();
  await expect(card).toContainText('Deliver to 600017');

  await button(page, 'Change').click();
  // Has to be in place before the address is chosen, as the choice sends the request. Try Again
  // then sends a second one, which isn't aborted.
  await page.route('**/getDeliveryTime?*', (route) => route.abort(), { times: 1 });
  await page.getByRole('radio', { name: /Mumbai/ }).click();
  await button(page, 'Try Again').click();
  await expect(card).toContainText(/Deliver to Asha Rao, 400050.*Free Delivery by/);
});
