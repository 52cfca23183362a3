import { expect, test } from '@playwright/test';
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
  await late;
  // Time enough for the late answer to be taken for the newest.
  await page.waitForTimeout(500);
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
  await page.mouse.move(200, 500);
  await expect(async () => {
    await page.mouse.wheel(0, 600);
    await expect(gold).toBeInViewport({ timeout: 300 });
  }).toPass();
  await gold.getByText('Add To Cart').click();
  await expect(page.getByRole('heading', { name: 'Choose Options' })).toBeVisible();
  await expect(page.getByText('Free Delivery By').first()).toBeVisible();
});
