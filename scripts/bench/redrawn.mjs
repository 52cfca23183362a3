const REST_MS = 3000;

/** Counts the cards or rows in whose drawing anything changes while `act` runs. Pictures that leaf through by themselves rest first. */
export async function redrawn(page, selector, act) {
  await page.evaluate((card) => {
    window.redrawn = new Map([[null, performance.now()]]);
    const cardOf = (node) => (node.closest ? node : node.parentElement)?.closest(card);
    const note = (changes) => changes.forEach(({ target }) => window.redrawn.set(cardOf(target), performance.now()));
    window.watcher = new MutationObserver(note);
    window.watcher.observe(document.body, { subtree: true, childList: true, attributes: true, characterData: true });
  }, selector);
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
