import { join } from 'node:path';
import { chromium as playwright } from '@playwright/test';
import { answers, buildForBrowser, chromium, freePort, root, start } from '../tools.mjs';

export const SLOW_DOWN = 4;
export const PRODUCT_PICTURES = '[data-testid$="product_card"] img, [data-testid$="_image"] img';

/** The release build with the demo shop behind it, and a browser. */
export async function openStage() {
  const app = join(root, 'dist/bench');
  const built = await buildForBrowser(app);
  if (built.code !== 0) throw new Error(built.output);
  const browser = await playwright.launch({ executablePath: chromium() });
  const port = await freePort();
  const address = `http://localhost:${port}/`;
  const shop = start('tsx', ['demo/main.ts'], { env: { DEMO_PORT: String(port), DEMO_APP: app, DEMO_TEST: '1' }, stdio: 'ignore' });
  await answers(address, shop);
  return { address, browser, shop };
}

/** What the browser keeps of a guest who has seen the home page. */
async function returningGuest({ browser, address }) {
  const context = await browser.newContext();
  const page = await context.newPage();
  await page.goto(address);
  await page.getByText('Skip', { exact: true }).click();
  await page.locator(PRODUCT_PICTURES).first().waitFor();
  await page.waitForTimeout(1000);
  const kept = await context.storageState();
  await context.close();
  return kept;
}

/** Builds and starts nothing before a measurement asks for it. */
export function openBench() {
  let stage;
  let guest;
  return {
    /**
     * Calls `visit({ page, address, devtools })` several times, each in a slowed browser of its own, and gives the middle
     * value of each figure that it returns. The visitor is a newcomer, or with `asGuest` one who has been here before.
     */
    async visits(visit, { asGuest = false, runs = 3 } = {}) {
      stage ??= await openStage();
      const storageState = asGuest ? (guest ??= await returningGuest(stage)) : undefined;
      const results = [];
      for (let run = 0; run < runs; run++) {
        const context = await stage.browser.newContext({ baseURL: stage.address, viewport: { width: 414, height: 861 }, hasTouch: true, storageState });
        const page = await context.newPage();
        const devtools = await context.newCDPSession(page);
        await devtools.send('Emulation.setCPUThrottlingRate', { rate: SLOW_DOWN });
        results.push(await visit({ page, address: stage.address, devtools }));
        await context.close();
      }
      const middle = (name) => results.map((result) => result[name]).sort((a, b) => a - b)[Math.floor(runs / 2)];
      return Object.fromEntries(Object.keys(results[0]).map((name) => [name, middle(name)]));
    },
    async close() {
      stage?.shop.kill();
      await stage?.browser.close();
    },
  };
}
