/*
 * Checks the shop's written content against the catalogue and the gallery. It builds each page as
 * a client would get it, walks through it for picture addresses and links, and then tries the
 * filter chips of collection pages on real products.
 */
import { findProduct } from '../catalogue';
import { findCollection } from '../catalogue/collections';
import { filterProducts } from '../catalogue/listing';
import { picture } from './gallery';
import { dynamicPage, PAGES } from './pages';
import { combinedStatics, socialProof } from './statics';

const ORIGIN = 'http://shop';

/** Every object inside a piece of content, however deep. */
const parts = (value: unknown): Record<string, unknown>[] =>
  value && typeof value === 'object'
    ? [...(Array.isArray(value) ? [] : [value as Record<string, unknown>]), ...Object.values(value).flatMap(parts)]
    : [];

const contents: [string, unknown][] = [
  ...Object.keys(PAGES).map((name): [string, unknown] => [name, dynamicPage(name, ORIGIN)]),
  ['statics', combinedStatics(ORIGIN)],
  ['social proof', socialProof(ORIGIN)],
];

test.each(contents)('%s: every picture exists and every link leads somewhere', (_, content) => {
  const addresses = JSON.stringify(content).match(/http:\/\/shop\/pictures\/[^"]+/g) ?? [];
  // The gallery knows pictures by their plain name, so origin and query are cut off and escapes
  // such as %20 are decoded first.
  const missing = addresses.filter((address) => !picture(decodeURIComponent(address.replace(`${ORIGIN}/pictures/`, '').replace(/[?].*/, ''))));
  expect(missing).toEqual([]);

  const dead = parts(content).filter(({ pageToOpen, pageData }) => {
    const data = (pageData ?? {}) as { id?: string; pageName?: string };
    // An existing collection without products counts as dead too, since a length of 0 is as false
    // as undefined.
    if (pageToOpen === 'CollectionProductPage' || pageToOpen === 'NewArrivalsScreen') return !findCollection(data.id)?.products.length;
    if (pageToOpen === 'ProductPage' || pageToOpen === 'PersonalizedPage') return !findProduct(data.id);
    return pageToOpen === 'DynamicSectionPage' && !dynamicPage(data.pageName ?? '', ORIGIN);
  });
  expect(dead).toEqual([]);
});

test.each(Object.keys(PAGES).filter((name) => dynamicPage(name, ORIGIN)![0].type === 'filters_on_collection'))(
  '%s: each chip finds all its pieces, also without a pincode',
  (name) => {
    const { products } = findCollection(name.replace('plp-dynamic-', ''))!;
    const chips = dynamicPage(name, ORIGIN)![0].additional_data!.filters as { title: string; filter?: Record<string, unknown> }[];
    // Where there is a price chip, a ceiling of 10000 is added to each filter, and it must not
    // hide any piece.
    const ceiling = chips.some(({ title }) => title === 'Price') ? { max_price: 10000 } : {};
    for (const { title, filter } of chips) {
      if (!filter) continue;
      const found = filterProducts(products, { ...filter, ...ceiling }).length;
      // Compares the title as well, so that a failure names the chip.
      expect([title, found > 0, found]).toEqual([title, true, filterProducts(products, filter).length]);
    }
  },
);
