/*
 * Checks which lines of the cart the reminder offers, and that gift details survive on the way to
 * the order. Both tests fill the real cart list against a test shop and then run linesToRemind;
 * the second also builds the order and its bill.
 */
import { shippingInfoOf } from '@/features/cart/bill';
import { line } from '@/features/cart/testLines';
import { cartList } from '@/shopper/cart';
import { openTestShop } from '@/shopper/testShop';
import { linesToRemind, reminderOrder } from './reminder';

// Hands the lines back as they are, so the prices below are the ones that get billed.
jest.mock('@/features/cart/freshLines', () => ({ updateLatestPricesAtOnce: async (lines: unknown) => lines }));

const ring = line('ring', 1500);
const candle = line('candle', 200);
const gold = line('pendant', 9000, 1, { jewellery_type: 'gold' });

// The columns are the rule, the cart, the answers that differ from the usual ones, and the SKUs
// offered. With gold and candle in the cart, the gold drops out first; the candle left alone is an
// add-on, so the result is empty.
test.each([
  ['leaves the gold out', [ring, gold, candle], {}, ['ring', 'candle']],
  ['sells no add-on by itself', [gold, candle], {}, []],
  ['offers no engraving that lacks its text', [ring, line('name', 2000, 1, { isPersonalised: true })], {}, []],
  ['offers nothing that is sold out', [ring], { 'apps/productScreen/checkStock1': () => ({ success: false }) }, []],
  ['offers nothing whose stock is unknown', [ring], { 'apps/productScreen/checkStock1': () => ({ status: 500 }) }, []],
  ['does without the list of add-ons', [ring], { 'apps/collectionScreen/candleProducts': () => ({ status: 500 }) }, ['ring']],
])('the reminder %s', async (_, items, answers, offered) => {
  // The case's answers are spread last so that they can replace the list of add-ons too.
  openTestShop().instead = { 'apps/collectionScreen/candleProducts': () => ({ data: [{ id: candle.id }] }), ...answers };
  await cartList.change(() => ({ items, removed: [] }));
  expect((await linesToRemind()).map(({ variant }) => variant?.sku)).toEqual(offered);
});

test('a gift wrap and its message go from the cart through the reminder to the order, and are billed', async () => {
  openTestShop();
  const gift = { gift_card: true, gift_message: '{"body":"For you"}' };
  await cartList.change(() => ({ items: [{ ...ring, ...gift }, candle], removed: [] }));
  const order = reminderOrder({ lines: await linesToRemind(), shippingInfo: shippingInfoOf(undefined) }, {});
  expect(order.cartItems).toMatchObject([gift, { gift_card: false, gift_message: '' }]);
  // The two lines make 1500 + 200 = 1700, so 50 is billed on top of them.
  expect(order.billData.totalAmount).toBe(1750);
});
