/*
 * Measures how long a newcomer waits for the sign-in, and how much JavaScript the page lists by
 * then. The sizes are read after the wait, so what loads later hardly counts.
 */
import { SLOW_DOWN } from './bench.mjs';
import { whenSeen } from './seen.mjs';

async function firstScreen({ page, address }) {
  await page.goto(address, { waitUntil: 'commit' });
  const { sinceOpening } = await whenSeen(page, ['[data-testid="login_phone_input"]']);
  // The size after decompression, not the traffic.
  const scripts = await page.evaluate(() =>
    performance
      .getEntriesByType('resource')
      .reduce((sum, { initiatorType, decodedBodySize }) => sum + (initiatorType === 'script' ? decodedBodySize : 0), 0),
  );
  return { 'From opening to the sign-in, the loader’s play included, ms': sinceOpening, 'JavaScript before it, kB': scripts / 1024 };
}

export const title = `A newcomer, in Chromium with a processor ${SLOW_DOWN} times slower`;
export const measure = ({ visits }) => visits(firstScreen, { isNewcomer: true });
