import { readdirSync, statSync } from 'node:fs';
import { join } from 'node:path';
import { chromium as playwright } from '@playwright/test';
import { listing } from './bench/listing.mjs';
import { buildForBrowser, chromium, freePort, install, root, run, start } from './tools.mjs';

install();

const SLOW_DOWN = 4;
const RUNS = 3;
/** How long the loader plays by design. */
const LOADER_MS = 2000;
const PRODUCT_PICTURES = '[data-testid$="product_card"] img, [data-testid$="_image"] img';

const kB = (bytes) => `${(bytes / 1024).toFixed(0)} kB`;
const MB = (bytes) => `${(bytes / 1024 / 1024).toFixed(1)} MB`;
const ms = (time) => `${Math.round(time)} ms`;
const print = (name, value) => console.log(`${name.padEnd(62)} ${value}`);

async function phoneBundle(platform) {
  const folder = join(root, 'dist', platform);
  const { code, output } = await run('expo', ['export', '--platform', platform, '--output-dir', folder]);
  if (code !== 0) throw new Error(output);
  const files = join(folder, '_expo/static/js', platform);
  return readdirSync(files).reduce((sum, file) => sum + (file.endsWith('.hbc') ? statSync(join(files, file)).size : 0), 0);
}

/** Several first visits, each in a slowed browser of its own; gives the middle value of each figure. */
async function visits(browser, storageState, measure, runs = RUNS) {
  const results = [];
  for (let run = 0; run < runs; run++) {
    const context = await browser.newContext({ viewport: { width: 414, height: 861 }, hasTouch: true, storageState });
    const page = await context.newPage();
    const devtools = await context.newCDPSession(page);
    await devtools.send('Emulation.setCPUThrottlingRate', { rate: SLOW_DOWN });
    results.push(await measure(page, devtools));
    await context.close();
  }
  const middle = (name) => results.map((result) => result[name]).sort((a, b) => a - b)[Math.floor(runs / 2)];
  return Object.fromEntries(Object.keys(results[0]).map((name) => [name, middle(name)]));
}

const sinceOpening = (page) => page.evaluate(() => performance.now());

/** A newcomer: from the address to the sign-in. */
const firstScreen = (address) => async (page) => {
  await page.goto(address, { waitUntil: 'commit' });
  await page.getByRole('progressbar').waitFor();
  const loader = await sinceOpening(page);
  await page.getByTestId('login_phone_input').waitFor();
  const screen = (await sinceOpening(page)) - LOADER_MS;
  const scripts = await page.evaluate(() =>
    performance.getEntriesByType('resource').reduce((sum, { name, decodedBodySize }) => sum + (name.endsWith('.js') ? decodedBodySize : 0), 0),
  );
  return { loader, screen, scripts };
};

/** Someone who has been here before: from the address to the first picture of a piece. */
const firstPicture = (address) => async (page) => {
  await page.goto(address, { waitUntil: 'commit' });
  await page.waitForFunction((pictures) => [...document.querySelectorAll(pictures)].some(({ complete, naturalWidth }) => complete && naturalWidth), PRODUCT_PICTURES);
  return { picture: (await sinceOpening(page)) - LOADER_MS };
};

/** What the browser keeps of a guest who has seen the home page. */
async function returningGuest(browser, address) {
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

const app = join(root, 'dist/bench');
const built = await buildForBrowser(app);
if (built.code !== 0) throw new Error(built.output);
const port = await freePort();
const address = `http://localhost:${port}/`;
const shop = start('tsx', ['demo/main.ts'], { env: { DEMO_PORT: String(port), DEMO_APP: app, DEMO_TEST: '1' }, stdio: 'ignore' });
const browser = await playwright.launch({ executablePath: chromium() });
try {
  while (!(await fetch(address).catch(() => null))) await new Promise((next) => setTimeout(next, 100));

  console.log(`In Chromium, with a processor ${SLOW_DOWN} times slower:`);
  const newcomer = await visits(browser, undefined, firstScreen(address));
  print('JavaScript before the first screen', kB(newcomer.scripts));
  print('From opening to the loader', ms(newcomer.loader));
  print('From opening to the first screen, less the loader’s own play', ms(newcomer.screen));

  const guest = await returningGuest(browser, address);
  print('From opening to the first product picture, less the same', ms((await visits(browser, guest, firstPicture(address))).picture));

  const scroll = await visits(browser, guest, (page, devtools) => listing(page, address, devtools), 1);
  print('Frames over 50 ms while a listing of 400 pieces is scrolled', `${scroll.longFrames} (longest ${ms(scroll.longestFrame)})`);
  print('Memory before and after', `${MB(scroll.memoryStart)}, ${MB(scroll.memoryEnd)}`);
  print('Cards redrawn when one piece is added to the cart', scroll.redraws);
} finally {
  await browser.close();
  shop.kill();
}
console.log('Phones:');
print('Android bundle (Hermes)', kB(await phoneBundle('android')));
print('iOS bundle (Hermes)', kB(await phoneBundle('ios')));
