/*
 * Measures a newly filled guest cart's way to the checkout, then how much of the form changes
 * while a name is typed.
 */
import { countChanged } from './countChanged.mjs';
import { untilSeen } from './seen.mjs';

const PARTS = 'input, [role="button"], [role="radio"], [role="heading"], [data-testid^="bill_details"]';

async function checkout({ page, address }) {
  await page.goto(address);
  await page.getByText('Add To Cart').first().click();
  await page.getByRole('button', { name: 'Cart, 1' }).click();
  const opener = page.getByRole('button', { name: 'Checkout Securely' });
  await opener.click({ trial: true });
  await page.waitForTimeout(2000);
  const { sinceTap, sinceAnswer } = await untilSeen(page, opener, ['[data-testid="header_back_CheckoutPage"]'], /checkStock|ShippingExcluded/);

  const name = page.getByRole('textbox', { name: 'Full Name' });
  await name.click();
  // The name is typed key by key, nine in all. `countChanged` counts distinct elements, so a field
  // that changes with every key still counts once. A change belongs to the nearest ancestor that
  // matches `PARTS`.
  return {
    'From the tap to the checkout, ms': sinceTap,
    'From the last answer that it needs, ms': sinceAnswer,
    'Fields and rows that change while a name is typed': await countChanged(page, PARTS, () => name.pressSequentially('Mira Nair')),
  };
}

export const title = 'A guest’s checkout, with the slower processor';
export const measure = ({ visits }) => visits(checkout);
