const CARD = '[data-testid^="CollectionPage_"][data-testid$="_product_card"]';
/** A shopper in a hurry, in points a second. */
const SPEED = 3000;
const STROKE = 6000;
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
    window.redrawn = new Map();
    const cardOf = (node) => (node.closest ? node : node.parentElement)?.closest(card);
    const note = (changes) => changes.forEach(({ target }) => window.redrawn.set(cardOf(target), performance.now()));
    new MutationObserver(note).observe(document.body, { subtree: true, childList: true, attributes: true, characterData: true });
  }, CARD);
  await page.waitForFunction((rest) => performance.now() - Math.max(0, ...window.redrawn.values()) > rest, REST_MS);
  await page.evaluate(() => window.redrawn.clear());
  await act();
  return page.evaluate(() => [...window.redrawn.keys()].filter(Boolean).length);
}

/** Puts one piece into the cart, then scrolls the listing of all pieces from end to end. Memory is in bytes. */
export async function listing(page, address, devtools) {
  await devtools.send('Performance.enable');
  await page.goto(`${address}collections/all`);
  await page.locator(CARD).first().waitFor();
  await page.waitForTimeout(1000);
  const redraws = await redrawn(page, async () => {
    await page.getByRole('button', { name: 'Add To Cart' }).first().click();
    await page.getByText('Added (1)').waitFor();
  });

  const memoryStart = await memory(devtools);
  await page.evaluate(() => {
    window.longFrames = [];
    new PerformanceObserver((list) => window.longFrames.push(...list.getEntries().map(({ duration }) => duration))).observe({ type: 'long-animation-frame' });
  });
  const box = await scroller(page);
  const place = () => box.evaluate(({ scrollTop, clientHeight, scrollHeight }) => ({ top: scrollTop, isEnd: scrollTop + clientHeight > scrollHeight - 2 }));
  for (let before = -1, now = await place(); !now.isEnd || now.top !== before; now = await place()) {
    before = now.top;
    await devtools.send('Input.synthesizeScrollGesture', { x: 200, y: 500, yDistance: -STROKE, speed: SPEED, gestureSourceType: 'mouse' });
    if ((await place()).isEnd) await page.waitForTimeout(1000);
  }
  const longFrames = await page.evaluate(() => window.longFrames);
  return {
    longFrames: longFrames.length,
    longestFrame: Math.max(0, ...longFrames),
    memoryStart,
    memoryEnd: await memory(devtools),
    redraws,
    scrolled: (await place()).top,
  };
}
