import { expect, test, type Locator, type Page, type Request } from '@playwright/test';
import { MAIN_ROUTES } from '../src/navigation/routes';
import { NONSENSE } from './nonsense';
import { enterAsGuest, signIn } from './shopper';
import { untilIdle } from './waiting';

// Server content, links and push messages can open any route with any data.

/** Replaces the home page by one tile for each route. */
async function withTilesTo(page: Page, pageData: unknown) {
  const items = MAIN_ROUTES.map((name) => ({
    id: name,
    itemTitle: `To ${name}`,
    url: '/api/pictures/tiles/rings.webp',
    width: 10,
    pageToOpen: name,
    pageData,
  }));
  await page.route(/page_name=home_page/, (route) =>
    route.fulfill({ json: { success: true, data: [{ id: 'all', type: 'images', numRows: 8, items }] } }),
  );
}

/** The files and answers that the page still waits for. */
function watchRequests(page: Page): () => string[] {
  const pending = new Set<Request>();
  page.on('request', (request) => ['fetch', 'script'].includes(request.resourceType()) && pending.add(request));
  page.on('response', (response) => pending.delete(response.request()));
  page.on('requestfailed', (request) => pending.delete(request));
  return () => [...pending].map((request) => request.url());
}

type Vendors = { ruvoVendorCalls: { service: string }[]; ruvoVendors: { engagement: { simulatePushClick: (click: object) => void } } };

/** The crash reports since the last call. */
const takeCrashReports = (page: Page) =>
  page.evaluate(() => (window as unknown as Vendors).ruvoVendorCalls.splice(0).filter(({ service }) => service === 'crashReports'));

/** Only loaders in view count, as content further down may load later. */
const loadersInView = (screen: Locator) =>
  screen
    .getByRole('progressbar', { name: /^Loading/ })
    .evaluateAll((all) => all.filter((loader) => loader.getBoundingClientRect().top < innerHeight).length);

/** Leaves a screen by a push message, as some screens block the back button. */
const pushHome = (page: Page) =>
  page.evaluate(() => (window as unknown as Vendors).ruvoVendors.engagement.simulatePushClick({ data: { payload: { pageToOpen: 'Home' } } }));

/** How many tests share a page, as opening the app takes longer than a test. After a failure the next test gets a new page. */
const SHARED = 9;

for (const [who, pageData, enter] of [
  ['a guest without data', null, enterAsGuest],
  ['a shopper with nonsense', NONSENSE, signIn],
] as const) {
  for (let first = 0; first < MAIN_ROUTES.length; first += SHARED) {
    test.describe(`for ${who}`, () => {
      test.describe.configure({ mode: 'default' });

      const errors: string[] = [];
      let page: Page;
      let awaited: () => string[];

      test.beforeAll(async ({ browser }) => {
        page = await browser.newPage();
        page.on('pageerror', ({ message }) => errors.push(message));
        await withTilesTo(page, pageData);
        await enter(page);
        // One screen loads all fonts at once. Compressing them would slow down the shop, for the other journeys too.
        await page.route('**/*.ttf', (route) => route.fulfill({ path: 'src/assets/fonts/Teko-Regular.ttf' }));
        awaited = watchRequests(page);
      });
      test.afterAll(() => page.close());

      for (const name of MAIN_ROUTES.slice(first, first + SHARED)) {
        test(`${name} shows something or goes back`, async () => {
          const screen = page.getByRole('main').last();
          const tile = page.getByRole('link', { name: `To ${name}`, exact: true });
          await tile.click();
          await expect(async () => {
            await untilIdle(page);
            expect(awaited()).toEqual([]);
            expect(await loadersInView(screen)).toBe(0);
            expect((await screen.innerText({ timeout: 1000 })).trim() || (await screen.locator('iframe').count())).toBeTruthy();
          }).toPass({ intervals: [50], timeout: 60_000 });

          // A screen may still be on its way to the sign-in, or leave a notice behind.
          const notice = page.getByRole('alertdialog').getByRole('button').first();
          await expect(async () => {
            if (await notice.isVisible()) await notice.click({ timeout: 10_000 });
            if (await tile.isHidden()) await pushHome(page);
            await tile.click({ trial: true, timeout: 10_000 });
          }).toPass({ timeout: 50_000 });
          expect([...errors.splice(0), ...(await takeCrashReports(page))]).toEqual([]);
        });
      }
    });
  }
}
