import { readdirSync, statSync } from 'node:fs';
import { join } from 'node:path';
import { chromium as playwright } from '@playwright/test';
import { buildForBrowser, chromium, freePort, install, root, run, start } from './tools.mjs';

install();

const SLOW_DOWN = 4;
const RUNS = 3;
const app = join(root, 'dist/bench');
const kB = (bytes) => `${(bytes / 1024).toFixed(0)} kB`;
const ms = (time) => `${Math.round(time)} ms`;
const median = (values) => [...values].sort((a, b) => a - b)[Math.floor(values.length / 2)];
const print = (name, value) => console.log(`${name.padEnd(58)} ${value}`);

async function build(platform) {
  const folder = join(root, 'dist', platform);
  const { code, output } = await run('expo', ['export', '--platform', platform, '--output-dir', folder]);
  if (code !== 0) throw new Error(output);
  const code_ = join(folder, '_expo/static/js', platform);
  return readdirSync(code_).reduce((sum, file) => sum + (file.endsWith('.hbc') ? statSync(join(code_, file)).size : 0), 0);
}

/** A page of its own in a slowed browser, as a shopper's first visit. */
async function visit(browser, port, measure) {
  const context = await browser.newContext({ viewport: { width: 414, height: 861 }, hasTouch: true });
  const page = await context.newPage();
  const devtools = await context.newCDPSession(page);
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: SLOW_DOWN });
  let scriptBytes = 0;
  page.on('response', async (response) => {
    if (response.request().resourceType() === 'script') scriptBytes += (await response.body().catch(() => '')).length;
  });
  const result = await measure(page, `http://localhost:${port}/`, devtools, () => scriptBytes);
  await context.close();
  return result;
}

/** From opening the address to the sign-in screen, less the time that the loader plays by design. */
async function firstScreen(page, address, _devtools, scriptBytes) {
  const began = Date.now();
  await page.goto(address, { waitUntil: 'commit' });
  await page.getByTestId('startup_loader').waitFor();
  const loaderShown = Date.now();
  await page.getByTestId('startup_loader').waitFor({ state: 'detached' });
  const played = 2000;
  return { time: Date.now() - began - played, loader: loaderShown - began, bytes: scriptBytes() };
}

const built = await buildForBrowser(app);
if (built.code !== 0) throw new Error(built.output);
const port = await freePort();
const shop = start('tsx', ['demo/main.ts'], { env: { DEMO_PORT: String(port), DEMO_APP: app, DEMO_TEST: '1' }, stdio: 'ignore' });
const browser = await playwright.launch({ executablePath: chromium() });
try {
  while (!(await fetch(`http://localhost:${port}/`).catch(() => null))) await new Promise((next) => setTimeout(next, 100));

  const visits = [];
  for (let run = 0; run < RUNS; run++) visits.push(await visit(browser, port, firstScreen));
  print('JavaScript before the first screen', kB(median(visits.map(({ bytes }) => bytes))));
  print(`Opening to the loader (CPU ${SLOW_DOWN} times slower)`, ms(median(visits.map(({ loader }) => loader))));
  print('Opening to the first screen, without the loader’s own play', ms(median(visits.map(({ time }) => time))));
} finally {
  await browser.close();
  shop.kill();
}
print('Android bundle (Hermes)', kB(await build('android')));
print('iOS bundle (Hermes)', kB(await build('ios')));
