import { ms, print } from './figures.mjs';
import { frames, LONG_MS, scrollToEnd } from './scrolling.mjs';

const SECTION = '[data-testid^="product_section_"]';
const TOP = '[data-testid="product_section_details"]';

/** In the page: from the answer with the extras, the last one that it waits for, to the frame with price and first picture. */
const firstLook = (top) =>
  new Promise((resolve) => {
    const look = () => {
      const section = document.querySelector(top);
      const picture = section?.querySelector('[data-testid="carousel_item_image_0"] img[src*="/pictures/"]');
      if (!section?.textContent.includes('₹') || !picture?.complete) return requestAnimationFrame(look);
      const answer = performance.getEntriesByType('resource').findLast(({ name }) => name.includes('productInfo'));
      return setTimeout(() => resolve(performance.now() - answer.responseEnd));
    };
    performance.clearResourceTimings();
    look();
  });

/** The sections in whose drawing anything changes when another size is chosen. */
async function redrawnBySize(page) {
  await page.evaluate((section) => {
    window.redrawn = new Set();
    const note = ({ target }) => window.redrawn.add((target.closest ? target : target.parentElement)?.closest(section)?.dataset.testid);
    new MutationObserver((changes) => changes.forEach(note)).observe(document.body, { subtree: true, childList: true, characterData: true, attributeFilter: ['aria-checked'] });
  }, SECTION);
  await page.getByTestId('variant_1').dispatchEvent('click');
  await page.waitForTimeout(1000);
  return page.evaluate(() => [...window.redrawn].filter(Boolean).length);
}

/** Opens a ring from its listing, scrolls its page to the end, and chooses another size. */
async function product({ page, address, devtools }) {
  await page.goto(`${address}collections/rings`);
  const card = page.getByTestId('CollectionPage_0_product_card');
  await card.waitFor();
  await page.waitForTimeout(3000);
  const [drawnAfter] = await Promise.all([page.evaluate(firstLook, TOP), card.click()]);
  await page.waitForTimeout(1500);

  const box = await page.getByTestId('productPage_scroll_container').elementHandle();
  const lengths = await frames(page, () => scrollToEnd(page, devtools, box));
  return {
    drawnAfter,
    longFrames: lengths.filter((length) => length > LONG_MS).length,
    longestFrame: Math.max(...lengths),
    sections: await page.locator(SECTION).count(),
    redrawn: await redrawnBySize(page),
  };
}

export const title = 'A product’s page, with the slower processor';

export async function measure({ visits }) {
  const visit = await visits(product, { asGuest: true });
  print('From its last answer to price and first picture', ms(visit.drawnAfter));
  print(`Frames over ${LONG_MS} ms while it is scrolled`, `${visit.longFrames} (longest ${ms(visit.longestFrame)})`);
  print('Sections that change when a size is chosen', `${visit.redrawn} of ${visit.sections}`);
}
