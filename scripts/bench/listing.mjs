/*
 * Measures a long listing: how many cards change when one piece is added, how it scrolls, and what
 * memory it holds before and after.
 */
import { countChanged } from './countChanged.mjs';
import { scrolled } from './scrolling.mjs';

const CARD = '[data-testid^="CollectionPage_"][data-testid$="_product_card"]';

/**
 * Collects garbage first, so that only what is still held counts. The metrics need
 * `Performance.enable`, which `listing` sends at its start.
 */
async function memory(devtools) {
  await devtools.send('HeapProfiler.collectGarbage');
  const { metrics } = await devtools.send('Performance.getMetrics');
  return metrics.find(({ name }) => name === 'JSHeapUsedSize').value / 1024 / 1024;
}

/** Puts one piece into the cart, then scrolls the listing of all pieces from end to end. */
async function listing({ page, address, devtools }) {
  await devtools.send('Performance.enable');
  await page.goto(`${address}collections/all`);
  await page.locator(CARD).first().waitFor();
  const changed = await countChanged(page, CARD, async () => {
    await page.getByRole('button', { name: 'Add To Cart' }).first().click();
    await page.getByText('Added (1)').waitFor();
  });
  // The entries are evaluated from top to bottom, so their order is the order of the steps:
  // memory, scrolling, memory.
  return {
    'Cards that change when one piece is added to the cart': changed,
    'Memory before it is scrolled, MB': await memory(devtools),
    ...(await scrolled({ page, devtools }, CARD)),
    'Memory after, MB': await memory(devtools),
  };
}

export const title = 'A listing of 400 pieces, with the slower processor';
export const measure = ({ visits }) => visits(listing);
