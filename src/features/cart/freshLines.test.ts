/*
 * Checks how cart lines take over current prices, with a mocked answer in place of the shop's.
 * Before each test a spy gives every product the same summary and the same two variants, so lines
 * differ only in the variant id that they look for. Tests that need another answer replace the
 * spy's result, and the mocks are restored after each test.
 */
import { ProductApi } from '@/api/products';
import { answer } from '@/api/testAnswer';
import type { Variant } from '@/records';
import { createCartItem, fetchLatestDataHelper, fetchReferralItem, updateLatestPricesAtOnce } from './freshLines';
import { line } from './testLines';

/**
 * An app price of 0 counts as none: v-A ends up at 799, but v-B stays at 1200.
 */
const variants: Variant[] = [
  { id: 'v-A', price: 999, app_price: 799 },
  { id: 'v-B', price: 1200, app_price: 0 },
];

let details: jest.SpyInstance;
beforeEach(() => {
  details = jest
    .spyOn(ProductApi, 'getNewProductDetails')
    .mockResolvedValue(answer({ product_mini: { id: 1, price: 999, app_price: 799 }, variants }));
});
afterEach(() => jest.restoreAllMocks());

test('lines with a fixed price come first and unchanged; the others get the current prices', async () => {
  // Ten minutes ahead keeps the offer's price, while an expiry of 1, a millisecond after the
  // epoch, has long passed.
  const offer = (afterSellExpiry: number) => line('B', 10, 1, { afterSellItem: true, afterSellExpiry });
  const fixed = [
    line('A', 10, 1, { isMto: true }),
    offer(Date.now() + 600_000),
    line('A', 10, 1, { variant: { id: 'v-A', properties: { Text: 'Asha' } } }),
  ];
  const fresh = await updateLatestPricesAtOnce([line('A', 10, 3, { gift_card: true }), ...fixed, offer(1)]);
  expect(fresh.slice(0, 3)).toEqual(fixed);
  expect(fresh.slice(3)).toMatchObject([
    { quantity: 3, gift_card: true, price: 799, variant: { sku: 'A', price: 799 } },
    { variant: { id: 'v-B', price: 1200 } },
  ]);
  // Only the two lines without a fixed price load their product.
  expect(details).toHaveBeenCalledTimes(2);
});

// A missing id moves to another variant only if exactly one is listed and its title matches.
test.each([
  ['keeps a withdrawn variant if several others could replace it', 'v-GONE', variants, { id: 'v-GONE', price: 10 }],
  ['takes the only variant that is left if it is the same size', 'v-GONE', [{ ...variants[1], title: '10' }], { id: 'v-B', price: 1200 }],
  ['keeps its size if only another one is left', 'v-GONE', [{ ...variants[1], title: '16' }], { id: 'v-GONE', title: '10', price: 10 }],
  ['finds its variant although the server sends the id as a number', '7', [variants[0], { id: 7, price: 500 }], { id: 7, price: 500 }],
])('a line %s', async (_, id, listed, variant) => {
  details.mockResolvedValue(answer({ product_mini: { id: 1, price: 999 }, variants: listed }));
  expect(await updateLatestPricesAtOnce([line('A', 10, 1, { variant: { id, title: '10', price: 10 } })])).toMatchObject([{ variant }]);
});

test('a line whose product can’t be loaded in four attempts stays as it is', async () => {
  details.mockRejectedValue(new Error('offline'));
  expect(await updateLatestPricesAtOnce([line('A', 10)])).toEqual([line('A', 10)]);
  // One attempt and three retries. This is counted before `createCartItem` asks for the product as
  // well.
  expect(details).toHaveBeenCalledTimes(4);
  expect(await createCartItem(1)).toBeNull();
});

test('updating the variants keeps the app’s own prices', async () => {
  jest.spyOn(ProductApi, 'latestVariants').mockResolvedValueOnce(answer(variants)).mockRejectedValueOnce(new Error('offline'));
  const lines = [line('A', 10), line('B', 10, 1, { isByob: true })];
  // v-B is listed at 1200, but a box has a fixed price, so its line stays at 10.
  expect((await fetchLatestDataHelper(lines)).map(({ variant }) => variant?.price)).toEqual([799, 10]);
  // The failure reaches the caller here, unlike in `updateLatestPricesAtOnce`, which returns the
  // old line.
  await expect(fetchLatestDataHelper(lines)).rejects.toThrow('offline');
});

test('a new line has the requested variant or else the first; the referral gift costs nothing', async () => {
  expect(await createCartItem(1, 'v-B')).toMatchObject({ quantity: 1, variant: { price: 1200 } });
  expect(await createCartItem(1, 'v-X')).toMatchObject({ price: 999, variant: { price: 799 } });
  // The line shows 49, but `unitPriceOf` reads the variant's price, so the bill adds 0.
  expect(await fetchReferralItem(1, 49)).toMatchObject({ price: 49, quantity: 1, variant: { id: 'v-A', price: 0 } });
});
