/**
 * Waits until the shopper can read one of each of these parts: loaded, in the window, at least half faded in, and nothing
 * opaque lies over it. Returns the time since the page was opened, since her tap, and since the last answer whose address
 * matches `answers`. A screen that needed none counts from the tap.
 */
export const whenSeen = (page, parts, answers = /^$/) =>
  page.evaluate(
    ([selectors, needed]) =>
      new Promise((resolve) => {
        const opacityOf = (part) => (part ? Number(getComputedStyle(part).opacity) * opacityOf(part.parentElement) : 1);
        const isSeen = (part) => {
          const { x, y, width, height } = part.getBoundingClientRect();
          const isLoaded = part.complete !== false && part.naturalWidth !== 0;
          const atMiddle = document.elementsFromPoint(x + width / 2, y + height / 2);
          const depth = atMiddle.findIndex((element) => part.contains(element));
          const isCovered = atMiddle.slice(0, depth).some((element) => getComputedStyle(element).backgroundColor.startsWith('rgb('));
          return isLoaded && depth >= 0 && !isCovered && part.checkVisibility({ visibilityProperty: true }) && opacityOf(part) >= 0.5;
        };
        let tap = 0;
        const times = () => {
          const answered = performance
            .getEntriesByType('resource')
            .flatMap(({ name, responseEnd }) => (new RegExp(needed).test(name) ? responseEnd : []));
          const now = performance.now();
          return { sinceOpening: now, sinceTap: now - tap, sinceAnswer: now - Math.max(tap, ...answered) };
        };
        const look = () => {
          if (!selectors.every((selector) => [...document.querySelectorAll(selector)].some(isSeen))) return requestAnimationFrame(look);
          // The frame is painted by then.
          return setTimeout(() => resolve(times()));
        };
        addEventListener('click', ({ timeStamp }) => (tap = timeStamp), { capture: true, once: true });
        performance.clearResourceTimings();
        look();
      }),
    [parts, answers.source],
  );

/** Taps on `opener` and waits for the parts that it leads to. */
export async function untilSeen(page, opener, parts, answers) {
  const [times] = await Promise.all([whenSeen(page, parts, answers), opener.click()]);
  return times;
}
