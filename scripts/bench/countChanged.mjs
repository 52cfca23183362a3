const REST_MS = 3000;

/** Counts the cards or rows that change on the screen while `act` runs. First waits until no card scrolls through its pictures any more. */
export async function countChanged(page, selector, act) {
  await page.evaluate((card) => {
    window.changed = new Map([[null, performance.now()]]);
    const cardOf = (node) => (node.closest ? node : node.parentElement)?.closest(card);
    const note = (changes) => changes.forEach(({ target }) => window.changed.set(cardOf(target), performance.now()));
    window.watcher = new MutationObserver(note);
    window.watcher.observe(document.body, { subtree: true, childList: true, attributes: true, characterData: true });
  }, selector);
  await page.waitForFunction((rest) => performance.now() - Math.max(...window.changed.values()) > rest, REST_MS);
  await page.evaluate(() => window.changed.clear());
  await act();
  return page.evaluate(() => {
    window.watcher.disconnect();
    const cards = [...window.changed.keys()].filter(Boolean).length;
    // Otherwise the cards would stay in memory, and would be counted as the app's.
    window.changed.clear();
    return cards;
  });
}
