import { expect, test, type Page } from '@playwright/test';
import { signIn } from './shopper';

const words = (page: Page, text: string | RegExp) => page.getByText(text).filter({ visible: true });
const button = (page: Page, name: string) => page.getByRole('button', { name }).filter({ visible: true });
const cards = (page: Page, box: 'Ready to Claim' | 'Waiting to be claimed') => page.getByRole('group', { name: box }).getByTestId('reward_card');
const openRewards = (page: Page) => page.getByRole('link', { name: 'Explore RUVO Tavin' }).click();

test('a card is scratched, gets ready, and pays its coins once although the first claim is lost', async ({ page }) => {
  await signIn(page);
  await openRewards(page);
  await button(page, 'Tap to scratch').click();
  await button(page, 'Scratch the card').press('Enter');
  await page.getByRole('dialog').getByRole('button', { name: 'Back' }).click();
  const card = cards(page, 'Ready to Claim').filter({ hasText: 'You won 25' });

  await page.route('**/walletRecharge1', (route) => route.abort(), { times: 1 });
  await card.getByText('Claim Now').click();
  await expect(words(page, 'The shop isn’t answering. Are you online?')).toBeVisible();
  await card.getByText('Claim Now').click();
  await expect(words(page, 'Coins added to your wallet')).toBeVisible();
  await expect(words(page, 'Ready to Claim')).toHaveCount(0);

  await page.goBack();
  await expect(words(page, '₹25 with RUVO Rewards')).toBeVisible();
  await expect(card).toHaveCount(0);
});

test('the jackpot’s gift is ordered for nothing, and is gone from the rewards', async ({ page }) => {
  await signIn(page);
  await openRewards(page);
  const gift = cards(page, 'Waiting to be claimed').filter({ hasText: 'A free' });
  await gift.getByText('Claim Now').click();
  await expect(words(page, 'How to use it')).toBeVisible();
  await button(page, 'Claim Now').click();
  await expect(words(page, 'ITEMS (1)')).toBeVisible();
  await expect(words(page, 'Asha Rao')).toBeVisible();
  await words(page, 'Place Order').click();
  await expect(words(page, 'Order Placed!')).toBeVisible();

  await page.goto('/');
  await openRewards(page);
  await expect(cards(page, 'Waiting to be claimed').first()).toBeVisible();
  await expect(gift).toHaveCount(0);
});

test('rewards that can’t be loaded say so; a task then leads to where it is done', async ({ page }) => {
  await signIn(page);
  await page.route('**/features/loyalty/**', (route) => route.abort());
  await openRewards(page);
  await expect(words(page, 'The shop isn’t answering')).toBeVisible();
  await page.unrouteAll();
  await words(page, 'Try Again').click();

  await expect(page.getByTestId('loyalty_task')).toHaveCount(4);
  await button(page, 'View More').click();
  await page.getByTestId('loyalty_task').filter({ hasText: 'rings' }).getByRole('button').click();
  await expect(page.getByRole('heading', { name: 'Rings', level: 1 })).toBeVisible();
});
