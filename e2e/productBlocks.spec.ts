/*
 * Opens product pages in a browser and checks their offers, best-price sheet, price breakup and
 * description. Sections are found by a test id built from a key, and those that render late are
 * first scrolled to. Failures are staged by intercepting requests or replacing browser functions,
 * which must be in place before the step that relies on them. The tests hand no variables to one
 * another, so their order doesn't matter.
 */
import { expect, test, type Locator, type Page } from '@playwright/test';
import { fillSignIn, newPhone, signIn } from './shopper';

const SILVER = 'rose-gold-dewdrop-pendant-with-chain';
const GOLD = 'aurora-lab-diamond-pendant-in-14kt-gold';

const section = (page: Page, key: string) => page.getByTestId(`product_section_${key}`);

/** Scrolls down to a section, as sections render only when they come near. */
async function reach(page: Page, key: string): Promise<Locator> {
  // The scroll and the check are retried together: a round moves the list 400 pixels and gives the
  // section 300 ms to show. With no timeout given here, a wrong key ends at the test's own time
  // limit.
  await expect(async () => {
    await page.getByTestId('productPage_scroll_container').evaluate((list) => list.scrollBy(0, 400));
    await expect(section(page, key)).toBeVisible({ timeout: 300 });
  }).toPass();
  return section(page, key);
}

test('a guest copies a coupon, and signs in for the locked one', async ({ page, context }) => {
  // The check of the copied code reads the clipboard back, which needs the read permission too.
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  const phone = newPhone();
  await page.request.post('/api/demo/shopper', { data: { phone } });
  // Set before the page opens, as a route catches only later requests. The offers must work
  // without this answer.
  await page.route('**/displayCouponsRewards*', (route) => route.abort());
  await page.goto(`/products/${SILVER}`);
  const offers = await reach(page, 'special-offers');

  // The coupon starts out folded away, which shows that the next click is what reveals it.
  await expect(offers.getByText(/^Get 10% off/)).toBeHidden();
  await offers.getByText(/^\+\d+ more offers$/).click();
  await offers.getByText(/^Get 10% off/).click();
  await offers.getByText('Copy Code').click();
  await expect(offers.getByText('Copied')).toBeVisible();
  expect(await page.evaluate(() => navigator.clipboard.readText())).toBe('RUVO10');

  await offers.getByText('Login/ Sign up').click();
  await fillSignIn(page, phone);
  await offers.getByRole('button', { name: /^15% off your first order/ }).click();
  await expect(offers.getByText('FIRST15')).toBeVisible();
  await expect(offers.getByText(/RUVO coins to get this product for/)).toBeVisible();
});

test('the best price lists its deductions, admits a copy that failed, and leads to the cart with the gift wrap', async ({ page }) => {
  await signIn(page);
  await page.goto(`/products/${SILVER}`);
  await page.getByText(/Gift Wrap It for Only/).click();
  await expect(page.getByRole('button', { name: 'Buy Now' })).toBeEnabled();
  await page.getByText(/^Get It For/).click();
  const sheet = page.getByRole('dialog', { name: 'Get It For' });
  await expect(sheet.getByText('RUVO Cash', { exact: true })).toBeVisible();

  // Both ways to copy must fail. If just one were replaced, the other could still succeed and no
  // error would show.
  await page.evaluate(() => {
    navigator.clipboard.writeText = () => Promise.reject(new Error('Refused'));
    document.execCommand = () => false;
  });
  await sheet.getByRole('button', { name: 'Copy the code FLAT200' }).click();
  await expect(page.getByText('Oops! Something went wrong. Please try again')).toBeVisible();

  await sheet.getByText('Checkout Now').click();
  await expect(page.getByTestId('productPage_scroll_container')).toBeHidden();
  await expect(page.getByRole('checkbox', { name: /gift wrap/ }).filter({ visible: true })).toBeChecked();
});

test('the breakup of a gold price follows the chosen variant', async ({ page }) => {
  await page.goto(`/products/${GOLD}`);
  const price = page.getByTestId('product_page_real_price_text');
  // Read before the chain is chosen, so that the check below can wait for a different price.
  // Otherwise the breakup might be compared with the old one.
  const without = await price.innerText();
  await page.getByRole('radio', { name: 'With Chain', exact: true }).click();
  await expect(price).not.toHaveText(without);

  await section(page, 'details').getByText('View Details').click();
  await page.getByRole('tab', { name: 'Price Breakup' }).click();
  const breakup = section(page, 'price-breakup');
  // The breakup leaves out zero decimals, so a price ending in "5,000.00" is looked for as
  // "5,000".
  await expect(breakup).toContainText((await price.innerText()).replace('.00', ''));
  await expect(breakup).not.toContainText('Today’s price');
  await breakup.getByText('View in Detail').click();
  await expect(page.getByRole('dialog')).toContainText(/Chain.*Today’s price.*Diamond Details/);
});

test('a description grows to its height, reads nothing of the app, and opens only web pages', async ({ page, baseURL }) => {
  // The open comment at the end would swallow any markup put after the description.
  const body_html = `<div style="height: 600px">
    <a href="tel:100">Call</a> <a href="javascript:void(0)">Run</a> <a href="${baseURL}/api/pages/jewellery-care">Care</a> <p id="loot"></p></div>
    <script>
      const attempt = (act) => { try { act(); return 'done'; } catch { return 'refused'; } };
      loot.textContent = [() => localStorage.length, () => parent.document.title, () => (top.location = 'about:blank')].map(attempt).join(' ');
    </script><!-- never closed`;
  // Takes the real answer and swaps the description alone, so the rest of the page stays as
  // served.
  await page.route('**/productDetails?*', async (route) => {
    const answer = await (await route.fetch()).json();
    await route.fulfill({ json: { ...answer, data: { ...answer.data, body_html } } });
  });
  await page.goto(`/products/${SILVER}`);
  const description = await reach(page, 'product-description');
  const frame = description.frameLocator('iframe');
  const shownHeight = () => description.locator('iframe').evaluate((element) => element.parentElement!.offsetHeight);
  await description.scrollIntoViewIfNeeded();
  // One word for each attempt, in the order of the array. An attempt that got through would read
  // "done".
  await expect(frame.locator('#loot')).toHaveText('refused refused refused');
  await expect.poll(shownHeight).toBe(99);

  // This message comes from the page and not from the frame, so the height must end at 600 and not
  // 5000.
  await page.evaluate(() => window.postMessage('5000', '*'));
  await description.getByText('Show More').click();
  await expect.poll(shownHeight).toBe(600);

  // The handle keeps the array in the page, so addresses added later are seen when it is read
  // again.
  const opened = await page.evaluateHandle(() => {
    const addresses: unknown[] = [];
    window.open = (address) => (addresses.push(address), null);
    return addresses;
  });
  // Care comes last: once its address is listed, the two links before it have had their turn and
  // added nothing.
  for (const name of ['Call', 'Run', 'Care']) await frame.getByRole('link', { name }).click();
  await expect.poll(() => opened.jsonValue()).toEqual([`${baseURL}/api/pages/jewellery-care`]);
});
