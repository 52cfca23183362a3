import { expect, test, type Page } from '@playwright/test';
import { enterAsGuest } from './shopper';

type Answer = { data: unknown[] };

/** Changes the home page on its way to the app. */
async function changeHomePage(page: Page, change: (sections: unknown[]) => unknown[]) {
  await page.route('**/getDynamic?page_name=home_page', async (route) => {
    const response = await route.fetch();
    const answer: Answer = await response.json();
    await route.fulfill({ response, json: { ...answer, data: change(answer.data) } });
  });
}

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

test('a broken section, a dead picture and a recommendation service that hangs leave the rest of the page whole', async ({ page }) => {
  await page.route('**/recommendations/', () => {});
  await page.route('**/pictures/tiles/rings.svg', (route) => route.abort());
  const broken = { id: 'broken', type: 'images', index: 0, items: [{ url: 'x', itemTitle: { not: 'a text' } }] };
  await changeHomePage(page, (sections) => [null, 'no section', { type: 'static', items: {} }, broken, ...sections]);

  await enterAsGuest(page);
  await expect(page.getByText('Oops! Something went wrong!')).toHaveCount(1);
  await expect(page.getByText('Rings', { exact: true })).toBeVisible();
  await expect(page.getByRole('heading', { name: 'Fresh from the workshop' })).toBeVisible();
});
