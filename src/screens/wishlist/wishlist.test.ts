/*
 * Checks how an offer's title is split around its first amount, and how wishlist products are
 * arranged in rows of two.
 */
import { splitAtAmount } from './letter';
import { wishRows } from './wishRows';

test.each([
  ['Get flat ₹1,000 off above ₹5,000', { before: 'Get flat', amount: '₹1,000', after: 'off above ₹5,000' }],
  ['₹200, just for you', { before: '', amount: '₹200', after: ', just for you' }],
  ['Save some ₹ today', null],
])('the offer "%s"', (title, parts) => expect(splitAtAmount(title)).toEqual(parts));

test.each([
  [[], [[1, 3], [4]]],
  [
    [1, 2],
    [[3, 4], 'heading', [1]],
  ],
  [
    [1, 3, 4],
    ['heading', [1, 3], [4]],
  ],
])('the rows of a wishlist with %j sold out and no price for the second product', (soldOut, shown) => {
  // Product 2 costs 0 and so never appears, not even when it is listed as sold out, as in the
  // second case.
  const products = [1, 2, 3, 4].map((id) => ({ id, price: id === 2 ? 0 : 999 }));
  expect(wishRows(products, soldOut, 2).map((row) => (row.kind === 'cards' ? row.products.map(({ id }) => id) : row.kind))).toEqual(shown);
});
