import { MB, ms, print } from './figures.mjs';
import { redrawn } from './redrawn.mjs';
import { frames, LONG_MS, scrollerOf, scrollToEnd } from './scrolling.mjs';

const CARD = '[data-testid^="CollectionPage_"][data-testid$="_product_card"]';

async function memory(devtools) {
  await devtools.send('HeapProfiler.collectGarbage');
  const { metrics } = await devtools.send('Performance.getMetrics');
  return metrics.find(({ name }) => name === 'JSHeapUsedSize').value;
}

/** Puts one piece into the cart, then scrolls the listing of all pieces from end to end. Memory is in bytes. */
async function listing({ page, address, devtools }) {
  await devtools.send('Performance.enable');
  await page.goto(`${address}collections/all`);
  await page.locator(CARD).first().waitFor();
  const redraws = await redrawn(page, CARD, async () => {
    await page.getByRole('button', { name: 'Add To Cart' }).first().click();
    await page.getByText('Added (1)').waitFor();
  });

  const memoryStart = await memory(devtools);
  let scrolled = 0;
  const lengths = await frames(page, async () => (scrolled = await scrollToEnd(page, devtools, await scrollerOf(page, CARD))));
  return {
    longFrames: lengths.filter((length) => length > LONG_MS).length,
    longestFrame: Math.max(...lengths),
    frames: lengths.length,
    memoryStart,
    memoryEnd: await memory(devtools),
    redraws,
    scrolled,
  };
}

export const title = 'A listing of 400 pieces, with the slower processor';

export async function measure({ visits }) {
  const scroll = await visits(listing, { asGuest: true, runs: 1 });
  print(`Frames over ${LONG_MS} ms while it is scrolled`, `${scroll.longFrames} (longest ${ms(scroll.longestFrame)})`);
  print('Memory before and after', `${MB(scroll.memoryStart)}, ${MB(scroll.memoryEnd)}`);
  print('Cards redrawn when one piece is added to the cart', scroll.redraws);
}
