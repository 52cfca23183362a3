/*
 * Signs in a shopper with 200 more orders, lets the history settle for two seconds after its first
 * row, and measures how it scrolls.
 */
import { scrolled } from './scrolling.mjs';
import { signIn } from './shopper.mjs';

const ROWS = 200;
const ROW = '[data-testid="order_row"]';

async function history({ page, address, devtools }) {
  await signIn(page, { moreOrders: ROWS });
  await page.goto(`${address}account/orders`);
  await page.locator(ROW).first().waitFor();
  await page.waitForTimeout(2000);
  return scrolled({ page, devtools }, ROW);
}

export const title = `An order history of over ${ROWS} rows, with the slower processor`;
export const measure = ({ visits }) => visits(history);
