import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { chromium as playwright } from '@playwright/test';
import { wholeChromium } from '../chromium.cjs';
import * as here from '../tools.mjs';
import { checkOut } from './checkOut.mjs';
import { whenSeen } from './seen.mjs';

export const SLOW_DOWN = 4;
/** What a shopper sees first of the home page. */
export const HOME_PICTURE = '[data-testid^="HOME_SCREEN_"] img';

/** The release build with the demo shop behind it, and a browser. `tools` are those of the version that is built into `folder`. */
export async function openStage(tools = here, folder = 'bench') {
  const app = join(here.root, 'dist', folder);
  const { buildIfChanged } = await import(pathToFileURL(join(tools.root, 'scripts/builds.mjs')));
  const built = await buildIfChanged(app, tools.buildForBrowser);
  if (built.code !== 0) throw new Error(built.output);
  const browser = await playwright.launch({ executablePath: wholeChromium() });
  const port = await here.freePort();
  const address = `http://localhost:${port}/`;
  const shop = tools.start('tsx', ['demo/main.ts'], { env: { DEMO_PORT: String(port), DEMO_APP: app, DEMO_TEST: '1' }, stdio: 'ignore' });
  await here.answers(address, shop);
  return { address, browser, shop };
}

/** What the browser keeps of a guest who has seen the home page. */
async function returningGuest({ browser, address }) {
  const context = await browser.newContext();
  const page = await context.newPage();
  await page.goto(address);
  await page.getByText('Skip', { exact: true }).click();
  await whenSeen(page, [HOME_PICTURE]);
  await page.waitForTimeout(1000);
  const kept = await context.storageState();
  await context.close();
  return kept;
}

const COLUMN = 24;

/** The middle value, and in brackets the lowest and the highest. */
function summary(values) {
  const sorted = values.map(Math.round).sort((a, b) => a - b);
  const [lowest, middle, highest] = [sorted[0], sorted[Math.floor(sorted.length / 2)], sorted.at(-1)];
  return lowest === highest ? `${middle}` : `${middle} (${lowest} to ${highest})`;
}

const print = (name, columns) => console.log(`  ${name.padEnd(62)}${columns.map((column) => column.padStart(COLUMN)).join('')}`);

/** Builds and starts only what a measurement uses, when it first does. `against` is a commit to compare with. */
export async function openBench(against, runs) {
  const versions = [{ name: 'here', tools: here, folder: 'bench' }];
  if (against) versions.push({ name: against, tools: await checkOut(against), folder: 'benchAgainst' });

  /** Calls `take(version)` several times for each version, alternating between them, and prints the figures that it returns. */
  async function compare(take, runs) {
    const taken = versions.map(() => []);
    for (let run = 0; run < runs; run++) {
      for (const [index, version] of versions.entries()) taken[index].push(await take(version));
    }
    if (against)
      print(
        '',
        versions.map(({ name }) => name),
      );
    for (const name of Object.keys(taken[0][0]))
      print(
        name,
        taken.map((results) => summary(results.map((result) => result[name]))),
      );
  }

  return {
    compare,
    /**
     * Calls `visit({ page, address, devtools })` in a slowed browser of its own each time. The visitor is a guest who has
     * been here before, or with `isNewcomer` one who hasn't.
     */
    async visits(visit, { isNewcomer = false } = {}) {
      for (const version of versions) {
        version.stage ??= await openStage(version.tools, version.folder);
        version.guest ??= await returningGuest(version.stage);
      }
      await compare(async ({ stage: { browser, address }, guest }) => {
        const storageState = isNewcomer ? undefined : guest;
        const context = await browser.newContext({ baseURL: address, viewport: { width: 414, height: 861 }, hasTouch: true, storageState });
        const page = await context.newPage();
        const devtools = await context.newCDPSession(page);
        await devtools.send('Emulation.setCPUThrottlingRate', { rate: SLOW_DOWN });
        const figures = await visit({ page, address, devtools });
        await context.close();
        return figures;
      }, runs);
    },
    async close() {
      for (const { stage } of versions) {
        stage?.shop.kill();
        await stage?.browser.close();
      }
    },
  };
}
