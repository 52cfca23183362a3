/*
 * Follows wishes from the heart on a product card to the wishlist, the shared link and the
 * scheduled hint, and also covers the digital letter and the gift quiz. Where a link is meant for
 * someone else, it is opened in a separate browser context, which shares nothing with the sender.
 * Lost requests are staged with routes, and what was already chosen or typed has to survive them.
 * Entries that are later looked up on the staff page carry a random name, so that they can be told
 * apart.
 */
import { expect, test, type Page } from '@playwright/test';
import { checkoutButton, openCart, plainLines, withStoredCart } from './cartLines';
import { chooseCash } from './ordering';
import { enterAsGuest, signIn } from './shopper';
import { sendCampaign, withRemoteValues } from './staff';

/**
 * Playwright ignores exact when the name is a pattern. A string must match the whole name, while a
 * pattern needs its own anchors.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });
/**
 * The beginning of the id is left open, as cards on different screens have different prefixes.
 * Cards on a screen that is hidden but still in the document are left out.
 */
const cards = (page: Page) => page.getByTestId(/Page_\d+_product_card$/).filter({ visible: true });
/**
 * The button's name also carries the badge, as in 'Wishlist, 1', so only its beginning is
 * compared.
 */
const openWishlist = (page: Page) => button(page, /^Wishlist/).click();

/** Adds the first rings of the listing to the wishlist, and returns their names. */
async function wishForRings(page: Page, count: number): Promise<string[]> {
  await page.goto('/collections/rings');
  const names = [];
  for (let index = 0; index < count; index++) {
    const card = page.getByTestId(`CollectionPage_${index}_product_card`);
    await card.getByRole('button', { name: 'Add to wishlist' }).click();
    // Each heart has to change before the next card is touched. It does so even if the request
    // fails, which the guest's test below relies on.
    await expect(card.getByRole('button', { name: 'Remove from wishlist' })).toBeVisible();
    names.push(await card.getByText(/^(Silver|Golden) /).innerText());
  }
  return names;
}

test('a shared link opens her list for a stranger, whose hearts are his own', async ({ page, browser, baseURL }) => {
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write']);
  await signIn(page);
  const names = await wishForRings(page, 2);
  await openWishlist(page);
  // The shop answers here, but without success, so this covers a refusal and not a broken
  // connection. The second press gets the real link.
  await page.route('**/createShareableWishlist*', (route) => route.fulfill({ json: { success: false } }), { times: 1 });
  await page.getByTestId('wishlist_share_button').click();
  await expect(page.getByText('Unable to generate link. No data available.')).toBeVisible();
  await page.getByTestId('wishlist_share_button').click();
  await expect(page.getByText('Link copied')).toBeVisible();
  // The copied text is searched for the address with the list's id, so any words around it don't
  // matter.
  const [link] = (await page.evaluate(() => navigator.clipboard.readText())).match(/http\S+wl_id=\S+/) ?? [''];

  const his = await browser.newPage({ baseURL });
  // This block has no limit on its uses, so every attempt to load the list fails until it is
  // lifted. The button must then load the list without a new visit.
  await his.route('**/getShareableWishlist*', (route) => route.abort());
  await his.goto(link);
  await expect(button(his, 'Try Again')).toBeVisible({ timeout: 20_000 });
  await his.unrouteAll();
  await button(his, 'Try Again').click();
  await expect(his.getByText(/.'s Wishlist$/)).toBeVisible();
  // The pieces are on her list, yet their hearts have to be empty, because he has wished for none
  // of them himself.
  for (const name of names) await expect(his.getByRole('link', { name }).getByRole('button', { name: 'Add to wishlist' })).toBeVisible();
  await his.close();
});

test('a guest’s wishes that never reached the shop show once, and hearts and badge follow a removal', async ({ page }) => {
  // The wishes now exist only in this browser. The block is lifted before the wishlist opens, and
  // the two pieces must appear as two cards, not doubled by what the shop returns.
  await page.route('**/addToWishlist', (route) => route.abort());
  await enterAsGuest(page);
  await wishForRings(page, 2);
  await page.unrouteAll();
  await openWishlist(page);
  await expect(page.getByText('Your Wishlisted Products')).toBeVisible();
  await expect(cards(page)).toHaveCount(2);
  await expect(page.getByTestId('wishlist_share_button')).toBeHidden();

  await page.getByTestId('product_card_wishlist_0').click();
  await button(page, 'Proceed').click();
  await expect(cards(page)).toHaveCount(1);
  await page.goBack();
  // Badge and hearts are checked on the listing she returns to. Of two wishes one is left, so
  // exactly one heart may still be filled.
  await expect(button(page, 'Wishlist, 1')).toBeVisible();
  await expect(button(page, 'Remove from wishlist')).toHaveCount(1);
});

test('a wishlist that can’t be loaded is not called empty', async ({ page }) => {
  await page.route('**/getWishlist*', (route) => route.abort());
  await enterAsGuest(page);
  await openWishlist(page);
  await expect(button(page, 'Try Again')).toBeVisible();
  await page.unrouteAll();
  await button(page, 'Try Again').click();
  await expect(page.getByText('Your wishlist is empty!')).toBeVisible();
});

test('a hundred wishes render as they come near, with four stock checks at a time', async ({ page }) => {
  const ids = new Set<string>();
  // Collects page after page until there are a hundred different ids; the set drops repeats. An
  // empty page fails the test, as the loop would otherwise never end once the collection has run
  // out.
  for (let number = 1; ids.size < 100; number++) {
    const data = { collection_id: '8c0b7a52-6f0e-4d0e-9c2f-2f4b7f3a1e23', page: number };
    const products = (await (await page.request.post('/api/apps/homeScreen/collectionProductsNew', { data })).json()).data;
    expect(products).not.toHaveLength(0);
    for (const { id } of products) if (ids.size < 100) ids.add(id);
  }
  await page.route('**/getWishlist*', (route) => route.fulfill({ json: { success: true, data: [...ids].map((product_id) => ({ product_id })) } }));
  await enterAsGuest(page);
  const checks = { open: 0, most: 0 };
  await page.route('**/checkStock1*', async (route) => {
    // The count is raised before it is compared, so a check that starts while three are open
    // records four.
    checks.most = Math.max(checks.most, ++checks.open);
    const response = await route.fetch();
    // Lowered before the answer is handed over. The app may start its next check as soon as it has
    // the answer, and a later decrease would then count five where only four were open.
    checks.open--;
    await route.fulfill({ response });
  });
  await openWishlist(page);
  // Puts the mouse over the list, because the wheel scrolls whatever lies under the pointer.
  await cards(page).first().hover();
  await expect(async () => {
    await page.mouse.wheel(0, 3000);
    await expect(page.getByRole('heading', { name: 'Out Of Stock Items' })).toBeVisible({ timeout: 300 });
  }).toPass();
  // At the end of a list of a hundred, fewer than fifty cards may be rendered. The check for more
  // than zero below makes sure that stock was checked at all, since a highest count of zero would
  // also satisfy the limit of four.
  expect(await cards(page).count()).toBeLessThan(50);
  expect(checks.most).toBeGreaterThan(0);
  expect(checks.most).toBeLessThanOrEqual(4);
  // Some checks may still be in flight when the test ends, and their handlers would otherwise fail
  // it.
  await page.unrouteAll({ behavior: 'ignoreErrors' });
});

test('a letter written in the cart opens from its link after the order, and leaving it brings the scratch card', async ({
  page,
  browser,
  baseURL,
}) => {
  // Up to six random letters and digits make the sender unique, so that the staff page has only
  // one row for this letter.
  const from = `Kabir ${Math.random().toString(36).slice(2, 8)}`;
  await withRemoteValues(page, { show_digital_love_letter: 'yes' });
  await withStoredCart(page, await plainLines(page, 1));
  await signIn(page);
  await openCart(page);
  await page.getByRole('switch', { name: 'Send a Digital Letter' }).click();
  await page.getByTestId('cart_love_letter').fill('Every day with you shines.');
  await page.getByPlaceholder('eg: Meera').fill('Meera');
  await page.getByPlaceholder('eg: Kabir').fill(from);
  await page.getByPlaceholder('9876543210').fill('9876543210');
  await button(page, 'Preview').click();
  await expect(page.getByRole('heading', { name: 'Dear Meera' })).toBeVisible();
  await page.goBack();
  await button(page, 'Update').click();
  await checkoutButton(page).click();
  await chooseCash(page);
  await button(page, 'Place Order').click();
  await expect(page.getByRole('heading', { name: 'Order Placed!' })).toBeVisible({ timeout: 20_000 });

  await page.goto('/api/demo/staff');
  const link = await page.getByRole('row', { name: from }).getByRole('link').getAttribute('href');
  const hers = await browser.newPage({ baseURL });
  await hers.goto(link ?? '');
  await expect(hers.getByText('Every day with you shines.')).toBeVisible({ timeout: 20_000 });
  await expect(hers.getByText(`Digital letter from ${from}`)).toBeVisible();
  await button(hers, 'Back').click();
  // The card is scratched with the keyboard, which also shows that it can be opened without a
  // pointer.
  await hers.getByLabel('Scratch the card').press('Enter');
  await button(hers, 'Copy the code FLAT200').click();
  await button(hers, 'Tap to Claim').click();
  await expect(hers.getByTestId('CollectionPage_0_product_card')).toBeVisible();
  // Returning from the collection must lead to the letter again. This time Back has to leave it
  // for good.
  await hers.goBack();
  await expect(hers.getByText('Dear Meera')).toBeVisible();
  await button(hers, 'Back').click();
  await expect(hers.getByText('Dear Meera')).toHaveCount(0);
  await hers.close();
});

test('a hint is stored with its day; an empty form puts the focus on its first field, and a failure keeps what was typed', async ({ page }) => {
  const partner = `Dev ${Math.random().toString(36).slice(2, 8)}`;
  await signIn(page);
  const [name] = await wishForRings(page, 1);
  await page.goto('/');
  await sendCampaign(page, 'Hint to a partner');
  await button(page, 'Share').click();
  await page.getByRole('checkbox', { name }).click();
  await button(page, 'Next').click();
  // Sent while still empty, so that the focus must land on the first field.
  await button(page, 'Schedule').click();
  await expect(page.getByPlaceholder('Your name')).toBeFocused();
  await page.getByPlaceholder('Your name').fill('Ira');
  await page.getByPlaceholder('Your partner’s name').fill(partner);
  await page.getByPlaceholder(/^eg\. /).fill('9876543210');
  await button(page, 'Schedule date').click();
  await page.locator('input[type=date]').fill('2099-03-05');
  await button(page, 'DONE').click();
  await page.route('**/scheduleWishlistShare', (route) => route.abort(), { times: 1 });
  await button(page, 'Schedule').click();
  await expect(page.getByText('Error in scheduling wishlist share').last()).toBeVisible();
  // Nothing is typed again after the failure. The staff page can only show the partner and the day
  // if the form kept them.
  await button(page, 'Schedule').click();
  await expect(page.getByText(/Your wishlist is now scheduled/)).toBeVisible();
  await page.goto('/api/demo/staff');
  // The cells of a row follow each other without a space in its text, so the name of the piece and
  // the day are compared as one string.
  await expect(page.getByRole('row', { name: partner })).toContainText(`${name}2099-03-05`);
});

test('the quiz ends in pieces that fit the answers', async ({ page }) => {
  await enterAsGuest(page);
  await sendCampaign(page, 'Gift quiz');
  await button(page, 'Find a gift').click();
  for (const answer of ['Sister', 'Anklets', '₹1,500 - ₹3,500']) {
    // Checked at each of the three questions: an answer to the last one may not already enable the
    // button for the next.
    await expect(button(page, 'Next')).toBeDisabled();
    await page.getByRole('dialog').getByText(answer, { exact: true }).click();
    await button(page, 'Next').click();
  }
  const gifts = page.getByTestId(/^CollectionPage_\d+_product_card$/);
  await expect(gifts.first()).toBeVisible();
  // all() doesn't wait for anything, so the line above has to see the first card, or the loop
  // could run over an empty list and check nothing.
  for (const gift of await gifts.all()) {
    await expect(gift).toContainText('Anklet');
    // Starts at the first rupee sign of the card and accepts 1,500 to 3,500. 1,499 fails at its
    // second digit, 3,499 passes through the third branch and 3,500 only through the last.
    await expect(gift).toContainText(/^[^₹]*₹\s?(1,[5-9]\d\d|2,\d{3}|3,[0-4]\d\d|3,500)/);
  }
});
