/*
 * Measures a product's page in one visit: opening it from the listing, scrolling it, and choosing
 * another size. The size comes last, so that its changes fall after the scrolling.
 */
import { scrolled } from './scrolling.mjs';
import { untilSeen } from './seen.mjs';

const SECTION = '[data-testid^="product_section_"]';
const PICTURE = '[data-testid="carousel_item_image_0"] img[src*="/pictures/"]';
const PRICE = '[data-testid="product_page_real_price_text"]';

/** How many sections change on the screen when another size is chosen. */
async function changedBySize(page) {
  // Text nodes have no `closest`, so their parent is asked instead. The set holds each section
  // once, and changes outside of any section add `undefined`, which is filtered out at the end. Of
  // the attributes only `aria-checked` is watched.
  await page.evaluate((section) => {
    window.changed = new Set();
    const note = ({ target }) => window.changed.add((target.closest ? target : target.parentElement)?.closest(section)?.dataset.testid);
    new MutationObserver((changes) => changes.forEach(note)).observe(document.body, {
      subtree: true,
      childList: true,
      characterData: true,
      attributeFilter: ['aria-checked'],
    });
  }, SECTION);
  // Sends the event straight to the element. A real click would first scroll back up to it, and
  // that could change sections too.
  await page.getByTestId('variant_1').dispatchEvent('click');
  await page.waitForTimeout(1000);
  return page.evaluate(() => [...window.changed].filter(Boolean).length);
}

/** Opens a ring from its listing, scrolls its page to the end, and chooses another size. */
async function product({ page, address, devtools }) {
  await page.goto(`${address}collections/rings`);
  const card = page.getByTestId('CollectionPage_0_product_card');
  await card.waitFor();
  await page.waitForTimeout(3000);
  const { sinceTap, sinceAnswer } = await untilSeen(page, card, [PICTURE, PRICE], /productInfo/);
  await page.waitForTimeout(1500);
  return {
    'From the tap to price and first picture, ms': sinceTap,
    'From the last answer that they need, ms': sinceAnswer,
    ...(await scrolled({ page, devtools }, PICTURE)),
    'Sections that change when a size is chosen': await changedBySize(page),
  };
}

export const title = 'A product’s page, with the slower processor';
export const measure = ({ visits }) => visits(product);
