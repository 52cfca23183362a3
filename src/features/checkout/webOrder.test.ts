/*
 * Tests how `settleWebOrder` takes the pieces of a web order out of the cart, using a test shop
 * that answers the order request with fixed items. Both tests use the order name "#5", which is
 * what marks an order as settled, so storage and cart are set up anew before each one.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { updateToken } from '@/api/identity';
import type { CartItem } from '@/records';
import type { OrderLineItem } from '@/records/orders';
import { cartContents, cartList, changeCart } from '@/shopper/cart';
import { openTestShop } from '@/shopper/testShop';
import { settleOrder, type OrderFacts } from './afterOrder';
import { settleWebOrder } from './webOrder';

// An empty module stands in, so the real web page component isn't loaded here.
jest.mock('@/platform/WebPage', () => ({}));

/**
 * The variant id is ten times the piece's id, so pieces 1 and 3 have variants 10 and 30. A name
 * makes the piece an engraved one.
 */
const piece = (id: number, quantity: number, name?: string): CartItem => ({
  id,
  quantity,
  variant: { id: 10 * id, properties: name ? { Text: name } : undefined },
});
/**
 * The last two lines share variant 30 and differ only in the engraved name.
 */
const CART = [piece(1, 3), piece(2, 1), piece(3, 1, 'Asha'), piece(3, 1, 'Mira')];
/**
 * The variant id "10" is a string here and a number in the cart, so ids must match across both
 * types. The second item has no quantity, which counts as 1.
 */
const sold = [
  { order_item_id: 1, id: 1, variant_id: '10', quantity: 2 },
  { order_item_id: 2, id: 3, variant_id: 30, properties: { Text: 'Mira' } },
] as OrderLineItem[];
const FACTS: OrderFacts = { lines: [], gateway: 'cod', option: null, afterSellOrder: false, hasLetter: false, isMto: false, withChain: false };
/**
 * The age is relative to now, as only orders less than 15 minutes old are settled.
 */
const order = (minutesAgo: number) => ({ id: 5, name: '#5', created_at: Date.now() - minutesAgo * 60_000 });
/** Sorted, as the lines may come back in any order. */
const inCart = async () => (await cartContents()).map(({ id, quantity, variant }) => `${quantity} of ${variant?.properties?.Text ?? id}`).sort();
const ALL = ['1 of 2', '1 of Asha', '1 of Mira', '3 of 1'];

beforeEach(async () => {
  await AsyncStorage.clear();
  await cartList.clear();
  await updateToken('asha');
  openTestShop().instead['apps/orders/orderDetailsV2'] = () => ({ data: { items: sold } });
  await changeCart(() => CART);
});
afterEach(() => jest.restoreAllMocks());

// Two of the three pieces 1 and the one engraved "Mira" go; "Asha" stays despite the same variant.
// The second call finds "#5" already settled.
test('an order that was just placed on the web site removes its pieces from the cart, once', async () => {
  expect([await settleWebOrder(order(1)), await inCart()]).toEqual([true, ['1 of 1', '1 of 2', '1 of Asha']]);
  expect([await settleWebOrder(order(2)), await inCart()]).toEqual([false, ['1 of 1', '1 of 2', '1 of Asha']]);
});

// The first order fails on its age of 60 minutes. The second is recent enough, but `settleOrder`
// has dealt with "#5" before, as for an order placed in the app.
test('a link to an older order, or to one that was placed in the app, removes nothing', async () => {
  expect([await settleWebOrder(order(60)), await inCart()]).toEqual([false, ALL]);
  settleOrder(FACTS, undefined, '#5');
  expect([await settleWebOrder(order(1)), await inCart()]).toEqual([false, ALL]);
});
