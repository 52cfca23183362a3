import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { updateToken } from '@/api/identity';
import { vendorCalls } from '@/platform/vendors/record';
import type { CartItem } from '@/records';
import { cartList, cartSent, changeCart } from '@/shopper/cart';
import { openTestShop } from '@/shopper/testShop';
import { store } from '@/store';
import { setUserProfileAction } from '@/store/actions';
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
const GIFT = { is_active: true, product_id: 7, price: 49 };
const GIFT_PIECE = { data: { product_mini: { id: 7, title: 'Piece 7' }, variants: [{ id: 700, price: 499 }] } };
const PRICES = { data: { product_mini: { price: 999 }, variants: [] } };

/** Everything that isn't held back is answered within a second. In small steps, as the screen renders only after each. */
async function pass(seconds: number) {
  for (let step = 0; step < seconds * 5; step++) await act(() => jest.advanceTimersByTimeAsync(200));
}

/** The shop answers these requests only when the returned function is called, and later ones at once. */
function hold(path: string) {
  let answer = (_answer: object) => {};
  const answered = new Promise<object>((resolve) => (answer = resolve));
  shop.instead[path] = () => answered;
  return async (body: object = {}) => {
    delete shop.instead[path];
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
  vendorCalls.splice(0);
  shop = openTestShop();
  shop.instead[PRODUCT] = () => PRICES;
  await updateToken('asha');
  await cartList.clear();
});
afterEach(() => jest.useRealTimers());

test.each([
  ['her lines', FETCH, 'covered, busy', 'open, ready'],
  ['their prices', PRODUCT, 'covered, busy', 'open, ready'],
  ['the ways to pay', 'apps/finalPaymentGateways', 'covered, busy', 'open, ready'],
  ['what takes no gift wrap', 'v2/giftExcluded', 'open, busy', 'open, ready'],
  ['whether a gift is due to her', REFERRAL, 'open, busy', 'open, busy'],
  ['her balances', 'apps/users/fetchSecondaryProfile', 'open, busy', 'open, busy'],
  ['what takes no coins', 'v2/promoExcluded', 'open, busy', 'open, busy'],
  ['the coins for each piece', 'v4/screens/products/customPromoPercentage', 'open, busy', 'open, busy'],
])('while the shop hasn’t said %s (%s), the cart is first %s, then %s', async (_what, path, first, then) => {
  const answer = hold(path);
  await openCart([piece(1)]);
  expect(seen()).toBe(first);
  await pass(5);
  expect(seen()).toBe(then);
  await answer();
  expect(seen()).toBe('open, ready');
});

/** The pieces of each cart that was reported as seen. */
const reportedCarts = () =>
  vendorCalls.flatMap(({ service, values }) =>
    service === 'engagement' && values[0] === 'ViewCart' ? [(values[1] as { items: string[] }).items] : [],
  );

test('a cart that is empty on this device isn’t called empty before the shop has answered', async () => {
  const answer = hold(FETCH);
  await openCart([]);
  await pass(10);
  expect(screen.queryByText('Why So Empty?')).toBeNull();
  await answer({ data: [{ id: 5, item: piece(1) }] });
  expect([screen.queryByText('Why So Empty?'), !!screen.getByText('Piece 1'), seen()]).toEqual([null, true, 'open, ready']);
  expect(reportedCarts()).toEqual([['Piece 1']]);
});

test('lines that come late get today’s price, and what she has changed meanwhile stays', async () => {
  const answer = hold(FETCH);
  await openCart([piece(1)]);
  await pass(5);
  fireEvent.press(screen.getByTestId('cart_add_0'));
  await pass(1);
  shop.cart.push({ id: 5, item: piece(2, 1500) });
  shop.instead['apps/productScreen/latestVariants'] = () => ({ data: [{ id: '200', price: 799 }] });
  await answer({ data: [...shop.cart] });
  expect(screen.getByTestId('cart_item_quantity_0')).toHaveTextContent('2');
  expect([!!screen.getByText('Piece 2'), screen.getByTestId('checkout_bar_total').props.children, seen()]).toEqual([true, '₹2,797', 'open, ready']);
  expect(reportedCarts()).toEqual([['Piece 1']]);
});

test('she can’t order before the gift that is due to her is in the cart', async () => {
  const answer = hold(REFERRAL);
  await openCart([piece(1)]);
  const loadGift = hold(PRODUCT);
  await pass(10);
  await answer({ data: GIFT });
  expect([screen.queryByText('Piece 7'), seen()]).toEqual([null, 'open, busy']);
  await loadGift(GIFT_PIECE);
  expect([!!screen.getByText('Piece 7'), !!screen.getByText('Referral Gift'), seen()]).toEqual([true, true, 'open, ready']);
});

test('who signs in at the button gets the gift that is due to her', async () => {
  await updateToken('');
  await openCart([piece(1)]);
  Object.assign(shop.instead, { [REFERRAL]: () => ({ data: GIFT }), [PRODUCT]: () => GIFT_PIECE });
  await updateToken('asha');
  act(() => void store.dispatch(setUserProfileAction({ id: 9 })));
  await pass(1);
  expect(screen.getByText('Referral Gift')).toBeTruthy();
});

test('a gift wrap is offered only once the shop has said which pieces take none', async () => {
  const answer = hold('v2/giftExcluded');
  await openCart([piece(1), piece(2)]);
  await pass(5);
  const offers = () => screen.queryAllByRole('checkbox', { name: /gift wrap/ }).length;
  expect(offers()).toBe(0);
  await answer({ data: [100] });
  expect(offers()).toBe(1);
});

test('lines far below the window ask for their stock once the list can be touched', async () => {
  const answer = hold(PRODUCT);
  await openCart([1, 2, 3, 4, 5, 6, 7, 8].map((id) => piece(id)));
  expect(shop.countRequests('checkStock1')).toBe(6);
  await answer(PRICES);
  expect(shop.countRequests('checkStock1')).toBe(8);
});
