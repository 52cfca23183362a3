/*
 * Checks the rules that sections follow for spacing, splitting tiles into rows, rotating
 * announcements and hiding products that are nearly sold out. The first three are plain
 * calculations; the stock test replaces two product requests with fixed answers.
 */
import { ProductApi } from '@/api/products';
import { answer } from '@/api/testAnswer';
import type { ProductMini } from '@/records';
import { showingTimes, nextShown } from './announcements';
import { generateChunks } from './HorizontalGiftCollection';
import { computeTotalPadding, getSectionStyles } from './sectionStyles';
import { filterInStockProducts } from './stock';

test('spacings are the whole numbers that the server’s values begin with', () => {
  // "8" gives 8, 2.5 is cut to 2, and "none" and the missing sides give 0. Horizontally that makes
  // 8 + 2 = 10, vertically 0 + 4 = 4.
  const section = { additional_data: { paddingLeft: '8', marginRight: 2.5, paddingTop: 'none', marginBottom: 4 } };
  expect(getSectionStyles(section)).toMatchObject({ paddingLeft: 8, marginRight: 2, paddingTop: 0, marginBottom: 4, paddingBottom: 0 });
  expect(computeTotalPadding(section)).toEqual({ horizontal: 10, vertical: 4 });
  expect(computeTotalPadding({ additional_data: null })).toEqual({ horizontal: 0, vertical: 0 });
});

// A row's length is the count divided by the rows, rounded up: 7 in 3 rows gives 3, 3 and the
// remaining 1. Two tiles fill two rows, and no empty third one is returned.
test.each([
  [7, 3, [3, 3, 1]],
  [5, 2, [3, 2]],
  [2, 3, [1, 1]],
  [0, 2, []],
])('%i tiles in %i rows', (count, rows, lengths) => {
  expect(generateChunks(Array.from({ length: count }), rows).map((row) => row.length)).toEqual(lengths);
});

test('announcements repeat; one without a time is skipped, and without any times the first one stays', () => {
  // Follows the rotation for three steps, each search starting just after the announcement shown
  // before. In the second case it finds 1, skips the -1 to reach 3, then passes the end and comes
  // back to 1.
  const firstThree = (...given: (number | string | undefined)[]) => {
    const times = showingTimes(given.map((switch_time) => ({ switch_time })));
    const first = nextShown(times, 0);
    const second = nextShown(times, first + 1);
    return [first, second, nextShown(times, second + 1)];
  };
  expect(firstThree('2000', 3000)).toEqual([0, 1, 0]);
  expect(firstThree(undefined, 3000, -1, 2000)).toEqual([1, 3, 1]);
  expect(firstThree(undefined, 0)).toEqual([0, 0, 0]);
  expect(firstThree()).toEqual([0, 0, 0]);
});

test('a list shows products with more than one piece left, and all of them when the stock can’t be loaded', async () => {
  const product = (id: number, variant?: number) => ({ id, default_variant_id: variant }) as ProductMini;
  // Products 1 and 4 have no variant. The product request supplies variant 10 for 1, with its id
  // as text, and nothing for 4, so 4 drops out.
  const list = [product(1), product(2, 20), product(3, 30), product(4)];
  jest.spyOn(ProductApi, 'fetchMultipleProductMini').mockResolvedValue(answer([{ id: '1', default_variant_id: 10 }]));
  const stock = jest.spyOn(ProductApi, 'getBulkStockStatus').mockResolvedValue(
    answer([
      { variant_id: 20, active_quantity: 1 },
      { variant_id: '30', active_quantity: 2 },
      { variant_id: 10, active_quantity: 5 },
    ]),
  );
  const shown = async () => (await filterInStockProducts(list)).map(({ id }) => id);
  // Product 2 has a single piece left and is hidden. Product 3 comes before 1, so the given order
  // isn't kept here.
  expect(await shown()).toEqual([3, 1]);
  stock.mockRejectedValue(new Error('offline'));
  // When the stock request fails, the list comes back whole and in its given order.
  expect(await shown()).toEqual([1, 2, 3, 4]);
});
