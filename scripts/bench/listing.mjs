import { MB, ms, print } from './figures.mjs';

const CARD = '[data-testid^="CollectionPage_"][data-testid$="_product_card"]';
/** A shopper in a hurry, in points a second. */
const SPEED = 3000;
const STROKE = 6000;
const REST_MS = 3000;
const LONG_MS = 50;
const TRACED = ['devtools.timeline', 'disabled-by-default-devtools.timeline'];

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

/**
 * How long the page needed for each frame while `act` ran, in milliseconds. Time in which the machine was busy with
 * other programs doesn't count, or the figures would tell of those.
 */
async function frames(page, act) {
  const browser = page.context().browser();
  await browser.startTracing(page, { categories: TRACED });
  await act();
  const { traceEvents } = JSON.parse(await browser.stopTracing());

  const drawn = traceEvents.filter(({ name, ph }) => name === 'AnimationFrame' && (ph === 'b' || ph === 'e'));
  const { pid, tid } = drawn[0];
  const isPage = (event) => event.pid === pid && event.tid === tid;
  const tasks = traceEvents.filter((event) => event.name === 'RunTask' && isPage(event));
  const lostWithin = (from, to) => tasks.reduce((sum, { ts, dur, tdur }) => sum + (ts < to && ts + dur > from ? Math.max(dur - tdur, 0) : 0), 0);

  const begun = new Map();
  return drawn.filter(isPage).flatMap(({ ph, ts, id, id2 }) => {
    const frame = id ?? id2.local;
    if (ph === 'b') begun.set(frame, ts);
    const from = begun.get(frame);
    return ph === 'e' && from !== undefined ? [Math.max(0, ts - from - lostWithin(from, ts)) / 1000] : [];
  });
}

async function scrollToEnd(page, devtools) {
  const box = await scroller(page);
  const place = () => box.evaluate(({ scrollTop, clientHeight, scrollHeight }) => ({ top: scrollTop, isEnd: scrollTop + clientHeight > scrollHeight - 2 }));
  for (let before = -1, now = await place(); !now.isEnd || now.top !== before; now = await place()) {
    before = now.top;
    await devtools.send('Input.synthesizeScrollGesture', { x: 200, y: 500, yDistance: -STROKE, speed: SPEED, gestureSourceType: 'mouse' });
    if ((await place()).isEnd) await page.waitForTimeout(1000);
  }
  return (await place()).top;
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
  const lengths = await frames(page, async () => (scrolled = await scrollToEnd(page, devtools)));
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
