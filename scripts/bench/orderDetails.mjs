/*
 * Times the opening of a delivered order from the history of a signed-in shopper, from the tap and
 * from the last answer that matches `NEEDED`.
 */
import { untilSeen } from './seen.mjs';
import { signIn } from './shopper.mjs';

const NEEDED = /getItemStatus|tempOrderByOrderName|refundStatus|warrantyCount|warrantyBlacklist/;

async function details({ page, address }) {
  await signIn(page);
  await page.goto(`${address}account/orders`);
  const row = page.getByTestId('order_row').filter({ hasText: 'Delivered to' }).first().getByRole('button').first();
  // Waits until the row can be tapped, without opening it, so that this wait isn't part of the
  // time.
  await row.click({ trial: true });
  await page.waitForTimeout(2000);
  const { sinceTap, sinceAnswer } = await untilSeen(page, row, ['[data-testid="order_details_scroll_container"]'], NEEDED);
  return { 'From the tap to the details, ms': sinceTap, 'From the last answer that they need, ms': sinceAnswer };
}

export const title = 'A delivered order’s details, with the slower processor';
export const measure = ({ visits }) => visits(details);
