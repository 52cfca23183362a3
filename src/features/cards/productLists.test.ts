/*
 * Checks how lists of products are filtered and sorted, and how filter texts and detail pictures
 * are turned into what the screens use. Filter and sort results are compared by id, so the order
 * counts too.
 */
import type { ProductMini } from '@/records';
import { filterProducts, setFiltersDataNew, setImages, sortingProducts } from './productLists';

/**
 * The types differ in case and spacing, "Rose Gold" contains "Gold", and the last product has
 * neither type nor tags.
 */
const PRODUCTS: ProductMini[] = [
  { id: 1, product_type: 'nose pin', tags: 'Color_Gold, Stone_Ruby', price: 500 },
  { id: 2, product_type: 'NosePin', tags: 'Color_Rose Gold', price: 999 },
  { id: 3, product_type: 'Rings', tags: 'Color_Silver, Stone_Zircon', price: 1000 },
  { id: 4, price: 700 },
];
const ANY = { min: null, max: null };

// One match within a list is enough, but every list that isn't empty must match: rings or nose
// pins with a ruby leave only 1. "Gold" must not find "Rose Gold", and both price limits are
// inclusive.
test.each([
  [[], [], [], ANY, [1, 2, 3, 4]],
  [['Nose Pin'], [], [], ANY, [1, 2]],
  [[], ['Gold'], [], ANY, [1]],
  [[], ['Silver', 'Rose Gold'], [], ANY, [2, 3]],
  [['rings', 'nosepin'], [], ['Ruby'], ANY, [1]],
  [[], [], [], { min: 500, max: 999 }, [1, 2, 4]],
  [[], [], [], { min: 500, max: null }, [1, 2, 3, 4]],
])('types %j, colours %j, stones %j, prices %j leave %j', (types, colours, stones, range, ids) =>
  expect(filterProducts(PRODUCTS, types, colours, stones, range).map(({ id }) => id)).toEqual(ids),
);

test('products without the sorted field keep their order', () => {
  // Sorted as a copy, so that PRODUCTS keeps its order even if the sorting is done in place.
  expect(sortingProducts([...PRODUCTS], 'price', 'desc').map(({ id }) => id)).toEqual([3, 2, 4, 1]);
  expect(sortingProducts([...PRODUCTS], 'created_at', 'asc').map(({ id }) => id)).toEqual([1, 2, 3, 4]);
});

test('filter texts become options, whatever spaces they contain', () =>
  expect(setFiltersDataNew(' rings ,ear   cuffs,,', '', 'Gold')).toEqual({
    productType: [
      { id: 1, title: 'Rings', isSelected: false },
      { id: 2, title: 'Ear cuffs', isSelected: false },
    ],
    stoneType: [],
    colorType: [{ id: 1, title: 'Gold', isSelected: false }],
  }));

const picture = (image: string) => ({ image, viewType: 'image' as const });
// "A" is in the details as well as the main picture but appears once, and a null src is left out.
test.each([
  [[{ src: 'A' }, { src: 'B' }], 'A', ['A', 'B']],
  [[{ src: 'B' }, { src: null }], '', ['B']],
  [undefined, 'A', ['A']],
])('detail pictures %j are added to the main one, %p', (details, main, expected) =>
  expect(setImages(details, [picture(main)])).toEqual(expected.map(picture)),
);
