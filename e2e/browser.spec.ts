/*
 * Checks what matters in a browser in particular: loading and caching, zoom, focus, the mouse and
 * the address bar. Where a test needs a slow or failing network, it sets up page.route before it
 * opens the page, and later lifts the obstacle to see the app recover. Many checks are that
 * nothing happened, so they first wait for a sign that the page had time to react.
 */
import { expect, test, type Locator, type Page, type Route } from '@playwright/test';
import { enterAsGuest } from './shopper';
import { sendCampaign } from './staff';
import { untilIdle } from './waiting';

/**
 * Matches by the end of the id, so it finds the cards of every screen, such as
 * CollectionPage_1_product_card.
 */
const CARDS = '[data-testid$="_product_card"]';
const banners = (page: Page) => page.locator('[data-testid$="_carousel"][role=link]');

test.describe('a first visit', () => {
  test('shows the logo before any script, and a readable Skip button before any picture', async ({ page }) => {
    // Scripts are held until sendScripts is called, which leaves time to look at the bare page.
    // The empty function only gives the variable a value; the promise replaces it at once.
    let sendScripts = () => {};
    const scriptsSent = new Promise<void>((go) => (sendScripts = go));
    await page.route('**/*.js', (route) => scriptsSent.then(() => route.continue()));
    // This handler never answers, so the pictures stay on their way for the whole test.
    await page.route('**/*.{jpg,webp}', () => new Promise(() => {}));
    // Returns as soon as the page begins to arrive. Waiting for its load event would never end, as
    // that event waits for the held scripts.
    await page.goto('/', { waitUntil: 'commit' });
    await expect(page.locator('#mark')).toBeVisible();

    sendScripts();
    // With no picture loaded, the button must bring its own dark background to be readable.
    await expect(page.getByRole('button', { name: 'Skip' })).toHaveCSS('background-color', 'rgba(0, 0, 0, 0.6)');
    await expect(page.locator('#mark')).toHaveCount(0);
    await expect(page.getByTestId('login_0_carousel').locator('img')).toHaveAttribute('loading', 'eager');
  });

  test('gets compressed scripts that can be cached, and none that only later screens need', async ({ page }) => {
    await page.goto('/');
    await expect(page.getByTestId('login_phone_input')).toBeVisible();
    // Returning an empty list drops an entry, so flatMap filters and maps in one go. The list is
    // read after the phone field appears, when the scripts of the first screen have arrived.
    const scripts = await page.evaluate(() => performance.getEntriesByType('resource').flatMap(({ name }) => (name.endsWith('.js') ? name : [])));
    // These checks go by the names of the built files, so they depend on how the build names its
    // parts.
    expect(scripts.filter((name) => /__common|shared-later|lottie/.test(name))).toEqual([]);
    expect(scripts.find((name) => name.includes('/shared-'))).toContain('signin');

    // Fetched once more, outside the page, to read the headers. A script may be kept for good, but
    // the page that names the scripts has to be asked for anew, or a browser would go on using old
    // ones.
    const entry = await page.request.get(scripts.find((name) => name.includes('/index-')) ?? '');
    expect(entry.headers()).toMatchObject({ 'content-encoding': 'br', 'cache-control': expect.stringContaining('immutable') });
    expect((await page.request.get('/')).headers()['cache-control']).toBe('no-cache');
  });

  test('can try again when shared code fails to load', async ({ page }) => {
    await page.route('**/shared-signin-home-catalogue-*', (route) => route.abort());
    await page.goto('/');
    await expect(page.getByText('Try Again')).toBeVisible();
    // Must come before the tap, or the second attempt would be aborted as well.
    await page.unrouteAll();
    await page.getByText('Try Again').click();
    await expect(page.getByTestId('login_phone_input')).toBeVisible();
  });
});

test('only an iPhone’s browser, which zooms in on each field by itself, is told not to zoom', async ({ page }) => {
  const viewport = page.locator('meta[name=viewport]');
  await page.goto('/');
  await expect(viewport).not.toHaveAttribute('content', /maximum-scale/);
  // The replacement claims support for -webkit-touch-callout alone, which is how Safari on an
  // iPhone can be told apart. An init script runs before the page's own ones, but only from the
  // next load on, hence the reload.
  await page.addInitScript(() => (CSS.supports = (property: string) => property === '-webkit-touch-callout'));
  await page.reload();
  await expect(viewport).toHaveAttribute('content', /initial-scale=1,.*maximum-scale=1$/);
});

test('a pop-up that opens by itself shows the focus only to who uses the keyboard', async ({ page }) => {
  await enterAsGuest(page);
  await expect(page.getByTestId('home_tab')).toBeVisible();
  // After a tap the browser itself would show none.
  await page.reload();
  await sendCampaign(page, 'Gift quiz');
  const focused = page.getByRole('dialog', { name: 'Gift finder' }).locator(':focus');
  // The locator is evaluated anew each time, so it follows the focus. Here it also proves that the
  // focus is already within the dialog, though no outline shows it.
  await expect(focused).toHaveCSS('outline-style', 'none');
  await page.keyboard.press('Tab');
  await expect(focused).toHaveCSS('outline-style', 'auto');
});

test('in a short, wide window the frame has a phone’s proportions', async ({ page }) => {
  // Too low for a phone's full height, so the frame has to become narrower to keep its shape: a
  // body 650 pixels high should be about 650 × 414 / 861 = 313 wide.
  await page.setViewportSize({ width: 1366, height: 650 });
  await enterAsGuest(page);
  await expect(page.getByTestId('home_tab')).toBeInViewport({ ratio: 1 });
  const { width, height } = (await page.locator('body').boundingBox())!;
  // Two digits allow a difference of less than 0.005, which leaves room for rounding.
  expect(width / height).toBeCloseTo(414 / 861, 2);
});

test('a mouse drags a rail, which comes to rest at a card; the drag opens nothing and the next click does', async ({ page }) => {
  await enterAsGuest(page);
  const cards = page.locator(CARDS);
  const leftOf = async (card: Locator) => Math.round((await card.boundingBox())!.x);
  await cards.first().scrollIntoViewIfNeeded();
  // Hovering may scroll the card into view, so the places are measured only afterwards.
  await cards.nth(1).hover();
  const firstPlace = await leftOf(cards.first());
  const { x, y } = (await cards.nth(1).boundingBox())!;

  await page.mouse.move(x + 100, y + 80);
  await page.mouse.down();
  // Moves from x + 100 to x + 20, which is 80 pixels to the left, in five steps as a hand would.
  // While the button is down, the rail must follow by exactly that distance.
  await page.mouse.move(x + 20, y + 80, { steps: 5 });
  expect(await leftOf(cards.first())).toBe(firstPlace - 80);
  await page.mouse.up();
  // After the release the rail moves on until the second card is where the first one was, give or
  // take a pixel. This takes a while, so the place is polled.
  await expect.poll(async () => Math.abs((await leftOf(cards.nth(1))) - firstPlace)).toBeLessThanOrEqual(1);
  // The release happened over a card, yet the home screen must still be there.
  await expect(page.getByTestId('home_tab')).toBeVisible();

  await cards.nth(1).click();
  await expect(page.getByTestId('home_tab')).toBeHidden();
});

test('the tab key passes pictures that scroll, and on a card the arrows turn them', async ({ page }) => {
  await page.goto('/');
  const field = page.getByTestId('login_phone_input');
  await expect(field).toBeVisible();
  // Keys pressed while the loader is up could go astray, so the test waits until it is gone.
  await expect(page.getByRole('progressbar', { name: 'Loading' }), 'the loader that covers it').toBeHidden();
  // The number of presses is the check: if the scrolling pictures took the focus too, three
  // wouldn't reach the field.
  for (const key of ['Tab', 'Tab', 'Tab']) await page.keyboard.press(key);
  await expect(field).toBeFocused();

  await page.goto('/collections/rings');
  const card = page.getByTestId('CollectionPage_1_product_card');
  const pictures = card.getByRole('group', { name: 'Pictures' });
  await card.focus();
  await page.keyboard.press('Tab');
  await expect(pictures).toBeFocused();
  await page.keyboard.press('ArrowRight');
  // The quotient is the index of the picture in view: 0 for the first, 1 for the second. It is
  // polled because the strip may scroll gradually.
  await expect.poll(() => pictures.evaluate((strip) => strip.scrollLeft / strip.clientWidth)).toBeCloseTo(1);
  await expect(pictures.locator('img').nth(1)).toBeInViewport();
  await expect(card).toHaveAccessibleName(/₹.* Ring .*Add To Cart/);
});

test('with a keyboard the tabs and Filter are two presses away, a focused banner is marked, and going back restores the focus', async ({ page }) => {
  const press = async (...keys: string[]) => {
    for (const key of keys) await page.keyboard.press(key);
  };
  await enterAsGuest(page);
  await expect(banners(page).first().locator('img')).toHaveAttribute('loading', 'eager');
  await expect(page.getByRole('heading', { name: 'Shop by category', level: 2 })).toBeVisible();
  // The first press reveals a shortcut and the second follows it. The same two presses lead to
  // Filter on the collection further down.
  await press('Tab');
  await expect(page.getByText('Jump to the tabs')).toBeVisible();
  await press('Enter');
  await expect(page.getByTestId('home_tab')).toBeFocused();

  const banner = banners(page).first();
  await banner.focus();
  // The mark is drawn by the ::before pseudo-element, which only the second argument of
  // getComputedStyle reaches.
  expect(await banner.evaluate((link) => getComputedStyle(link, '::before').boxShadow)).toContain('inset');
  await press('Enter');
  await expect(page.getByRole('main').getByRole('button', { name: 'Add To Cart' }).first()).toBeVisible();
  await expect(page.getByTestId('home_tab')).toBeHidden();
  // Roles are looked up without hidden elements, so if the home screen stays in the page, it must
  // be hidden from screen readers as well.
  await expect(page.getByRole('main')).toHaveCount(1);
  await expect(page.getByRole('heading', { level: 1 })).toHaveCount(1);
  await press('Tab', 'Enter');
  await expect(page.getByRole('button', { name: 'Filter', exact: true })).toBeFocused();

  await page.goBack();
  // The focus has to return to the very banner that opened the collection, not to the top of the
  // page.
  await expect(banner).toBeFocused();
});

test.describe('a link that the shop couldn’t resolve', () => {
  // A row holds a link, the request that resolves it, and the way that this request fails: the
  // first gets no answer at all, the second a 502 whose text isn't JSON.
  const troubles: [string, string, (route: Route) => Promise<void>][] = [
    ['/collections/rings?utm_source=mail', '**/fetchIdFromHandle?*', (route) => route.abort()],
    ['/ring-size', '**/handleDeep', (route) => route.fulfill({ status: 502, body: 'Bad gateway' })],
  ];
  for (const [link, request, answer] of troubles) {
    test(`${link} stays in the address, past the sign-in and a screen without a link, until another link replaces it`, async ({ page }) => {
      await page.route(request, answer);
      await page.goto(link);
      await page.getByText('Skip', { exact: true }).click();
      // Walks to the sign-in and on to a screen without a link, then back twice. The address must
      // still be the link at the end, although several screens have come and gone.
      await page.getByTestId('profile_tab').click();
      await page.getByText('Privacy Policy').click();
      await expect(page.getByTestId('login_phone_input')).toBeHidden();
      await page.goBack();
      await expect(page.getByTestId('login_phone_input')).toBeVisible();
      await page.goBack();
      await expect(page.getByTestId('home_tab')).toBeVisible();
      await expect(page).toHaveURL(link);

      // Search has an address of its own, which replaces the link for good: going back gives "/"
      // and not the link.
      await page.getByTestId('search_input_HOME_SCREEN').click();
      await expect(page).toHaveURL('/app/SearchPage');
      await page.goBack();
      await expect(page).toHaveURL('/');

      await page.goto(link);
      await expect(page.getByTestId('home_tab')).toBeVisible();
      // Has to precede the reload. The address still holds the link, so with the shop answering
      // again the reload opens its screen instead of the home screen.
      await page.unroute(request);
      await page.reload();
      await expect(page.getByTestId('home_tab')).toBeHidden();
      await expect(page.getByRole('button', { name: 'Back', exact: true })).toBeVisible();
    });
  }

  // Here the request isn't disturbed: the shop itself answers that there is no such collection.
  // Keeping the link would be of no use, so the address falls back to "/".
  test('leaves the address if the shop doesn’t know it', async ({ page }) => {
    await page.goto('/collections/no-such-collection');
    await expect(page.getByText('Skip', { exact: true })).toBeVisible();
    await expect(page).toHaveURL('/');
  });
});

test('the second tap of a double tap presses nothing on the next screen nor beside the next sheet, but the tabs take every tap', async ({ page }) => {
  /** Where the mouse is. The browser counts it as the second one, however late it comes. */
  const tapAgain = async () => {
    // A page sees the count as the detail of the event. Waiting until the page is idle gives a
    // wrong reaction time to show; without it, a check that nothing happened could pass too early.
    await page.mouse.down({ clickCount: 2 });
    await page.mouse.up({ clickCount: 2 });
    await untilIdle(page);
  };
  const home = page.getByTestId('home_tab');
  await enterAsGuest(page);
  await expect(page.getByRole('button', { name: /^Cart/ })).toBeVisible();
  // The mouse is still where enterAsGuest left it, so this tap falls on whatever the home screen
  // has there.
  await tapAgain();
  await expect(home).toBeVisible();

  // The place of the Home tab is noted first, as the mouse later goes there without a click of its
  // own. The only press on it is one that counts as the second, and it must still switch the tab.
  const { x, y } = (await home.boundingBox())!;
  await page.getByTestId('gifts_tab').click();
  await expect(page.getByRole('tab', { name: 'Gifts', selected: true })).toBeVisible();
  await page.mouse.move(x + 10, y + 10);
  await tapAgain();
  await expect(page.getByRole('tab', { name: 'Home', selected: true })).toBeVisible();

  await page.goto('/collections/rings');
  const card = page.getByTestId('CollectionPage_0_product_card');
  await card.click();
  await expect(page.getByRole('heading', { level: 1, name: /^Silver/ })).toBeVisible();
  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await expect(card).toBeVisible();
  // The mouse hasn't moved since it clicked Back, so this tap falls on the list that has just come
  // into view and must open nothing there.
  await tapAgain();
  await expect(card).toBeVisible();

  // The second tap comes beside the sheet that the first one opens.
  await page.getByRole('button', { name: 'Update Delivery Pincode' }).click();
  const pincode = page.getByRole('dialog', { name: 'Delivery pincode' }).getByRole('textbox');
  await expect(pincode).toBeVisible();
  await tapAgain();
  // Succeeds only while the sheet is open, so it proves that the tap beside it didn't close it.
  await pincode.click();
});
