import { expect, test } from '@playwright/test';
import { scrollDownTo, untilIdle } from './waiting';
import { enterAsGuest } from './shopper';

test('a rail shows the chip that was pressed last, and leads to the whole collection', async ({ page }) => {
  const answers: string[] = [];
  let letFirstGo = () => {};
  const first = new Promise<void>((resolve) => (letFirstGo = resolve));
  await page.route('**/fetchFilteredProducts', async (route) => {
    const response = await route.fetch();
    const { data } = (await response.json()) as { data: { title: string }[] };
    answers.push(data[0].title);
    if (answers.length === 1) await first;
    await route.fulfill({ response });
  });

  await enterAsGuest(page);
  const rail = page.getByRole('heading', { name: 'Fresh from the workshop' }).locator('..');
  await rail.getByRole('button', { name: 'Rose Gold', exact: true }).click();
  await expect.poll(() => answers.length).toBe(1);
  await rail.getByRole('button', { name: 'Men’s', exact: true }).click();
  await expect.poll(() => answers.length).toBe(2);
  await expect(rail.getByText(answers[1])).toBeVisible();

  const late = page.waitForResponse('**/fetchFilteredProducts');
  letFirstGo();
  await (await late).finished();
  await untilIdle(page);
  await expect(rail.getByText(answers[0])).toHaveCount(0);
  await expect(rail.getByText(answers[1])).toBeVisible();

  await rail.getByRole('link', { name: 'View all' }).click();
  await expect(page.getByText('Fresh from the workshop').last()).toBeVisible();
});

test('a sold-out piece offers a notice, and gold to be made for the shopper; arrow keys lead along the cards', async ({ page }) => {
  await page.route('**/checkStock1*', (route) => route.fulfill({ json: { success: false, data: { active_quantity: 0 } } }));
  await enterAsGuest(page);
  const card = (rail: string | RegExp, place: number) =>
    page.getByRole('heading', { name: rail }).locator('..').getByTestId(new RegExp(`_${place}_product_card$`));

  const silver = card('Fresh from the workshop', 0);
  await silver.getByText('Add To Cart').click();
  await silver.getByText('Notify Me').click();
  await expect(page.getByText(/We'll notify you/)).toBeVisible();

  await silver.focus();
  await expect(async () => {
    await page.keyboard.press('ArrowRight');
    await expect(silver).not.toBeInViewport({ timeout: 500 });
  }).toPass();

  const gold = card('Solid gold', 0);
  await scrollDownTo(page, gold);
  await gold.getByText('Add To Cart').click();
  await expect(page.getByRole('heading', { name: 'Choose Options' })).toBeVisible();
  await expect(page.getByText('Free Delivery By').first()).toBeVisible();
});

test('the carousel stands where it was left after a look elsewhere', async ({ page }) => {
  await enterAsGuest(page);
  const looks = page.getByRole('heading', { name: 'Shop the look' }).locator('..').getByRole('link');
  const offCentre = async (index: number) => {
    const { x, width } = (await looks.nth(index).boundingBox())!;
    return Math.abs(x + width / 2 - 207);
  };
  await scrollDownTo(page, looks.nth(1));
  await expect.poll(() => offCentre(1)).toBeLessThan(2);
  await looks.nth(3).evaluate((look) => look.scrollIntoView({ block: 'center', inline: 'start' }));
  await expect.poll(() => offCentre(3)).toBeLessThan(2);
  await page.mouse.click(207, (await looks.nth(3).boundingBox())!.y + 40);
  await expect(looks.nth(3)).toBeHidden();
  await page.goBack();
  await expect(looks.nth(3)).toBeVisible();
  await untilIdle(page);
  expect(await offCentre(3)).toBeLessThan(2);
});

test('a picture that failed comes by itself once it can be had', async ({ page }) => {
  const address = '**/pictures/tiles/rings.webp*';
  await page.route(address, (route) => route.abort());
  const failed = page.waitForEvent('requestfailed', (request) => request.url().includes('tiles/rings.webp'));
  await enterAsGuest(page);
  await failed;
  const picture = page.locator('img[src*="tiles/rings.webp"]');
  await expect(page.getByText('Rings', { exact: true })).toBeVisible();
  await expect(picture).toHaveCount(0);
  await page.unroute(address);
  await expect(picture).toHaveCSS('opacity', '1');
});
