/** A shopper in a hurry, in points a second. */
const SPEED = 3000;
const STROKE = 6000;
const MOST_STROKES = 5;

/** The box in which these parts scroll. */
const scrollerOf = (page, selector) =>
  page.evaluateHandle((part) => {
    let box = document.querySelector(part);
    while (box && !(box.scrollHeight > box.clientHeight && /auto|scroll/.test(getComputedStyle(box).overflowY))) box = box.parentElement;
    return box;
  }, selector);

/** To the end, or 30,000 points down in a longer list. */
async function scrollDown(page, devtools, box) {
  const place = () =>
    box.evaluate(({ scrollTop, clientHeight, scrollHeight }) => ({ top: scrollTop, isEnd: scrollTop + clientHeight > scrollHeight - 2 }));
  for (
    let strokes = 0, before = -1, now = await place();
    strokes < MOST_STROKES && (!now.isEnd || now.top !== before);
    strokes++, now = await place()
  ) {
    before = now.top;
    await devtools.send('Input.synthesizeScrollGesture', { x: 200, y: 500, yDistance: -STROKE, speed: SPEED, gestureSourceType: 'mouse' });
    if ((await place()).isEnd) await page.waitForTimeout(1000);
  }
}

/** Scrolls the box that holds these parts. The browser reports each frame that took over 50 ms; one that began before, say with a garbage collection, doesn't count. */
export async function scrolled({ page, devtools }, selector) {
  await page.evaluate(() => {
    const begun = performance.now();
    window.longFrames = [];
    window.frameObserver = new PerformanceObserver((list) =>
      window.longFrames.push(...list.getEntries().filter(({ startTime }) => startTime >= begun)),
    );
    window.frameObserver.observe({ type: 'long-animation-frame' });
  });
  await scrollDown(page, devtools, await scrollerOf(page, selector));
  const frames = await page.evaluate(() => {
    window.frameObserver.disconnect();
    return window.longFrames.map(({ duration, blockingDuration }) => ({ duration, blockingDuration }));
  });
  return {
    'While it is scrolled: time in which a tap has to wait, ms': frames.reduce((sum, { blockingDuration }) => sum + blockingDuration, 0),
    'Frames over 50 ms': frames.length,
    'The longest, ms': Math.max(0, ...frames.map(({ duration }) => duration)),
  };
}
