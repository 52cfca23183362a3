/*
 * Tests the catalogue with its real data rather than samples: filters, sorting, search, stock,
 * delivery sentences, reviews and titles. Expected lists are mostly worked out from the products
 * themselves, so new pieces seldom call for a change here. Tests that could pass on an empty
 * result also demand a minimum number of hits. Stock is shared by the whole module, so the test
 * that takes some puts it back.
 */
import { pageOf, PAGE_SIZE } from '../lookup';
import { collection, collections } from './collections';
import { arrivalDays, deliverySentence } from './delivery';
import { ATTRIBUTES, filterOptions, filterProducts, sortProducts } from './listing';
import { reviewsOf } from './reviews';
import { search } from './search';
import type { Product } from './types';
import { products, returnStock, stockOf, takeStock } from '.';

/**
 * An app_price of 0 means that there is none, so `||` falls back to the price. The first variant
 * speaks for the piece.
 */
const cardPrice = ({ variants: [{ price, app_price }] }: Product) => app_price || price;
const titles = (query: string) => search(query).found.map(({ title }) => title);

test('every filter that a listing offers finds pieces, and only such pieces', () => {
  const IN_BENGALURU = 0;
  for (const { handle, products: all } of collections) {
    for (const { key, value } of filterOptions(all, IN_BENGALURU)) {
      // Price limits such as min_price hold a single number and not a list of options. A test
      // below covers them.
      if (!Array.isArray(value)) continue;
      for (const option of value) {
        const found = filterProducts(all, { [key]: [option] }, IN_BENGALURU);
        // Handle, key and option are compared as well, so that a failure names the filter that
        // found nothing.
        expect([handle, key, option, found.length > 0]).toEqual([handle, key, option, true]);
        // ATTRIBUTES doesn't have each key. For the others it is enough that something was found.
        const read = ATTRIBUTES[key as keyof typeof ATTRIBUTES];
        if (read) expect(found).toEqual(all.filter((product) => (read(product) as string[]).includes(option)));
      }
    }
  }
});

test('groups of a filter narrow each other, values of one group add up', () => {
  const rings = collection('rings').products;
  const either = filterProducts(rings, { color: ['Rose Gold', 'Silver'] });
  // The sum is right because a ring has one colour. A ring with both would be counted twice here,
  // but found once.
  expect(either).toHaveLength(filterProducts(rings, { color: ['Rose Gold'] }).length + filterProducts(rings, { color: ['Silver'] }).length);
  const cheap = filterProducts(rings, { color: ['Rose Gold', 'Silver'], min_price: 1000, max_price: 1499 });
  expect(cheap).toEqual(either.filter((product) => cardPrice(product) >= 1000 && cardPrice(product) <= 1499));
  // Without this, two empty lists would count as equal.
  expect(cheap.length).toBeGreaterThan(0);
});

test('the price filter goes by the price on the card', () => {
  const [piece] = products;
  // Works on a copy, as the products are shared by the tests. A price of 1099 becomes an app price
  // of 999.
  const reduced = { ...piece, variants: piece.variants.map((variant) => ({ ...variant, app_price: variant.price - 100 })) };
  expect(filterProducts([reduced], { max_price: cardPrice(reduced) })).toEqual([reduced]);
  expect(filterProducts([reduced], { min_price: cardPrice(reduced) + 1 })).toEqual([]);
  expect(filterOptions([reduced])).toContainEqual({ key: 'min_price', value: cardPrice(reduced) });
});

test.each(['default', 'price', 'price_desc', 'top_rated'])('the pages of a listing sorted by %s hold each piece once', (order) => {
  const all = sortProducts(collection('all').products, order);
  // Asks for one page too many, which must come back empty. With 45 pieces and 20 to a page, that
  // would be page 4.
  const pages = Array.from({ length: Math.ceil(all.length / PAGE_SIZE) + 1 }, (_, index) => pageOf(all, index + 1));
  expect(pages.pop()).toEqual([]);
  // The length shows repeats and the set shows gaps; only together do they prove that each piece
  // comes once.
  expect(pages.flat()).toHaveLength(products.length);
  expect(new Set(pages.flat())).toEqual(new Set(products));
});

test.each([
  ['earings', /Studs|Hoops|Earrings|Jhumkas/],
  ['jumka', /Jhumkas/],
  ['manglasutra', /Mangalsutra/],
  ['payal', /Anklet/],
  ['neckless', /Pendant|Necklace/],
  ['rose gold butterly', /^Rose Gold Titli/],
  ['nose pin', /Nose Pin/],
  ['nose ring', /Nose Pin/],
])('a search for "%s" finds what was meant', (query, meant) => {
  const found = titles(query);
  expect(found.length).toBeGreaterThan(3);
  // Compares the wrong titles with an empty list, so that a failure prints them.
  expect(found.filter((title) => !meant.test(title))).toEqual([]);
});

test('whoever types the whole name of a piece finds it first', () => {
  const names = products.map(({ title }) => title);
  expect(names.map((name) => titles(name)[0])).toEqual(names);
});

test('a search keeps to the price and the filters asked for, and its facets count the whole search', () => {
  expect(search('rings under 1,200').found.every((product) => cardPrice(product) <= 1200)).toBe(true);
  const filter = 'attributes.color: ANY("Silver","Rose Gold") AND price: IN(500,1499)';
  const { found, facets } = search('ring', { filter, order: 'price desc' });
  const prices = found.map(cardPrice);
  expect(found.length).toBeGreaterThan(5);
  expect(found.every(({ colour }) => colour === 'Silver' || colour === 'Rose Gold')).toBe(true);
  // Sorts a copy, since sort() works in place and would make the check compare the list with
  // itself.
  expect(prices).toEqual([...prices].sort((a, b) => b - a));
  expect(Math.max(...prices)).toBeLessThan(1500);
  // Golden pieces are filtered out above, yet still counted: facets are taken before the filter
  // applies.
  expect(facets.find(({ key }) => key === 'attributes.color')!.values).toContainEqual({ value: 'Golden', count: expect.any(Number) });
  // A quote inside a value ends neither the value nor the filter.
  expect(search('ring', { filter: 'attributes.color: ANY("Silver\\") OR ANY(\\"Golden")' }).found).toEqual([]);
  expect(search('no such thing at all xyzzy').found).toEqual([]);
});

test('an order takes all its pieces from the stock or none', () => {
  const { id } = products.flatMap(({ variants }) => variants).find((variant) => stockOf(variant.id) === 3)!;
  expect(takeStock(id, 4)).toBe(false);
  expect(takeStock(id, 1.5)).toBe(false);
  expect(takeStock(id, -1)).toBe(false);
  expect(stockOf(id)).toBe(3);
  expect(takeStock(id, 3)).toBe(true);
  expect(takeStock(id, 1)).toBe(false);
  // Gives the three pieces back, as later tests would see the emptied stock.
  returnStock(id, 3);
  expect(stockOf(id)).toBe(3);
  expect(takeStock('no such variant', 1)).toBe(false);
});

test.each([
  ['before the day’s last collection', '2023-06-03T06:18:00Z', 2, 'Free Delivery by Monday, 5th June. Order within 5 hours 12 minutes.'],
  ['after it, counted to the next one', '2023-06-02T18:40:00Z', 1, 'Free Delivery by Sunday, 4th June. Order within 16 hours 50 minutes.'],
  ['late in the afternoon', '2023-05-31T12:30:00Z', 0, 'Free Delivery by Thursday, 1st June. Order within 23 hours 0 minutes.'],
])('the delivery sentence %s', (_, time, daysToShopper, sentence) => {
  const now = Date.parse(time);
  // In the second case it is already 00:10 on 3rd June in India: 1 + 1 - 1 + 0 = 1 day, so the
  // 4th, with 16 hours 50 minutes left until five.
  const days = arrivalDays({ deliveryDays: 1 }, daysToShopper, now);
  expect(deliverySentence(days, [], now)).toBe(sentence);
  expect(deliverySentence(days, [{ name: 'Indiranagar', link: 'https://maps.example/1' }], now)).toBe(
    `${sentence} or Buy today at <a href="https://maps.example/1">Indiranagar</a>`,
  );
});

test('no page of reviews says the same twice', () => {
  const pages = products.flatMap((product) => {
    const texts = reviewsOf(product, '').map(({ review }) => review);
    return Array.from({ length: Math.ceil(texts.length / 10) }, (_, index) => texts.slice(index * 10, index * 10 + 10));
  });
  expect(pages.filter((texts) => new Set(texts).size < texts.length)).toEqual([]);
});

test('the titles of gold pieces differ in the part that fits on a card', () => {
  const cut = products.filter(({ jewelleryType }) => jewelleryType === 'gold').map(({ title }) => title.slice(0, 21));
  // indexOf finds the first place of a beginning, so a title at a later place is a repeat.
  expect(cut.filter((title, index) => cut.indexOf(title) !== index)).toEqual([]);
});
