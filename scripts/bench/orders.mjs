import { ms, print } from './figures.mjs';
import { frames, LONG_MS, scrollerOf, scrollToEnd } from './scrolling.mjs';

const ROWS = 200;
const ROW = '[data-testid="order_row"]';

async function history({ page, address, devtools }) {
  const answer = await page.request.post('/api/demo/shopper', { data: { phone: `7${`${Date.now()}`.slice(-9)}`, moreOrders: ROWS } });
  await page.addInitScript((login) => localStorage.setItem('token', login), (await answer.json()).data.token);
  await page.goto(`${address}account/orders`);
  await page.locator(ROW).first().waitFor();
  await page.waitForTimeout(2000);
  let pages = 1;
  page.on('request', (request) => (pages += request.url().includes('fetchOrderItems') ? 1 : 0));
  const lengths = await frames(page, async () => scrollToEnd(page, devtools, await scrollerOf(page, ROW)));
  return { longFrames: lengths.filter((length) => length > LONG_MS).length, longestFrame: Math.max(...lengths), pages };
}

export const title = `An order history of over ${ROWS} rows, with the slower processor`;

export async function measure({ visits }) {
  const scroll = await visits(history, { asGuest: true, runs: 1 });
  print(`Frames over ${LONG_MS} ms while it is scrolled`, `${scroll.longFrames} (longest ${ms(scroll.longestFrame)}, ${scroll.pages} pages)`);
}
