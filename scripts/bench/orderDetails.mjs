import { ms, print } from './figures.mjs';

/** From the last answer that the screen waits for to the frame in which the order is painted. */
const untilPainted = (page) =>
  page.evaluate(
    () =>
      new Promise((resolve) => {
        const needed = /getItemStatus|tempOrderByOrderName|refundStatus|warrantyCount|warrantyBlacklist/;
        const answered = () => performance.getEntriesByType('resource').filter(({ name }) => needed.test(name));
        const sinceAnswer = () => performance.now() - Math.max(...answered().map(({ responseEnd }) => responseEnd));
        const look = () => (document.querySelector('[data-testid="order_details_scroll_container"]') ? setTimeout(() => resolve(sinceAnswer())) : requestAnimationFrame(look));
        performance.clearResourceTimings();
        look();
      }),
  );

async function details({ page, address }) {
  const answer = await page.request.post('/api/demo/shopper', { data: { phone: `7${`${Date.now()}`.slice(-9)}` } });
  await page.addInitScript((login) => localStorage.setItem('token', login), (await answer.json()).data.token);
  await page.goto(`${address}account/orders`);
  const row = page.getByTestId('order_row').filter({ hasText: 'Delivered to' }).first().getByRole('button').first();
  await row.click({ trial: true });
  await page.waitForTimeout(2000);
  const [drawn] = await Promise.all([untilPainted(page), row.click()]);
  return { drawn };
}

export const title = 'A delivered order’s details, with the slower processor';

export async function measure({ visits }) {
  print('From the last needed answer to the details drawn', ms((await visits(details, { asGuest: true })).drawn));
}
