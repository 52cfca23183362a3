/*
 * Starts the app under good and bad conditions and checks which screen appears, what the address
 * says and what is reported to analytics. Failing backends and storages are tables of a title and
 * a trouble, each row becoming a test of its own. Routes, init scripts and the clock are set
 * before the page load that they should affect. Loader times are passed by moving the page's
 * clock, and analytics are read from the calls recorded on the window.
 */
import { expect, test, type Page, type Route } from '@playwright/test';
import { enterAsGuest, signIn as signInShopper } from './shopper';
import { vendorCalls } from './staff';
import { pressPhonesBack, untilIdle } from './waiting';

/**
 * This text stands for the first screen: once it is visible, the app has opened.
 */
const signIn = (page: Page) => page.getByText('Login/Sign up');

/**
 * Cut off in the middle of a key, so parsing it as JSON throws.
 */
const half = '{"success": true, "data": {"home_static_data": {"tab_ic';
const troubles: [string, (route: Route) => Promise<void>][] = [
  ['is down', (route) => route.abort()],
  ['answers 500', (route) => route.fulfill({ status: 500, json: { success: false } })],
  ['answers with a web page', (route) => route.fulfill({ contentType: 'text/html', body: '<h1>Maintenance</h1>' })],
  ['answers with nothing', (route) => route.fulfill({ contentType: 'application/json', body: '' })],
  ['answers with an empty record', (route) => route.fulfill({ json: {} })],
  ['breaks off its answers', (route) => route.fulfill({ contentType: 'application/json', body: half })],
];

for (const [trouble, answer] of troubles) {
  test(`the app opens while the backend ${trouble}`, async ({ page }) => {
    await page.route('**/api/**', answer);
    await page.goto('/');
    await expect(signIn(page)).toBeVisible({ timeout: 20_000 });
  });
}

test('the app opens while the backend never answers', async ({ page }) => {
  await page.clock.install();
  // The handler never settles, so the request gets neither an answer nor an error, and the app has
  // to stop waiting by itself.
  await page.route('**/api/**', () => new Promise(() => {}));
  await page.goto('/');
  await expect(page.getByRole('progressbar', { name: 'Loading' })).toBeVisible();
  await page.clock.runFor(12_000);
  await expect(signIn(page)).toBeVisible();
});

test('the app opens while its fonts never come', async ({ page }) => {
  await page.clock.install();
  await page.route('**/*.ttf', () => new Promise(() => {}));
  await page.goto('/');
  await expect(page.getByRole('progressbar', { name: 'Loading' })).toBeVisible();
  // Moves the page's clock by one second per attempt until the screen is there, so the test
  // doesn't depend on how long the app waits for fonts. isVisible answers at once, where
  // toBeVisible would wait in real time.
  await expect(async () => {
    await page.clock.runFor(1000);
    expect(await signIn(page).isVisible()).toBe(true);
  }).toPass({ intervals: [100] });
});

/**
 * Inserted below as source text and run in the page, so it must not use anything defined outside
 * its own body.
 */
const refuse = () => {
  throw new DOMException('Not now');
};
/**
 * The three stored values go wrong in different ways: JSON that breaks off, valid JSON that is
 * null, and no JSON at all.
 */
const storages: [string, string][] = [
  [
    'holds nonsense',
    `localStorage.setItem('persist:root1.6', '{"signed": "{{", "cart": 12');
     localStorage.setItem('RUVO_APP_STATIC_CONTENT', 'null');
     localStorage.setItem('cartItems', '<html>');`,
  ],
  ['is full', `Storage.prototype.setItem = ${refuse}`],
  ['can’t be read', `Storage.prototype.getItem = Storage.prototype.setItem = ${refuse}`],
];

for (const [trouble, script] of storages) {
  test(`the app opens while the storage ${trouble}`, async ({ page }) => {
    // Runs before the page's own scripts, so the app meets the trouble at its very first access.
    await page.addInitScript(script);
    await enterAsGuest(page);
    await expect(page.getByTestId('home_tab')).toBeVisible();
  });
}

const version = (page: Page, json: object) => page.route(/\/apps\/versionCheck\?version=\d+$/, (route) => route.fulfill({ json }));

test('a required update keeps the app on its loader, whatever link opened it', async ({ page }) => {
  await page.clock.install();
  // With data: true the update is required and there is no "Later"; with data: false, as in the
  // test after this one, it can be put off.
  await version(page, { success: false, data: true, message: 'Please update to go on' });
  await page.goto('/products/silver-crescent-ring');
  await expect(page.getByText('Please update to go on')).toBeVisible();
  await expect(page.getByText('Later')).toBeHidden();
  // Neither the phone's Back nor three more seconds may get past the loader.
  await pressPhonesBack(page);
  await page.clock.runFor(3000);
  await expect(page.getByRole('progressbar', { name: 'Loading' })).toBeVisible();
  await expect(page.getByRole('button', { name: 'Update' })).toBeVisible();
});

const waysToWait = { '"Later"': (page: Page) => page.getByText('Later').click(), 'a phone’s Back button': pressPhonesBack };
for (const [way, answer] of Object.entries(waysToWait)) {
  test(`an offered update can wait: ${way}`, async ({ page }) => {
    await version(page, { success: false, data: false, message: 'A new version is here' });
    await page.goto('/');
    await answer(page);
    await expect(signIn(page)).toBeVisible();
  });
}

/**
 * Keeps only analytics events, since flatMap drops the empty arrays returned for other calls. Each
 * event becomes a string such as '["page_open",{"screen":"Home"}]'.
 */
const eventsOf = async (page: Page) =>
  (await vendorCalls(page)).flatMap(({ service, call, values }) =>
    service === 'firebaseAnalytics' && call === 'event' ? JSON.stringify(values) : [],
  );

test('the first screen is ready beneath the loader, but reports nothing until it is seen', async ({ page }) => {
  await page.clock.install();
  // Keeps the loader up for 60 seconds of the page's clock, leaving a long stretch in which the
  // screen beneath it could report too early.
  await page.addInitScript(`localStorage.setItem('RUVO_APP_STATIC_CONTENT', '{"lottieContent":{"loading":{"play_time":60000}}}')`);
  await page.goto('/');
  await expect(page.getByTestId('login_0_carousel')).toBeAttached();
  await page.clock.runFor(10_000);
  expect(await eventsOf(page)).toEqual([]);
  // 10 and 60 seconds make 70, which is past the play time of 60.
  await page.clock.runFor(60_000);
  await page.getByText('Skip', { exact: true }).click();
  await expect(page.getByTestId('home_tab')).toBeVisible();

  // The guest now starts on the home page. The reload makes a new window, so the recorded calls
  // begin anew, and the init script sets the long play time again.
  await page.reload();
  await expect(page.getByTestId('home_tab')).toBeAttached();
  await page.clock.runFor(10_000);
  expect(await eventsOf(page)).toEqual([]);
  await page.clock.runFor(60_000);
  // The list must match exactly and in order, so an event reported twice fails as well. It is
  // polled because events may follow shortly after the loader.
  await expect
    .poll(() => eventsOf(page))
    .toEqual(['["page_open",{"screen":"Home"}]', '["MenuAction",{"action":"close"}]', '["CustomPageViewed",{}]']);
});

test('the loader stays until the first screen’s code has loaded, and after half a minute offers to try again', async ({ page }) => {
  // Entering first makes the home page the first screen after the reload, and its code is what
  // gets held back below.
  await enterAsGuest(page);
  await page.clock.install();
  let sendCode = () => {};
  const codeSent = new Promise<void>((resolve) => (sendCode = resolve));
  // Without a limit on times, the route also holds the request made after "Try Again". Both wait
  // for the same sendCode.
  await page.route('**/TempHome-*.js', (route) => codeSent.then(() => route.continue()));
  await page.reload();
  // The first screen is being rendered beneath the loader.
  await expect(page.locator('#root [inert]')).toBeAttached();
  await page.clock.runFor(10_000);
  await expect(page.locator('#root .mark')).toBeVisible();
  await expect(page.getByText('Try Again')).toBeHidden();
  // With the 10 seconds before, this makes the half minute after which the button is offered.
  await page.clock.runFor(20_000);
  // The button reloads the page, so the wait for the load event has to begin before the click.
  await Promise.all([page.waitForEvent('load'), page.getByText('Try Again').click()]);
  await expect(page.locator('#root [inert]')).toBeAttached();
  sendCode();
  await page.clock.runFor(5000);
  await expect(page.getByTestId('home_tab')).toBeVisible();
  await expect(page.locator('#root .mark')).toBeHidden();
});

test('links, pushes and attribution open their screens', async ({ page }) => {
  // A language, a collection and a campaign parameter surround the handle, and the piece must be
  // found all the same.
  await page.goto('/en-us/collections/rings/products/silver-chandni-halo-ring?utm_source=mail');
  await expect(page.getByRole('heading', { level: 1, name: 'Silver Chandni Halo Ring' })).toBeVisible();

  type Vendors = {
    engagement: { simulatePushClick: (click: object) => void };
    attribution: { simulateDeepLink: (link: object) => void };
  };
  // The function is sent to the page as source text and called there with the window's vendors. It
  // can't see variables of the test, so the values must be written inside it.
  const vendors = <Result>(act: (vendors: Vendors) => Result) => page.evaluate(`(${act})(window.ruvoVendors)`) as Promise<Result>;
  await vendors((all) =>
    all.engagement.simulatePushClick({ data: { payload: { pageToOpen: 'ProductPage', pageData: '{"handle":"golden-crescent-ring"}' } } }),
  );
  await expect(page.getByRole('heading', { level: 1, name: 'Golden Crescent Ring' })).toBeVisible();
  await expect(page).toHaveURL('/products/golden-crescent-ring');
  // The pattern wants w42 at the very end of the address. The wait begins before the link is
  // simulated, as the request may follow at once.
  const request = page.waitForRequest(/=w42$/);
  await vendors((all) => all.attribution.simulateDeepLink({ deepLinkStatus: 'FOUND', data: { deep_link_value: 'wishlist_share', wl_id: 'w42' } }));
  await request;
  await expect(page.getByText('This wishlist is no longer shared')).toBeVisible();
});

test('the browser’s back button leaves one screen at a time', async ({ page }) => {
  await page.goto('/');
  await expect(signIn(page)).toBeVisible();
  await page.getByText('Privacy Policy').click();
  await expect(signIn(page)).toBeHidden();
  await page.goBack();
  await expect(signIn(page)).toBeVisible();
});

test('the address opens the same piece for a friend and after a reload, and the browser’s buttons go through the screens', async ({
  page,
  browser,
  baseURL,
}) => {
  // Takes the page as a parameter to serve the friend's as well. The name is left open because the
  // first card may be any silver piece.
  const isPiece = (on: Page) => expect(on.getByRole('heading', { level: 1, name: /^Silver/ })).toBeVisible();
  await page.goto('/collections/rings');
  await page.getByTestId('CollectionPage_0_product_card').click();
  await isPiece(page);
  await expect(page).toHaveURL(/\/products\/silver-/);
  await expect(page).toHaveTitle('RUVO');
  // This page has a browser context of its own, without the first one's storage, so the address
  // alone must lead to the piece.
  const friend = await browser.newPage({ baseURL });
  await friend.goto(page.url());
  await isPiece(friend);
  await friend.close();

  await page.goBack();
  await expect(page.getByTestId('CollectionPage_0_product_card')).toBeVisible();
  await expect(page).toHaveURL('/collections/rings');
  await page.goForward();
  await isPiece(page);

  // The second reload starts before the first has opened anything.
  await page.reload();
  await page.reload();
  await isPiece(page);
  // After the reloads, Back leads to the home page and not to the rings from which the piece was
  // first opened.
  await page.goBack();
  await expect(page.getByTestId('home_tab')).toBeVisible();
  await expect(page).toHaveURL('/');
  await page.goForward();
  await isPiece(page);
});

test('a piece that she looks at is one opened page, and its time is reported in one piece', async ({ page }) => {
  const timed: string[] = [];
  // Registered before the page is opened, so that no report is missed. Only requests with this
  // ending add their page name to the list.
  page.on('request', (request) => request.url().endsWith('newPageAnalyticsItem') && timed.push(request.postDataJSON().page));
  await page.goto('/collections/rings');
  await page.getByTestId('CollectionPage_0_product_card').click();
  await expect(page.getByRole('heading', { level: 1, name: /^Silver/ })).toBeVisible();
  await expect(page).toHaveURL(/\/products\/silver-/);
  await untilIdle(page);
  await page.goBack();
  await expect(page).toHaveURL('/collections/rings');
  // Polled, as the report may come after the address has changed. Time split into two reports
  // would give two entries.
  await expect.poll(() => timed.filter((name) => name === 'ProductPage')).toHaveLength(1);
  const opened = (await eventsOf(page)).filter((event) => event.includes('page_open'));
  // Takes the screen names of the last three openings. If the piece counted twice, ProductPage
  // would stand there twice and push the first collection out.
  expect(opened.slice(-3).map((event) => JSON.parse(event)[1].screen)).toEqual(['CollectionProductPage', 'ProductPage', 'CollectionProductPage']);
});

test('a one-time link is removed from the address, and a reload is an ordinary start', async ({ page }) => {
  await page.goto('/refer/sparkle');
  await expect(signIn(page)).toBeVisible();
  await expect(page).toHaveURL('/');

  await signInShopper(page);
  await page.goto('/7/orders/c0ffee/thank_you?key=1');
  await expect(page.getByText('Order Placed!')).toBeVisible();
  await expect(page).toHaveURL('/');
  // The address is "/" by now, so nothing leads back to the order and the home page opens.
  await page.reload();
  await expect(page.getByTestId('home_tab')).toBeVisible();
});

test('back from a guest’s Profile tab returns to the home page', async ({ page }) => {
  await enterAsGuest(page);
  await page.getByTestId('profile_tab').click();
  await expect(signIn(page)).toBeVisible();
  await page.goBack();
  await expect(signIn(page)).toBeHidden();
  // The tab must be selected too, not only the sign-in gone.
  await expect(page.getByRole('tab', { name: 'Home', selected: true })).toBeVisible();
});
