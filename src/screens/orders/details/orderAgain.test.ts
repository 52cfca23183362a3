/*
 * Runs `linesToOrderAgain` against a test shop with canned answers, to show which ordered lines
 * come back as cart items and at which price.
 */
import type { OrderLineItem } from '@/records/orders';
import { openTestShop } from '@/shopper/testShop';
import { linesToOrderAgain } from './orderAgain';

afterEach(() => jest.restoreAllMocks());

const ordered = (id: number, more: Partial<OrderLineItem> = {}): OrderLineItem => ({
  order_item_id: id,
  id,
  variant_id: 10,
  price: 900,
  quantity: 2,
  ...more,
});

test('what was made for her can’t be ordered again by one press, for it would come as the plain piece', async () => {
  const shop = openTestShop();
  const product_mini = { id: 1, title: 'Ring', price: 999 };
  // Today's price, 999, differs from the 900 once paid, so the result shows which of them was
  // used.
  shop.instead['v4/screens/products/productDetails'] = () => ({
    data: {
      product_mini,
      variants: [
        { id: 10, price: 999 },
        { id: 11, price: 999 },
      ],
    },
  });
  shop.instead['apps/productScreen/checkStock1'] = () => ({});
  const made = ordered(2, { mtoConfig: { size: '16', metal: '18KT', color: 'Rose Gold' } });
  expect(await linesToOrderAgain([made, ordered(1, { mtoConfig: {} })])).toMatchObject([{ id: 1, quantity: 2, price: 999, variant: { id: 10 } }]);
});
