export const LONG_MS = 50;
/** A shopper in a hurry, in points a second. */
const SPEED = 3000;
const STROKE = 6000;
const TRACED = ['devtools.timeline', 'disabled-by-default-devtools.timeline'];

/**
 * How long the page needed for each frame while `act` ran, in milliseconds. Time in which the machine was busy with
 * other programs doesn't count, or the figures would tell of those.
 */
export async function frames(page, act) {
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

/** The box in which these parts scroll. */
export const scrollerOf = (page, selector) =>
  page.evaluateHandle((part) => {
    let box = document.querySelector(part);
    while (box && !(box.scrollHeight > box.clientHeight && /auto|scroll/.test(getComputedStyle(box).overflowY))) box = box.parentElement;
    return box;
  }, selector);

/** Gives how far the box was scrolled. */
export async function scrollToEnd(page, devtools, box) {
  const place = () => box.evaluate(({ scrollTop, clientHeight, scrollHeight }) => ({ top: scrollTop, isEnd: scrollTop + clientHeight > scrollHeight - 2 }));
  for (let before = -1, now = await place(); !now.isEnd || now.top !== before; now = await place()) {
    before = now.top;
    await devtools.send('Input.synthesizeScrollGesture', { x: 200, y: 500, yDistance: -STROKE, speed: SPEED, gestureSourceType: 'mouse' });
    if ((await place()).isEnd) await page.waitForTimeout(1000);
  }
  return (await place()).top;
}
