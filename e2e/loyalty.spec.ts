/*
 * Follows reward cards from scratching to payout, and the ways into the rewards screen. Most tests
 * sign in, open the screen through its link and find a card by the box it lies in, as the box
 * tells how far the card has come. Lost or delayed claims are staged with `page.route`, to show
 * that no card pays twice or is offered again. Some steps go straight to the shop's API where
 * clicking would only add length.
 */
import { expect, test, type Page, type Route } from '@playwright/test';
import { plainLines } from './cartLines';
import { enterAsGuest, fillSignIn, newPhone, signIn } from './shopper';
import { asStaff, visitorOf } from './staff';

/**
 * Hidden copies of a text are left out, so they can't make a click ambiguous or spoil a count of
 * 0.
 */
const words = (page: Page, text: string | RegExp) => page.getByText(text).filter({ visible: true });
const button = (page: Page, name: string) => page.getByRole('button', { name }).filter({ visible: true });
const cards = (page: Page, box: 'Ready to Claim' | 'Waiting to be claimed') => page.getByRole('group', { name: box }).getByTestId('reward_card');
/**
 * Needs a page that shows this link, such as the home page after signing in.
 */
const openRewards = (page: Page) => page.getByRole('link', { name: 'Explore RUVO Tavin' }).click();

test('a card is scratched, gets ready, and pays its coins once although the first claim is lost', async ({ page }) => {
  await signIn(page);
  await openRewards(page);
  await button(page, 'Tap to scratch').click();
  // Enter uncovers the card, so no strokes with the mouse are needed.
  await button(page, 'Scratch the card').press('Enter');
  // Going back without claiming is what puts the card among those ready to claim.
  await page.getByRole('dialog').getByRole('button', { name: 'Back' }).click();
  const card = cards(page, 'Ready to Claim').filter({ hasText: 'You won 25' });

  // Fails the first claim only. The second passes through to the shop.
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

test('a card that is put away during its claim is not offered again, and the late answer opens nothing', async ({ page }) => {
  await signIn(page);
  await openRewards(page);
  await button(page, 'Tap to scratch').click();
  await button(page, 'Scratch the card').press('Enter');
  // Resolves with the intercepted request itself. Until `continue` is called on it, the claim
  // stays unanswered.
  const held = new Promise<Route>((hold) => page.route('**/walletRecharge1', hold));
  await button(page, 'Add to your wallet').click();
  await page.getByRole('dialog').getByRole('button', { name: 'Back' }).click();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  // Sent on only after the dialog has closed, so the answer arrives with nothing left to show it
  // in.
  await (await held).continue();

  await expect(words(page, 'Coins added to your wallet')).toBeVisible();
  await expect(button(page, 'Tap to scratch')).toHaveCount(0);
  // A list demands exactly these cards in this order, so the card just claimed would fail it as a
  // third.
  await expect(cards(page, 'Ready to Claim')).toHaveText([/You won 50/, /₹150 off/]);
});

test('the fifth share wins its card on the spot', async ({ page, context }) => {
  // Sharing may write to the clipboard, which the browser could otherwise refuse.
  await context.grantPermissions(['clipboard-write']);
  // Of five products, one is shared through the page and the other four through the API.
  const [fifth, ...earlier] = await plainLines(page, 5);
  const request = page.waitForRequest('**/userActiveRewards*');
  await signIn(page);
  // Borrows the token from a request the signed-in page makes, so the four shares count for the
  // same shopper.
  const headers = { xaccesstoken: (await request).headers().xaccesstoken };
  for (const { id } of earlier) await page.request.post('/api/v2/products/sharedProduct', { headers, data: { product_id: id } });

  const counted = page.waitForResponse('**/sharedProductCount*');
  await page.goto(`/products/${fifth.handle}`);
  // The page must know of the four earlier shares before the fifth, or it couldn't tell that this
  // one wins.
  await counted;
  await button(page, 'Share').first().click();
  await button(page, 'Scratch the card').press('Enter');
  await button(page, 'Explore More Rewards').click();
  await expect(cards(page, 'Ready to Claim').filter({ hasText: 'You won 30' })).toBeVisible();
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
  // Waits for another card in the same box first. While the list is still loading, a count of 0
  // would prove nothing.
  await expect(cards(page, 'Waiting to be claimed').first()).toBeVisible();
  await expect(gift).toHaveCount(0);
});

test('rewards that can’t be loaded say so; a task then leads to where it is done', async ({ page }) => {
  await signIn(page);
  await page.route('**/features/loyalty/**', (route) => route.abort());
  await openRewards(page);
  await expect(words(page, 'The shop isn’t answering')).toBeVisible();
  // Lifts the block before the retry, so the same button that follows a failure now has to
  // succeed.
  await page.unrouteAll();
  await words(page, 'Try Again').click();

  await expect(page.getByTestId('loyalty_task')).toHaveCount(4);
  await button(page, 'View More').click();
  await page.getByTestId('loyalty_task').filter({ hasText: 'rings' }).getByRole('button').click();
  await expect(page.getByRole('heading', { name: 'Rings', level: 1 })).toBeVisible();
});

test('a guest is asked to sign in until she does, and "Cancel" lets her go', async ({ page }) => {
  const question = words(page, 'Login/Sign Up to Continue');
  // Looks up the visitor on each call and sends a push that opens the rewards screen, the route by
  // which a guest gets there.
  const followPush = async () => asStaff(page, 'campaigns/push', { to: await visitorOf(page), pageToOpen: 'LoyaltyScreen' });
  await enterAsGuest(page);
  await followPush();
  await button(page, 'Proceed to Login').click();
  await expect(page.getByTestId('login_phone_input')).toBeVisible();
  await page.goBack();
  // Coming back without signing in must not let her through; the question is asked again.
  await expect(question).toBeVisible();
  await button(page, 'Cancel').click();
  await expect(page.getByRole('heading', { name: 'RUVO Tavin' })).toHaveCount(0);

  const phone = newPhone();
  await page.request.post('/api/demo/shopper', { data: { phone } });
  await followPush();
  await button(page, 'Proceed to Login').click();
  await fillSignIn(page, phone);
  await expect(words(page, 'Your Jackpot Timeline')).toBeVisible();
  // After signing in she lands on the rewards, and the question must not be left over them.
  await expect(question).toHaveCount(0);
});
