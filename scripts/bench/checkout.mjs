import { ms, print } from './figures.mjs';
import { redrawn } from './redrawn.mjs';

const PARTS = 'input, [role="button"], [role="radio"], [role="heading"], [data-testid^="bill_details"]';

/** From the last answer that the cart's button waits for to the frame in which the checkout is painted. */
const untilPainted = (page) =>
  page.evaluate(
    () =>
      new Promise((resolve) => {
        const answered = () => performance.getEntriesByType('resource').filter(({ name }) => /checkStock|ShippingExcluded/.test(name));
        const sinceAnswer = () => performance.now() - Math.max(...answered().map(({ responseEnd }) => responseEnd));
        const look = () => (document.querySelector('[data-testid="header_back_CheckoutPage"]') ? setTimeout(() => resolve(sinceAnswer())) : requestAnimationFrame(look));
        performance.clearResourceTimings();
        look();
      }),
  );

async function checkout({ page, address }) {
  await page.goto(address);
  await page.getByText('Add To Cart').first().click();
  await page.getByRole('button', { name: 'Cart, 1' }).click();
  const opener = page.getByRole('button', { name: 'Checkout Securely' });
  await opener.click({ trial: true });
  await page.waitForTimeout(2000);
  const [drawn] = await Promise.all([untilPainted(page), opener.click()]);

  const name = page.getByRole('textbox', { name: 'Full Name' });
  await name.click();
  return { drawn, byTyping: await redrawn(page, PARTS, () => name.pressSequentially('Mira Nair')) };
}

export const title = 'A guest’s checkout, with the slower processor';

export async function measure({ visits }) {
  const figures = await visits(checkout, { asGuest: true });
  print('From the answer on stock to the checkout drawn', ms(figures.drawn));
  print('Fields and rows redrawn while a name is typed', figures.byTyping);
}
