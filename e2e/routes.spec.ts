import { expect, test, type Page, type Request } from '@playwright/test';
import { MAIN_ROUTES } from '../src/navigation/routes';
import { enterAsGuest, signIn } from './shopper';
import { untilIdle } from './waiting';

// Server content, links and pushes can name any route and hand it anything.

const FIELDS = 'id name title displayTitle pageName url handle images points orderItems cartItems address item billData navigation description mode location_id';
const NONSENSE = Object.fromEntries(FIELDS.split(' ').map((field) => [field, { odd: [null] }]));

/** The home page becomes one tile for each route. */
async function withTilesTo(page: Page, pageData: unknown) {
  const items = MAIN_ROUTES.map((name) => ({ id: name, itemTitle: `To ${name}`, url: '/api/pictures/tiles/rings.webp', width: 10, pageToOpen: name, pageData }));
  await page.route(/page_name=home_page/, (route) => route.fulfill({ json: { success: true, data: [{ id: 'all', type: 'images', numRows: 8, items }] } }));
}

/** The files and answers that the page still waits for. */
function watchLine(page: Page): () => string[] {
  const underWay = new Set<Request>();
  page.on('request', (request) => ['fetch', 'script'].includes(request.resourceType()) && underWay.add(request));
  page.on('response', (response) => underWay.delete(response.request()));
  page.on('requestfailed', (request) => underWay.delete(request));
  return () => [...underWay].map((request) => request.url());
}

type Vendors = { ruvoVendorCalls: { service: string }[]; ruvoVendors: { engagement: { simulatePushClick: (click: object) => void } } };

const crashReports = (page: Page) =>
  page.evaluate(() => (window as unknown as Vendors).ruvoVendorCalls.filter(({ service }) => service === 'crashReports'));

/** Some screens keep the back button for themselves, and a push leaves them all. */
const pushHome = (page: Page) =>
  page.evaluate(() => (window as unknown as Vendors).ruvoVendors.engagement.simulatePushClick({ data: { payload: { pageToOpen: 'Home' } } }));

for (const [kind, pageData, enter] of [['a guest and no data', null, enterAsGuest], ['a shopper and nonsense', NONSENSE, signIn]] as const) {
  test(`with ${kind} every route shows something or goes back`, async ({ page }) => {
    test.slow();
    const errors: string[] = [];
    page.on('pageerror', ({ message }) => errors.push(message));
    await withTilesTo(page, pageData);
    await enter(page);
    const awaited = watchLine(page);
    const screen = page.getByRole('main').last();

    for (const name of MAIN_ROUTES) {
      await test.step(name, async () => {
        const tile = page.getByRole('link', { name: `To ${name}`, exact: true });
        await tile.click();
        await expect(async () => {
          await untilIdle(page);
          expect(awaited()).toEqual([]);
          expect((await screen.innerText({ timeout: 1000 })).trim() || (await screen.locator('iframe').count())).toBeTruthy();
        }).toPass({ intervals: [50], timeout: 30_000 });
        expect.soft([...errors, ...(await crashReports(page))]).toEqual([]);

        if (await tile.isHidden()) await pushHome(page);
        await expect(tile).toBeVisible();
      });
    }
  });
}
