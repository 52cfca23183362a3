/*
 * Follows what a shopper can open from the sections of the home page: a paid offer, films, a web
 * strip and the bar of offers. Each test first calls onlyOnHome and only then enters as a guest or
 * signs in, because the route must be in place before the page asks for its sections. The
 * shortened page keeps the tested section near the top and free of unrelated content.
 */
import { expect, test, type Page } from '@playwright/test';
import { enterAsGuest, signIn } from './shopper';
import { scrollDownTo } from './waiting';

type Section = { type: string; title: string };

/** Keeps only those sections of the home page that a journey needs. */
const onlyOnHome = (page: Page, isKept: (section: Section) => boolean) =>
  page.route('**/getDynamic?page_name=home_page', async (route) => {
    const response = await route.fetch();
    const answer = (await response.json()) as { data: Section[] };
    // Passing the response keeps the real status and headers, while json replaces the body. Only
    // data is filtered; the other fields of the answer stay as they came.
    await route.fulfill({ response, json: { ...answer, data: answer.data.filter(isKept) } });
  });

test('an offer that fails to unlock says so, and once it is paid its tile leads straight to it', async ({ page }) => {
  await onlyOnHome(page, ({ type }) => type === 'offer_unlock');
  await signIn(page);
  const tile = page.getByTestId('HOME_SCREEN_0_0_dynamic');
  const unlock = page.getByRole('button', { name: 'Unlock', exact: true });
  await tile.click();
  // Only the first unlock gets this refusal. The second press goes to the backend and really pays.
  await page.route('**/redeemOfferWithPromo', (route) => route.fulfill({ json: { success: false } }), { times: 1 });
  await unlock.click();
  await expect(page.getByText('Error unlocking offer').last()).toBeVisible();

  // The label is matched with any amount, such as "450 RUVO Coins", so the same locator still
  // finds the balance after it has changed.
  const coins = page.getByRole('dialog').getByLabel(/^[\d.]+ RUVO Coins$/);
  await expect(coins).toHaveText('450');
  await unlock.click();
  await expect(page.getByText('Congratulations!')).toBeVisible();
  await expect(coins).not.toHaveText('450');
  await page.getByRole('button', { name: 'Shop Now' }).click();
  await expect(page.getByText('products available')).toBeVisible();
  await page.goBack();
  // No unlock is pressed this time: the tile itself must lead to the products.
  await tile.click();
  await expect(page.getByText('products available')).toBeVisible();
});

test('back from a piece in a film on a page by name, the film and its grid are there again, and the page behind them', async ({ page }) => {
  await onlyOnHome(page, ({ type }) => type === 'masonry');
  // This request fails throughout the test, so the journey must not depend on its answer.
  await page.route('**/getFBT', (route) => route.abort());
  await enterAsGuest(page);
  await page.getByRole('link', { name: 'The Wedding Edit' }).click();
  const tile = page.getByRole('link', { name: 'Meher Anand' });
  await scrollDownTo(page, tile);
  await tile.click();
  await page.getByRole('button', { name: 'VIEW ALL', exact: true }).click();
  // A locator is looked up anew at each use, so after the return it finds the card in the grid
  // that is shown then.
  const piece = page.getByTestId(/^ViewAllCelebProds.*_product_card$/).first();
  await piece.getByText(/Jhumkas/).click();

  // The layers are left in the reverse of the order in which they were opened: the piece, the
  // grid, the film, and at last the page with its tile where it was.
  await page.getByTestId('header_back_ProductPage').click();
  await expect(piece).toBeVisible();
  await page.getByRole('dialog', { name: 'Styles In Vogue' }).getByRole('button', { name: 'Close' }).last().click();
  await expect(page.getByRole('button', { name: 'Play', exact: true })).toBeVisible();
  await page.getByRole('dialog', { name: 'Meher Anand' }).getByRole('button', { name: 'Back' }).click();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expect(tile).toBeInViewport();
});

test('a film’s tile shows its wait, says when the film’s code fails to load, and opens it at the next tap', async ({ page }) => {
  await onlyOnHome(page, ({ title }) => title === 'As worn by');
  let cut = () => {};
  const isCut = new Promise<void>((resolve) => (cut = resolve));
  // The request for the script hangs until cut is called and then fails. Because of times: 1 the
  // next tap can load it, which would not work if the app kept the first failure for good.
  await page.route('**/CelebVideosModal-*.js', (route) => isCut.then(() => route.abort()), { times: 1 });
  await enterAsGuest(page);
  const tile = page.getByRole('link', { name: 'Meher Anand' });
  await tile.click();
  await expect(tile.getByRole('progressbar')).toBeVisible();
  cut();
  await expect(page.getByText('Oops! Something went wrong. Please try again')).toBeVisible();
  await expect(tile.getByRole('progressbar')).toBeHidden();
  await tile.click();
  await expect(page.getByRole('dialog', { name: 'Meher Anand' })).toBeVisible();
});

test('a film plays while it is seen, and a web strip is as high as its page', async ({ page }) => {
  await onlyOnHome(page, ({ type }) => type === 'video' || type === 'webview');
  await enterAsGuest(page);
  const film = page.getByTestId('dynamic_video_comp_0').locator('video');
  await expect(film).toHaveJSProperty('paused', false);
  await page.getByRole('button', { name: 'Unmute' }).click();
  await expect(film).toHaveJSProperty('muted', false);

  const strip = page.getByTestId('HOME_SCREEN_1_webview');
  // The text is inside the strip's frame. A ratio of 1 asks for all of it to be on the screen
  // without scrolling the frame, which a strip lower than its content would not allow.
  await expect(strip.contentFrame().getByText('To change your mind')).toBeInViewport({ ratio: 1 });
});

test('the foot of a page can be scrolled clear of the offers’ bar', async ({ page }) => {
  await onlyOnHome(page, ({ type }) => type === 'collection' || type === 'offer_snack_bar');
  await enterAsGuest(page);
  const last = page.getByTestId('HOME_SCREEN_2_see_all');
  await scrollDownTo(page, last);
  const bar = page.getByRole('button', { name: 'You have 3 offers' });
  await expect(bar).toBeInViewport({ ratio: 0.95 });
  // The wheel call does not wait for the scrolling to end, so the block is repeated, 600 pixels
  // further each time. A button at 700 with a height of 40 ends at 740 and fails against a bar at
  // 720; moved up to 640 it ends at 680 and passes.
  await expect(async () => {
    await page.mouse.wheel(0, 600);
    const button = (await last.boundingBox())!;
    expect(button.y + button.height).toBeLessThan((await bar.boundingBox())!.y);
  }).toPass();
});
