import { act, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { updateToken } from '@/api/identity';
import type { CartItem } from '@/records';
import { cartList, cartSent, changeCart } from '@/shopper/cart';
import { openTestShop } from '@/shopper/testShop';
import { store } from '@/store';
import { CartOfRoute } from './CartPageNew';
import { LIVE_CART } from './cartVariant';

// What she can do while the shop hasn't answered one of the cart's requests.

const FETCH = 'v2/features/cart/fetch';
const PRODUCT = 'v4/screens/products/productDetails';
const REFERRAL = 'apps/referral/referralActive';

let shop: ReturnType<typeof openTestShop>;

const piece = (id: number, price = 999): CartItem => ({
  id,
  title: `Piece ${id}`,
  price,
  quantity: 1,
  variant: { id: id * 100, sku: `PD${id}`, price },
});
const PRICES = { data: { product_mini: { price: 999 }, variants: [] } };

/** Everything that isn't held back is answered within a second. */
const pass = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));

/** The shop answers these requests only when the returned function is called. */
function hold(path: string) {
  let answer = (_answer: object) => {};
  const answered = new Promise<object>((resolve) => (answer = resolve));
  shop.instead[path] = () => answered;
  return async (body: object = {}) => {
    answer(body);
    await pass(1);
  };
}

async function openCart(lines: CartItem[]) {
  await changeCart(() => lines);
  await pass(1);
  await cartSent();
  render(
    <Provider store={store}>
      <CartOfRoute variant={LIVE_CART} />
    </Provider>,
  );
  await pass(1);
}

const button = () => screen.getByRole('button', { name: 'Checkout Securely' });
const seen = () => `${screen.queryByTestId('cart_veil') ? 'covered' : 'open'}, ${button().props.accessibilityState?.busy ? 'busy' : 'ready'}`;

beforeEach(async () => {
  jest.useFakeTimers({ doNotFake: ['nextTick', 'queueMicrotask', 'setImmediate'] });
  shop = openTestShop();
  shop.instead[PRODUCT] = () => PRICES;
  await updateToken('asha');
  await cartList.clear();
});
afterEach(() => jest.useRealTimers());

test.each([
  ['her lines', 'covered, busy', FETCH],
  ['their prices', 'covered, busy', PRODUCT],
  ['the ways to pay', 'covered, busy', 'apps/finalPaymentGateways'],
  ['what takes no gift wrap', 'open, busy', 'v2/giftExcluded'],
  ['whether a gift is due to her', 'open, busy', REFERRAL],
  ['her balances', 'open, busy', 'apps/users/fetchSecondaryProfile'],
  ['what takes no coins', 'open, busy', 'v2/promoExcluded'],
  ['the coins for each piece', 'open, busy', 'v4/screens/products/customPromoPercentage'],
])('while the shop hasn’t said %s, her cart is %s', async (_what, expected, path) => {
  const answer = hold(path);
  await openCart([piece(1)]);
  expect(seen()).toBe(expected);
  await answer();
  expect(seen()).toBe('open, ready');
});

test('a cart that is empty on this device isn’t called empty before the shop has answered', async () => {
  const answer = hold(FETCH);
  await openCart([]);
  expect(screen.queryByText('Why So Empty?')).toBeNull();
  await answer({ data: [{ id: 5, item: piece(1) }] });
  expect([screen.queryByText('Why So Empty?'), !!screen.getByText('Piece 1'), seen()]).toEqual([null, true, 'open, ready']);
});

test('she can’t order before the gift that is due to her is in the cart', async () => {
  const answer = hold(REFERRAL);
  await openCart([piece(1)]);
  const loadGift = hold(PRODUCT);
  await answer({ data: { is_active: true, product_id: 7, price: 49 } });
  expect([screen.queryByText('Piece 7'), seen()]).toEqual([null, 'open, busy']);
  await loadGift({ data: { product_mini: { id: 7, title: 'Piece 7' }, variants: [{ id: 700, price: 499 }] } });
  expect([!!screen.getByText('Piece 7'), !!screen.getByText('Referral Gift'), seen()]).toEqual([true, true, 'open, ready']);
});

test('a gift wrap is offered only once the shop has said which pieces take none', async () => {
  const answer = hold('v2/giftExcluded');
  await openCart([piece(1), piece(2)]);
  const offers = () => screen.queryAllByRole('checkbox', { name: /gift wrap/ }).length;
  expect(offers()).toBe(0);
  await answer({ data: [100] });
  expect(offers()).toBe(1);
});
