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
