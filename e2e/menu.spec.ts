/*
 * Drives the shop in a real browser through the controls around its pages: the menu, voice search,
 * the delivery pincode, the offer bar and the cart reminder. Each test enters as a guest or signs
 * in, acts through roles, labels and visible text, then checks the heading, the request or the
 * control that results. Routes and init scripts fake what a browser can't provide here or what
 * must fail, and they are set before the load that they should affect. Locators are looked up
 * afresh at each use, so one held for the menu survives closing and reopening.
 */
import { expect, test, type Page } from '@playwright/test';
import { enterAsGuest, signIn } from './shopper';
import { scrollDownTo } from './waiting';

/**
 * Returns the locator without waiting for the dialog, so it also serves a test in which the menu
 * fails to open.
 */
async function openMenu(page: Page) {
  await page.getByRole('button', { name: 'Menu', exact: true }).click();
  return page.getByRole('dialog', { name: 'Menu' });
}

/** Replaces the browser's speech recognition. Each attempt ends with the next of these results. */
const withSpeech = (page: Page, tries: ({ words: string } | { error: string })[]) =>
  page.addInitScript((left) => {
    // Runs again in each new document with a fresh copy of the list, so the results are used up in
    // order only while the page isn't fully reloaded.
    class Recogniser extends EventTarget {
      abort() {}
      start() {
        const next = left.shift()!;
        // For 'jhumkas' the app finds the text at event.results[0][0].transcript; for a failure
        // the event has an error property, such as 'not-allowed'.
        const event =
          'words' in next ? Object.assign(new Event('result'), { results: [[{ transcript: next.words }]] }) : Object.assign(new Event('error'), next);
        // Events come after start() has returned, as from a real recogniser, and 'end' follows the
        // result or the error.
        setTimeout(() => [event, new Event('end')].forEach((each) => this.dispatchEvent(each)));
      }
    }
    Object.assign(window, { SpeechRecognition: Recogniser });
  }, tries);

test('the menu opens a listing with a filter, begins closed each time, and takes a guest to the sign-in', async ({ page }) => {
  await enterAsGuest(page);
  const menu = await openMenu(page);
  await menu.getByRole('button', { name: 'Shop by Category' }).click();
  await menu.getByRole('button', { name: 'Earrings' }).click();
  // Listening starts before the click, since the request could otherwise be sent before anyone
  // waits for it.
  const request = page.waitForRequest('**/fetchFilteredProducts');
  await menu.getByRole('link', { name: '14K Gold' }).click();
  expect((await request).postDataJSON()).toMatchObject({ metal: ['14K Gold'] });
  await expect(page.getByRole('heading', { name: 'Earrings', level: 1 })).toBeVisible();
  await expect(menu).toBeHidden();

  await page.goBack();
  // The returned locator isn't needed: the earlier one finds the reopened dialog by its name.
  await openMenu(page);
  await expect(menu.getByRole('button', { name: 'Shop by Category' })).toHaveAttribute('aria-expanded', 'false');
  await menu.getByRole('button', { name: 'Close menu' }).click();
  await expect(menu).toBeHidden();

  await openMenu(page);
  await menu.getByText('Guest User').click();
  await expect(page.getByTestId('login_phone_input')).toBeVisible();
});

test('a menu whose code can’t be loaded says so; without the shop’s tree and filters its own rows and prices remain', async ({ page }) => {
  // These stay blocked for the whole test, so what the menu lists after its code has loaded can't
  // come from these requests.
  await page.route(/combinedHomeStatics|hamburgerMenu|fetchCollectionFilterNew/, (route) => route.abort());
  await page.route('**/DrawerModal-*.js', (route) => route.abort());
  await enterAsGuest(page);
  const menu = await openMenu(page);
  await expect(page.getByText('Oops! Something went wrong. Please try again')).toBeVisible();

  // Only the code of the menu is let through again, and a second press has to fetch it without a
  // page reload.
  await page.unroute('**/DrawerModal-*.js');
  await openMenu(page);
  await menu.getByRole('button', { name: 'Shop by Category' }).click();
  await menu.getByRole('button', { name: 'Necklaces and Pendants' }).click();
  await menu.getByRole('link', { name: 'Under ₹1500' }).click();
  await expect(page.getByText('Add To Cart').filter({ visible: true }).first()).toBeVisible();
  await expect(page.getByText('Max Price : ₹ 1500')).toBeVisible();
});

test('both microphones search for what was said, and a refusal is shown', async ({ page }) => {
  // The first press is refused, "Speak again" hears "jhumkas" and the second microphone press
  // hears "anklet". The script must be added before entering, as it affects only documents loaded
  // later.
  await withSpeech(page, [{ error: 'not-allowed' }, { words: 'jhumkas' }, { words: 'anklet' }]);
  await enterAsGuest(page);
  const microphone = page.getByRole('button', { name: 'Search by voice' });
  await microphone.click();
  await expect(page.getByText('The microphone isn’t allowed')).toBeVisible();
  await page.getByRole('button', { name: 'Speak again' }).click();
  await expect(page.getByRole('heading', { name: 'jhumkas', level: 1 })).toBeVisible();

  await page.goBack();
  // Waits for the search field to be back before the microphone is pressed again.
  await expect(page.getByTestId('search_input')).toBeVisible();
  await microphone.click();
  await expect(page.getByRole('heading', { name: 'anklet', level: 1 })).toBeVisible();
});

test('a pincode picked at home is the listing’s too, and one picked there reloads it', async ({ page }) => {
  await signIn(page);
  await page.getByRole('button', { name: /^Deliver to/ }).click();
  await page.getByLabel('Enter Delivery Pincode').fill('110001');
  await page.getByRole('button', { name: 'Update', exact: true }).click();
  await expect(page.getByRole('dialog')).toBeHidden();

  await (await openMenu(page)).getByRole('link', { name: 'Best of RUVO' }).click();
  await expect(page.getByRole('heading', { name: 'Bestsellers', level: 1 })).toBeVisible();
  await page.getByRole('button', { name: 'Deliver to 110001' }).click();
  // The body is read only for requests to the listing, and one that still has 110001 doesn't
  // count.
  const reloaded = page.waitForRequest((request) => request.url().includes('collectionProductsNew') && request.postDataJSON().pincode === '560038');
  await page.getByRole('radio').filter({ hasText: 'Bengaluru' }).click();
  await reloaded;
  await expect(page.getByRole('button', { name: 'Deliver to 560038' })).toBeVisible();
});

test('the offer bar appears on scrolling and leads to an offer; back on the home page a reminder shows the filled cart', async ({ page }) => {
  await enterAsGuest(page);
  await page.getByText('Add To Cart').first().click();
  await expect(page.getByRole('button', { name: 'Cart, 1' })).toBeVisible();
  // The pattern leaves the number of offers open, so a change in the offers doesn't break the
  // test.
  const bar = page.getByRole('button', { name: /^You have \d+ offers/ });
  await scrollDownTo(page, bar);
  await bar.click();
  await page.getByRole('link', { name: /^Offer 1 of/ }).click();
  await expect(page.getByRole('heading', { name: 'Offers', level: 1 })).toBeVisible();

  await page.goBack();
  const nudge = page.getByRole('button', { name: /Feeling missed|Going fast/ });
  await nudge.click();
  await expect(nudge).toBeHidden();
});
