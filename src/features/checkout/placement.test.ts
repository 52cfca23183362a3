import { updateToken } from '@/api/identity';
import { NO_CARD } from '@/features/payments/options';
import { KEYS } from '@/config/storageKeys';
import { go } from '@/navigation/go';
import type { CheckoutParams } from '@/navigation/handOffs';
import { keyValue } from '@/platform/keyValue';
import { vendorCalls } from '@/platform/vendors/record';
import type { CartItem } from '@/records';
import { saveAddresss } from '@/shopper/addresses';
import { openTestShop } from '@/shopper/testShop';
import { store } from '@/store';
import { setUserProfileAction } from '@/store/actions';
import { createDelivery, emailOf } from './delivery';
import { createPlacement, type Attempt } from './placement';
import { ADDRESS, ORDER } from './testOrder';

jest.mock('@/platform/WebPage', () => ({}));

const ORDERS = 'v2/features/orders/';
const OLDER = { ...ADDRESS, id: 54, address1: '3 Hill Road' };

let shopper = 0;
let shop: ReturnType<typeof openTestShop>;
let opened: jest.SpyInstance;
const tell = jest.fn();

/** As another tab of the browser would: nothing here hears of it. */
const keepCart = (items: CartItem[]) => keyValue.set(KEYS.cartItems, JSON.stringify({ items }));

beforeEach(async () => {
  jest.useFakeTimers();
  await updateToken('token');
  store.dispatch(setUserProfileAction({ id: ++shopper }));
  await saveAddresss([]);
  await keepCart(ORDER.cartItems);
  shop = openTestShop();
  shop.instead = {
    'apps/users/getMyAddresses': () => ({ data: [OLDER, ADDRESS] }),
    [`${ORDERS}createTempOrder`]: () => ({ data: { id: 'P1' } }),
    [`${ORDERS}createOrder`]: () => ({ data: { name: '#1' } }),
  };
  opened = jest.spyOn(go, 'to').mockImplementation();
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
  tell.mockClear();
});

async function openCheckout(params: CheckoutParams = { data: ORDER }) {
  const delivery = createDelivery();
  const placement = createPlacement(delivery);
  delivery.typeEmail('asha@example.com');
  delivery.load();
  const attempt: Attempt = { params, details: { option: 'cod', upiId: null, cardInfo: NO_CARD }, tell };
  const press = (times = 1) => Promise.all([...Array.from({ length: times }, () => placement.onCheckout(attempt)), jest.runAllTimersAsync()]);
  await jest.runAllTimersAsync();
  return { delivery, press };
}

const sentOrders = () =>
  jest.mocked(fetch).mock.calls.flatMap(([address, init]) => (String(address).endsWith('/createOrder') ? [JSON.parse(String(init?.body))] : []));

test('presses during and after an order make no second one, and its reports hold no PIN', async () => {
  const { press } = await openCheckout();
  await press(2);
  await press();
  expect(sentOrders()).toMatchObject([{ temp_order_id: 'P1', shipping_address: { id: 55 } }]);
  expect(opened.mock.calls).toMatchObject([['OrderConfirm', { orderTitle: '#1' }]]);
  const reports = JSON.stringify(vendorCalls);
  ['BeginCheckout', 'OrderCompleted', 'GoldRevenue', 'Ordercomp_id', 'NonPartnershipPurchase', 'couponCodeApplied'].forEach((name) => expect(reports).toContain(name));
  expect(reports).not.toContain(ORDER.appliedGiftCards![0].pin);
});

describe('a cash order whose answer is lost', () => {
  const pendingIs = (answer: object) => (shop.instead[`${ORDERS}tempOrder`] = () => answer);

  async function lose() {
    shop.instead[`${ORDERS}createOrder`] = () => ({ status: 504 });
    pendingIs({ status: 504 });
    const { press } = await openCheckout();
    await press();
    expect([tell.mock.calls.length, opened.mock.calls.length, sentOrders().length]).toEqual([1, 0, 1]);
    return press;
  }

  test('is not sent again while nobody can say, and is confirmed once it has a name', async () => {
    const press = await lose();
    await press();
    pendingIs({ data: { order_name: '#7' } });
    await press();
    expect(sentOrders()).toHaveLength(1);
    expect(opened.mock.calls).toMatchObject([['OrderConfirm', { orderTitle: '#7' }]]);
  });

  test('goes again under the same pending order when it was never made', async () => {
    const press = await lose();
    pendingIs({ data: { order_name: '' } });
    await press();
    expect([shop.asked('createTempOrder'), sentOrders().map((order) => order.temp_order_id)]).toEqual([1, ['P1', 'P1']]);
  });

  test('is not sent again when it has no pending order, and she hears each time that nobody can say', async () => {
    shop.instead[`${ORDERS}createTempOrder`] = shop.instead[`${ORDERS}createOrder`] = () => ({ status: 504 });
    const { press } = await openCheckout();
    await press();
    await press();
    expect([sentOrders().length, tell.mock.calls.length]).toEqual([1, 2]);
  });
});

test('a cash order waits for the next press while the shop doesn’t answer at all', async () => {
  const { press } = await openCheckout();
  const answering = jest.mocked(fetch).getMockImplementation()!;
  jest.mocked(fetch).mockRejectedValue(new TypeError('Network request failed'));
  await press();
  expect([tell.mock.calls.length, sentOrders().length]).toEqual([1, 0]);
  jest.mocked(fetch).mockImplementation(answering);
  await press();
  expect(sentOrders()).toMatchObject([{ temp_order_id: 'P1' }]);
});

test.each<[string, CartItem[], boolean, number]>([
  ['were all ordered in another tab are not ordered again', [], false, 0],
  ['are partly in the cart still are ordered', ORDER.cartItems.slice(1), false, 1],
  ['never were in the cart are ordered', [], true, 1],
])('pieces that %s', async (_, cart, isBuyNow, orders) => {
  const { press } = await openCheckout({ data: { ...ORDER, isBuyNow } });
  await keepCart(cart);
  await press();
  expect([sentOrders().length, tell.mock.calls.length]).toEqual([orders, 1 - orders]);
});

test('an order with nothing to pay is placed although cash on delivery is barred', async () => {
  const data = { ...ORDER, disableCod: true, billData: { ...ORDER.billData, totalAmount: 0 } };
  await (await openCheckout({ data, isLoyalty: true })).press();
  expect(sentOrders()).toMatchObject([{ financial_status: 'paid' }]);
});

test('the last order’s address is chosen, and a return that saved nothing leaves the shopper’s own choice', async () => {
  shop.instead['apps/orders/lastOrdersAddress'] = () => ({ data: { ...OLDER, zipcode: undefined, pincode: OLDER.zipcode } });
  const { delivery } = await openCheckout();
  expect(delivery.get().shipping.id).toBe(54);
  await Promise.all([delivery.load(), jest.runAllTimersAsync()]);
  expect(delivery.get().shipping.id).toBe(54);
});

test('the e-mail follows the address to its last letter, and a late profile changes nothing that was typed', () => {
  const delivery = createDelivery();
  ['a@gmail.co', 'a@gmail.com'].forEach((email) => delivery.drafts.shipping.change({ email, phone: '9000000000' }));
  delivery.takeContact({ phone: '9876543210' });
  expect([emailOf(delivery.get(), null), delivery.get().shipping.phone]).toEqual(['a@gmail.com', '9000000000']);
});
