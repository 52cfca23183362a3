import { PRODUCT_PICTURES, SLOW_DOWN } from './bench.mjs';
import { kB, ms, print, sinceOpening } from './figures.mjs';

/** How long the loader plays by design. */
const LOADER_MS = 2000;

/** A newcomer: from the address to the sign-in. */
async function firstScreen({ page, address }) {
  await page.goto(address, { waitUntil: 'commit' });
  await page.getByRole('progressbar').waitFor();
  const loader = await sinceOpening(page);
  await page.getByTestId('login_phone_input').waitFor();
  const screen = (await sinceOpening(page)) - LOADER_MS;
  const scripts = await page.evaluate(() =>
    performance.getEntriesByType('resource').reduce((sum, { initiatorType, decodedBodySize }) => sum + (initiatorType === 'script' ? decodedBodySize : 0), 0),
  );
  return { loader, screen, scripts };
}

/** Someone who has been here before: from the address to the first picture of a piece. */
async function firstPicture({ page, address }) {
  await page.goto(address, { waitUntil: 'commit' });
  await page.waitForFunction((pictures) => [...document.querySelectorAll(pictures)].some(({ complete, naturalWidth }) => complete && naturalWidth), PRODUCT_PICTURES);
  return { picture: (await sinceOpening(page)) - LOADER_MS };
}

export const title = `The start, in Chromium with a processor ${SLOW_DOWN} times slower`;

export async function measure({ visits }) {
  const newcomer = await visits(firstScreen);
  print('JavaScript before the first screen', kB(newcomer.scripts));
  print('From opening to the loader', ms(newcomer.loader));
  print('From opening to the first screen, less the loader’s own play', ms(newcomer.screen));
  print('From opening to the first product picture, less the same', ms((await visits(firstPicture, { asGuest: true })).picture));
}
