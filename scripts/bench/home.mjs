/*
 * Times the home page up to its first picture, then measures scrolling on the same page.
 */
import { HOME_PICTURE } from './bench.mjs';
import { scrolled } from './scrolling.mjs';
import { whenSeen } from './seen.mjs';

async function home({ page, address, devtools }) {
  // `commit` returns once the answer begins to arrive, so that watching starts before the page has
  // loaded.
  await page.goto(address, { waitUntil: 'commit' });
  const { sinceOpening } = await whenSeen(page, [HOME_PICTURE]);
  await page.waitForTimeout(2000);
  return { 'From opening to the first picture, the loader’s play included, ms': sinceOpening, ...(await scrolled({ page, devtools }, HOME_PICTURE)) };
}

export const title = 'The home page of a guest who returns, with the slower processor';
export const measure = ({ visits }) => visits(home);
