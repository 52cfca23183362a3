import { cartContents, cartSent, changeCart } from '@/shopper/cart';
import { openTestShop } from '@/shopper/testShop';
import type { CartItem } from '@/records';
import { offerOf, scratchedOfferEnd } from './afterSell';
import { settleCart } from './arrival';

const MINUTE = 60_000;

test.each([
  [undefined, 1, 3],
  [0, 1, 3],
  ['0', 0, 0],
  ['5', 5, 5],
  [2.5, 2, 2],
  ['soon', 1, 3],
])('an offer of %p minutes lasts %i from its answer and %i from the scratch', (timeout, listed, scratched) => {
  const offer = offerOf({ timeout, products: [] }, 1000);
  expect(offer?.timeout).toBe(1000 + listed * MINUTE);
  expect(offer && scratchedOfferEnd(offer, 9000)).toBe(9000 + scratched * MINUTE);
});

test('an answer without products is no offer', () => expect(offerOf({ title: 'Soon' }, 0)).toBeNull());

describe('the cart after an order', () => {
  beforeEach(() => void openTestShop());
  afterEach(() => cartSent());

  const line = (id: number): CartItem => ({ id, price: 100, quantity: 1, variant: { id: id * 10 } });

  test.each([
    ['some lines, none with a row yet', (lines: CartItem[]) => ({ cartItems: [lines[0]], cartIdsToDelete: [] }), [2]],
    ['a piece made to order', (lines: CartItem[]) => ({ cartItems: [lines[1]], isMtoOrder: true }), [1]],
    ['a piece bought at once', (lines: CartItem[]) => ({ cartItems: [lines[0]], isBuyNow: true }), [1, 2]],
    ['an order of the web shop', () => ({ cartItems: [] }), []],
  ])('%s', async (_, order, left) => {
    await changeCart(() => [line(1), line(2)]);
    await settleCart(order(await cartContents()));
    expect((await cartContents()).map(({ id }) => id)).toEqual(left);
  });
});
