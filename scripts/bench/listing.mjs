import { MB, ms, print } from './figures.mjs';
import { frames, LONG_MS, scrollToEnd } from './scrolling.mjs';

const CARD = '[data-testid^="CollectionPage_"][data-testid$="_product_card"]';
const REST_MS = 3000;

/** The box in which the cards scroll. */
const scroller = (page) =>
  page.evaluateHandle((card) => {
    let box = document.querySelector(card);
    while (box && !(box.scrollHeight > box.clientHeight && /auto|scroll/.test(getComputedStyle(box).overflowY))) box = box.parentElement;
    return box;
  }, CARD);

async function memory(devtools) {
  await devtools.send('HeapProfiler.collectGarbage');
  const { metrics } = await devtools.send('Performance.getMetrics');
  return metrics.find(({ name }) => name === 'JSHeapUsedSize').value;
}

/** Counts the cards in whose drawing anything changes while `act` runs. Pictures that leaf through by themselves rest first. */
async function redrawn(page, act) {
  await page.evaluate((card) => {
    window.redrawn = new Map([[null, performance.now()]]);
    const cardOf = (node) => (node.closest ? node : node.parentElement)?.closest(card);
    const note = (changes) => changes.forEach(({ target }) => window.redrawn.set(cardOf(target), performance.now()));
    window.watcher = new MutationObserver(note);
    window.watcher.observe(document.body, { subtree: true, childList: true, attributes: true, characterData: true });
  }, CARD);
  await page.waitForFunction((rest) => performance.now() - Math.max(...window.redrawn.values()) > rest, REST_MS);
  await page.evaluate(() => window.redrawn.clear());
  await act();
  return page.evaluate(() => {
    window.watcher.disconnect();
    const cards = [...window.redrawn.keys()].filter(Boolean).length;
    // Held any longer, the cards would count as the app's memory.
    window.redrawn.clear();
    return cards;
  });
}

/** Puts one piece into the cart, then scrolls the listing of all pieces from end to end. Memory is in bytes. */
async function listing({ page, address, devtools }) {
  await devtools.send('Performance.enable');
  await page.goto(`${address}collections/all`);
  await page.locator(CARD).first().waitFor();
  const redraws = await redrawn(page, async () => {
    await page.getByRole('button', { name: 'Add To Cart' }).first().click();
    await page.getByText('Added (1)').waitFor();
  });

  const memoryStart = await memory(devtools);
  let scrolled = 0;
  const lengths = await frames(page, async () => (scrolled = await scrollToEnd(page, devtools, await scroller(page))));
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
