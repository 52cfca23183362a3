/*
 * Renders the cart against a test shop with fake timers and checks what the shopper sees and can
 * order while answers are late, fail or change. A test fills the cart, holds back or replaces some
 * answers, shows the screen and lets time pass in small steps. Single answers are replaced by path
 * in `shop.instead`, while a cut line replaces `fetch` as a whole. The results are read from the
 * veil, the button, the total and the calls of `go.to`. `shop` and `opened` are shared by the
 * tests and set anew before each, so whatever has to be delayed must be set up after that and
 * before the step that asks for it.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { updateToken } from '@/api/identity';
import { HomeStaticsData } from '@/config/homeStatics';
import { LoginScreenNew } from '@/features/signin/LoginScreenNew';
import { go } from '@/navigation/go';
import type { CartParams } from '@/navigation/routeParams';
import { useAppActive } from '@/platform/useAppActive';
import { vendorCalls } from '@/platform/vendors/record';
import type { CartItem } from '@/records';
import { cartList, cartSent, changeCart } from '@/shopper/cart';
import { openTestShop } from '@/shopper/testShop';
import { store } from '@/store';
import { CartOfRoute } from './CartPageNew';
import { LIVE_CART } from './cartVariant';

// What she can do while the shop hasn't answered one of the cart's requests, or while her phone has no connection.

jest.mock('@/platform/useAppActive', () => ({ useAppActive: jest.fn() }));
// Renders nothing, but records its props, so that `signIn` can call the `onLoggedIn` that the cart
// has passed.
jest.mock('@/features/signin/LoginScreenNew', () => ({ LoginScreenNew: jest.fn(() => null) }));

const FETCH = 'v2/features/cart/fetch';
const PRODUCT = 'v4/screens/products/productDetails';
const REFERRAL = 'apps/referral/referralActive';
const BALANCES = 'apps/users/fetchSecondaryProfile';
const EXCLUDED = 'v2/promoExcluded';
const COINS = 'v4/screens/products/customPromoPercentage';
const VARIANTS = 'apps/productScreen/latestVariants';

/**
 * A function and not a ready promise, so that each request gets its own rejection and none exists
 * before somebody handles it.
 */
const LOST = () => Promise.reject(new TypeError('Failed to fetch'));
/**
 * After each of these the cart has to ask again instead of taking the failure for an answer. Each
 * call makes a new `Response`, as a body can be read only once. Some tests take the 502 and the
 * 429 by their index, so the order matters.
 */
const FAILURES = [
  ['no line', LOST],
  ['a 502', async () => new Response('<h1>Bad Gateway</h1>', { status: 502 })],
  ['an unreadable answer', async () => new Response('<h1>Sign in to this Wi-Fi</h1>')],
  ['“too many requests”', async () => new Response('{"message":"Too many requests"}', { status: 429 })],
  ['a request that came too slowly', async () => new Response('', { status: 408 })],
] as const;

let shop: ReturnType<typeof openTestShop>;
let opened: jest.SpyInstance;

/**
 * The ids follow from each other: `piece(1)` has the variant 100 and the SKU `PD1`. The answers
 * below refer to a piece by these.
 */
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

/** A gift is due to her, and her coins pay for half of the piece of ₹1,000. */
const offerGiftAndCoins = () =>
  Object.assign(shop.instead, {
    // With a piece of 1000, 50 percent allows 500 in coins, and the balance of 900 covers that, so
    // the total is ₹500. The product's price is 1000 here because the 999 from `beforeEach` would
    // differ from that of the piece.
    [REFERRAL]: () => ({ data: GIFT }),
    [PRODUCT]: () => ({ data: { product_mini: { title: 'Piece 7', price: 1000 }, variants: [] } }),
    [BALANCES]: () => ({ data: { id: 9, promotional_wallet_balance: 900 } }),
    [COINS]: () => ({ data: [{ sku: 'PD1', percentage: 50 }] }),
  });

/** Everything that isn't held back is answered within a second. In small steps, as the screen renders only after each. */
async function pass(seconds: number) {
  // One second is five steps of 200 ms, and fractions work too: 19.4 makes 97 steps. A single long
  // step would fire later timers before the screen has rendered what the earlier ones changed.
  for (let step = 0; step < seconds * 5; step++) await act(() => jest.advanceTimersByTimeAsync(200));
}

/** The shop answers these requests only when the returned function is called, and later ones at once. */
function hold(path: string) {
  // The empty function only gives the variable a value at first. The promise runs its callback at
  // once, so `answer` is the real `resolve` before anyone can call it.
  let answer = (_answer: object) => {};
  const answered = new Promise<object>((resolve) => (answer = resolve));
  // All requests to this path share one promise, so a single answer also settles those that were
  // repeated in the meantime.
  shop.instead[path] = () => answered;
  return async (body: object = {}) => {
    // Removed before the answer is given, as the answer may set off new requests to the same path.
    // What stood in `shop.instead` before the hold isn't put back, so a test that needs it again
    // has to keep it.
    delete shop.instead[path];
    answer(body);
    await pass(1);
  };
}

/** Every request fails until the returned function is called. */
function cutLine(failure: () => Promise<Response> = LOST) {
  const line = jest.mocked(fetch);
  // Kept so that the returned function can restore it. Until then, what a test puts into
  // `shop.instead` has no effect, because no request gets that far.
  const answer = line.getMockImplementation();
  line.mockImplementation(failure);
  return () => void line.mockImplementation(answer);
}

/**
 * Separate from `showCart`, so that a test can cut the line in between: the lines are then already
 * stored and sent, and only the requests of the screen fail.
 */
async function fillCart(lines: CartItem[]) {
  await changeCart(() => lines);
  await pass(1);
  await cartSent();
}

/**
 * Without `handed` this is her own cart, with it a “Buy Now”. The second that passes here counts
 * towards each waiting time: a `pass(5)` afterwards ends 6 s after the first render.
 */
async function showCart(handed?: CartParams) {
  render(
    <Provider store={store}>
      <CartOfRoute handed={handed} variant={LIVE_CART} />
    </Provider>,
  );
  await pass(1);
}

async function openCart(lines: CartItem[]) {
  await fillCart(lines);
  await showCart();
}

/** She has to sign in at the button. */
async function beGuest() {
  // Both are needed: the checkout button asks for a sign-in only if there is a gate and no token
  // is found.
  HomeStaticsData.update({ cartVariables: { mandatory_login: true } });
  await updateToken('');
}

async function signIn() {
  await updateToken('asha');
  act(() => jest.mocked(LoginScreenNew).mock.lastCall?.[0].onLoggedIn?.());
}

const button = () => screen.getByRole('button', { name: 'Checkout Securely' });
const total = () => screen.getByTestId('checkout_bar_total').props.children;
/**
 * The veil and the button are told apart, as an open cart can still have a busy button: she can
 * already change her lines, but not order yet.
 */
const seen = () => `${screen.queryByTestId('cart_veil') ? 'covered' : 'open'}, ${button().props.accessibilityState?.busy ? 'busy' : 'ready'}`;

beforeEach(async () => {
  // These three stay real, so that work queued with them goes on without the clock being moved.
  jest.useFakeTimers({ doNotFake: ['nextTick', 'queueMicrotask', 'setImmediate'] });
  // Emptied in place, because the code that records the calls holds the same array.
  vendorCalls.splice(0);
  HomeStaticsData.update({});
  jest.mocked(useAppActive).mockReturnValue(true);
  // The spy outlives a test, so its earlier calls have to be cleared. Without a return value of
  // its own it would really navigate.
  opened = jest.spyOn(go, 'to').mockClear().mockReturnValue();
  shop = openTestShop();
  shop.instead[PRODUCT] = () => PRICES;
  await updateToken('asha');
  await cartList.clear();
});
afterEach(() => jest.useRealTimers());

// The last two columns are the states 1 s and 6 s after the first render. Lines and prices are
// waited for 5 s, and what decides the cost or the payment 20 s. The last two rows hold up
// nothing.
test.each([
  ['her lines', FETCH, 'covered, busy', 'open, ready'],
  ['their prices', PRODUCT, 'covered, busy', 'open, ready'],
  ['the ways to pay', 'apps/finalPaymentGateways', 'open, busy', 'open, busy'],
  ['what takes no gift wrap', 'v2/giftExcluded', 'open, busy', 'open, busy'],
  ['whether a gift is due to her', REFERRAL, 'open, busy', 'open, busy'],
  ['her balances', BALANCES, 'open, busy', 'open, busy'],
  ['what takes no coins', EXCLUDED, 'open, busy', 'open, busy'],
  ['the coins for each piece', COINS, 'open, busy', 'open, busy'],
  ['whether an order comes with a free gift', 'apps/discount/freeGiftCheck', 'open, ready', 'open, ready'],
  ['what else she could add', 'apps/collectionScreen/candleProducts', 'open, ready', 'open, ready'],
])('while the shop hasn’t said %s (%s), the cart is first %s, after 5 s %s, and after 20 s she can order', async (_what, path, first, then) => {
  const answer = hold(path);
  await openCart([piece(1)]);
  expect(seen()).toBe(first);
  await pass(5);
  expect(seen()).toBe(then);
  await pass(15);
  expect(seen()).toBe('open, ready');
  await answer();
  expect(seen()).toBe('open, ready');
});

test.each(FAILURES)('%s as she opens the cart costs her neither her coins nor her gift', async (_what, failure) => {
  offerGiftAndCoins();
  await fillCart([piece(1, 1000)]);
  const reconnect = cutLine(failure);
  await showCart();
  // Failed prices uncover the stored lines at once, unlike prices that are merely late, which keep
  // the cart covered for up to 5 s.
  expect(seen()).toBe('open, busy');
  reconnect();
  await pass(4);
  expect([!!screen.getByText('Referral Gift'), total(), seen()]).toEqual([true, '₹500', 'open, ready']);
});

test.each([
  ['is blocked for good', 5, LOST],
  ['is never answered', 20, () => new Promise<never>(() => {})],
])('a request that %s holds up the order for %d s, and she keeps her coins', async (_what, seconds, answer) => {
  offerGiftAndCoins();
  shop.instead[EXCLUDED] = answer;
  await openCart([piece(1, 1000)]);
  // Together with the second in `openCart`, this looks one second before the limit and the next
  // step one second after it: at 4 s and 6 s, or at 19 s and 21 s.
  await pass(seconds - 2);
  expect(seen()).toBe('open, busy');
  await pass(2);
  expect([total(), seen()]).toEqual(['₹500', 'open, ready']);
});

// The times end just after the cart has given up waiting, at 5 s and 20.4 s. The last column is
// the total at that moment. With only the gift lacking it is already ₹500, so the change of the
// total alone can't stop that order.
test.each([
  ['that she had lost', 4, LOST, [REFERRAL, BALANCES, COINS], '₹1,000'],
  ['that was dead', 19.4, () => new Promise<never>(() => {}), [REFERRAL, BALANCES, COINS], '₹1,000'],
  ['that lacked only her gift', 4, LOST, [REFERRAL], '₹500'],
])(
  'a press as soon as a line %s is back orders nothing before she has seen her coins and her gift',
  async (_what, seconds, answer, lacking, first) => {
    offerGiftAndCoins();
    // A copy, as the next line overwrites the entries of `shop.instead` itself.
    const answers = { ...shop.instead };
    lacking.forEach((path) => (shop.instead[path] = answer));
    await openCart([piece(1, 1000)]);
    await pass(seconds);
    expect([total(), seen()]).toEqual([first, 'open, ready']);
    Object.assign(shop.instead, answers);
    fireEvent.press(button());
    await pass(1);
    // The press asks once more for what was given up. The gift, and in two rows the total, then
    // differ from what she saw, so the checkout stays closed and the new bill is shown.
    expect([opened.mock.calls, !!screen.getByText('Referral Gift'), total(), seen()]).toEqual([[], true, '₹500', 'open, ready']);
    // Nothing changes during the second press, so this one opens the checkout.
    fireEvent.press(button());
    await pass(1);
    const data = expect.objectContaining({ referral_gift_added: true, usedPromoBalance: 500 });
    expect(opened.mock.calls).toEqual([['Checkout', expect.objectContaining({ data })]]);
  },
);

test('while the line is away, an open cart asks ever less often', async () => {
  await fillCart([piece(1)]);
  cutLine();
  await showCart();
  // The first two minutes let the pauses between repeats grow, so that only the slowest pace is
  // counted afterwards.
  await pass(120);
  const before = jest.mocked(fetch).mock.calls.length;
  await pass(60);
  // About a dozen kinds of answers are missing, and each is asked for once a minute.
  expect(jest.mocked(fetch).mock.calls.length - before).toBeLessThan(25);
});

test('while the line is away, a cart behind another app asks for nothing', async () => {
  await fillCart([piece(1)]);
  cutLine();
  // Has to be set before the screen is rendered, or the first requests would already be repeated
  // as in a visible cart.
  jest.mocked(useAppActive).mockReturnValue(false);
  await showCart();
  const before = jest.mocked(fetch).mock.calls.length;
  await pass(10);
  expect(jest.mocked(fetch).mock.calls.length - before).toBe(0);
});

/**
 * The id is a string here, while the variant of the piece has the number 100. The price has to
 * reach the line all the same.
 */
const TODAY = { [VARIANTS]: () => ({ data: [{ id: '100', price: 1039 }] }) };
/** The shop refuses to price the variants, as it no longer has one of them, but each product says its price. */
const TODAY_BY_PRODUCT = {
  // A refusal is an answer, unlike the failures above. The refresh therefore goes on with the
  // lines as they are and asks each product for its price.
  [VARIANTS]: () => ({ status: 400, success: false }),
  [PRODUCT]: () => ({ data: { product_mini: { price: 1039 }, variants: [{ id: 100, price: 1039 }] } }),
};
/** How the requests for prices fail, and what the shop says afterwards. */
const OUTAGES = [...FAILURES.map((failure) => [...failure, TODAY] as const), ['no line, and then a refusal,', LOST, TODAY_BY_PRODUCT] as const];

test.each(OUTAGES)('%s for today’s prices lets her change her lines at once, and the order carries today’s price', async (_what, failure, today) => {
  await fillCart([piece(1, 1759)]);
  const line = jest.mocked(fetch);
  const answer = line.getMockImplementation()!;
  // Only requests for prices fail. All others still go to the test shop, so nothing else can keep
  // the button busy.
  line.mockImplementation((address, init) => (/latestVariants|productDetails/.test(String(address)) ? failure() : answer(address, init)));
  await showCart();
  // The visit is reported although the prices failed, as the report follows the first attempt
  // however it ends. The refresh during the press must not report it again, which the last line
  // checks.
  expect([total(), seen(), reportedCarts()]).toEqual(['₹1,759', 'open, busy', [['Piece 1']]]);
  await pass(5);
  expect([total(), seen()]).toEqual(['₹1,759', 'open, ready']);

  line.mockImplementation(answer);
  Object.assign(shop.instead, today);
  fireEvent.press(button());
  await pass(1);
  // The pieces cost ₹1,759 when she pressed and ₹1,039 now, so she has to see the new price before
  // the checkout opens.
  expect([opened.mock.calls, total(), seen()]).toEqual([[], '₹1,039', 'open, ready']);
  fireEvent.press(button());
  await pass(1);
  expect(opened.mock.calls).toEqual([
    ['Checkout', expect.objectContaining({ data: expect.objectContaining({ billData: expect.objectContaining({ totalAmount: 1039 }) }) })],
  ]);
  expect(reportedCarts()).toHaveLength(1);
});

test('while the shop fails, an open cart asks for each product only once, and once more when the shop answers', async () => {
  await fillCart([piece(1), piece(2), piece(3)]);
  const reconnect = cutLine(FAILURES[1][1]);
  const asked = (path: string) => jest.mocked(fetch).mock.calls.filter(([address]) => String(address).includes(path)).length;
  await showCart();
  const [products, prices] = [asked(PRODUCT), asked('latestVariants')];
  expect(products).toBeGreaterThan(0);
  await pass(20);
  // After the first failure each repeat sends only the one request for the prices of all lines, so
  // that count grows while the count for products stands still.
  expect(asked(PRODUCT)).toBe(products);
  expect(asked('latestVariants')).toBeGreaterThan(prices);
  reconnect();
  fireEvent.press(button());
  await pass(1);
  // The shop has answered that one request, so each of the three products is asked for once more.
  expect(asked(PRODUCT)).toBe(products + 3);
});

test.each<[string, CartParams | undefined, asksAgain: boolean]>([
  ['her cart', undefined, true],
  ['a “Buy Now”, which then asks no more', { data: piece(1, 1759) }, false],
])('a shop that fails again after it has said today’s prices doesn’t bring back the old ones in %s', async (_what, handed, asksAgain) => {
  await fillCart([piece(1, 1759)]);
  const line = jest.mocked(fetch);
  const answer = line.getMockImplementation()!;
  shop.instead[VARIANTS] = () => ({ data: [{ id: '100', price: 1039 }] });
  let asked = 0;
  line.mockImplementation((address, init) => {
    // Only the second request for variants is answered. `asked` counts no product requests,
    // because the first condition already ends the expression for those. In her own cart the
    // answer 1039 is shown and the requests after it fail again, which must not restore 1759. A
    // “Buy Now” is done with the second request, so `asked` stays at 2.
    const isFailing = /productDetails/.test(String(address)) || (/latestVariants/.test(String(address)) && ++asked !== 2);
    return isFailing ? FAILURES[3][1]() : answer(address, init);
  });
  await showCart(handed);
  await pass(3);
  expect([asked > 2, total()]).toEqual([asksAgain, '₹1,039']);
});

/** The pieces of each cart that was reported as seen. */
const reportedCarts = () =>
  vendorCalls.flatMap(({ service, values }) =>
    service === 'engagement' && values[0] === 'ViewCart' ? [(values[1] as { items: string[] }).items] : [],
  );

test('a cart that is empty on this device isn’t called empty before the shop has answered', async () => {
  const answer = hold(FETCH);
  await openCart([]);
  // An empty cart is given 20 s instead of 5 s, and by now only 11 s have passed.
  await pass(10);
  expect(screen.queryByText('Why So Empty?')).toBeNull();
  await answer({ data: [{ id: 5, item: piece(1) }] });
  expect([screen.queryByText('Why So Empty?'), !!screen.getByText('Piece 1'), seen()]).toEqual([null, true, 'open, ready']);
  expect(reportedCarts()).toEqual([['Piece 1']]);
});

test.each(FAILURES)('pieces that this device doesn’t have yet appear after %s, and the cart isn’t called empty before', async (_what, failure) => {
  // Put into the shop's cart only, so this device starts without any lines.
  shop.cart.push({ id: 5, item: piece(1) });
  const reconnect = cutLine(failure);
  await showCart();
  expect(screen.queryByText('Why So Empty?')).toBeNull();
  reconnect();
  await pass(3);
  expect([screen.queryByText('Why So Empty?'), !!screen.getByText('Piece 1'), seen()]).toEqual([null, true, 'open, ready']);
});

test('a cart whose pieces can’t be asked for is called empty in the end, and shows them when they come', async () => {
  shop.cart.push({ id: 5, item: piece(1) });
  const reconnect = cutLine();
  await showCart();
  // A request that keeps failing is given up after about 5 s, long before the 20 s for one that is
  // never answered.
  await pass(5);
  expect(screen.getByText('Why So Empty?')).toBeTruthy();
  reconnect();
  await pass(10);
  expect([screen.queryByText('Why So Empty?'), seen()]).toEqual([null, 'open, ready']);
});

test('who empties her cart while the shop hasn’t answered is told that it is empty', async () => {
  hold(FETCH);
  await openCart([piece(1)]);
  // The cart is judged about 7 s after it was shown. One that was empty from the start would still
  // be waiting for the shop at this point.
  await pass(5);
  await act(() => changeCart(() => []));
  await pass(1);
  expect(screen.getByText('Why So Empty?')).toBeTruthy();
});

test('lines that come late get today’s price, and what she has changed meanwhile stays', async () => {
  const answer = hold(FETCH);
  await openCart([piece(1)]);
  await pass(5);
  fireEvent.press(screen.getByTestId('cart_add_0'));
  await pass(1);
  shop.cart.push({ id: 5, item: piece(2, 1500) });
  shop.instead[VARIANTS] = () => ({ data: [{ id: '200', price: 799 }] });
  await answer({ data: [...shop.cart] });
  expect(screen.getByTestId('cart_item_quantity_0')).toHaveTextContent('2');
  // Two pieces at ₹999 and one at today's ₹799 instead of the stored ₹1,500 make ₹2,797.
  expect([!!screen.getByText('Piece 2'), total(), seen()]).toEqual([true, '₹2,797', 'open, ready']);
  // The late lines cause a second refresh of the prices, but the visit was already reported with
  // the stored line.
  expect(reportedCarts()).toEqual([['Piece 1']]);
});

test('she can’t order before the gift that is due to her is in the cart', async () => {
  const answer = hold(REFERRAL);
  await openCart([piece(1)]);
  // Held only now, after the prices of her own piece have come. From here on it delays just the
  // gift's product, which is asked for once the referral is known.
  const loadGift = hold(PRODUCT);
  await pass(10);
  await answer({ data: GIFT });
  expect([screen.queryByText('Piece 7'), seen()]).toEqual([null, 'open, busy']);
  await loadGift(GIFT_PIECE);
  expect([!!screen.getByText('Piece 7'), !!screen.getByText('Referral Gift'), seen()]).toEqual([true, true, 'open, ready']);
});

test('who signs in at the button goes on with her own coins and the gift that is due to her, however late they come', async () => {
  await beGuest();
  await openCart([piece(1, 1000)]);
  fireEvent.press(button());
  await pass(1);
  offerGiftAndCoins();
  // Taken out before `hold` replaces it, since the real answer is passed on by hand later.
  const { [BALANCES]: balances } = shop.instead;
  const answer = hold(BALANCES);
  await signIn();
  await pass(10);
  // The press goes on by itself after the sign-in and waits for the balances, so the cart is
  // covered although its lines are known.
  expect([opened.mock.calls, seen()]).toEqual([[], 'covered, busy']);
  await answer(await balances());
  await pass(1);
  const data = { referral_gift_added: true, usedPromoBalance: 500, billData: { totalAmount: 500 } };
  // No second press is needed. The pieces still cost the ₹1,000 of the first press, and the bill
  // is compared only with the one seen after her coins and gift had loaded.
  expect(opened.mock.calls).toEqual([
    ['Checkout', expect.objectContaining({ data: expect.objectContaining({ ...data, billData: expect.objectContaining(data.billData) }) })],
  ]);
});

test('after a sign-in at the button a dead service is waited for once', async () => {
  await beGuest();
  await openCart([piece(1)]);
  fireEvent.press(button());
  await pass(1);
  // Both wait at the same time, so together they take 20 s and not 40 s.
  hold(COINS);
  hold(EXCLUDED);
  await signIn();
  await pass(19);
  expect(opened).not.toHaveBeenCalled();
  // This press has waited for more than 10 s, so it doesn't ask again for what was given up.
  // Otherwise another 20 s would follow.
  await pass(3);
  expect(opened).toHaveBeenCalledTimes(1);
});

test('coins that fail to load for some seconds after a sign-in at the button are asked for once more by the same press', async () => {
  await beGuest();
  await openCart([piece(1, 1000)]);
  fireEvent.press(button());
  await pass(1);
  offerGiftAndCoins();
  const { [BALANCES]: balances } = shop.instead;
  // The balances fail four times and then come. The cart gives up before that, but within 10 s, so
  // the same press asks again. The total falls from ₹1,000 to ₹500, which she has to see first.
  let failures = 4;
  shop.instead[BALANCES] = () => (failures-- > 0 ? LOST() : balances());
  await signIn();
  await pass(7);
  expect([opened.mock.calls, total(), seen()]).toEqual([[], '₹500', 'open, ready']);
});

test('a price that changes while she signs in at the button is shown before the checkout opens', async () => {
  await beGuest();
  const answer = hold(VARIANTS);
  await openCart([piece(1, 1759)]);
  await pass(5);
  fireEvent.press(button());
  await pass(1);
  await answer({ data: [{ id: '100', price: 1039 }] });
  await signIn();
  await pass(2);
  // The new price was there before the press went on, so the bill doesn't change during the rest
  // of it. Only the price remembered from the first press, ₹1,759, shows the difference.
  expect([opened.mock.calls, total(), seen()]).toEqual([[], '₹1,039', 'open, ready']);
  fireEvent.press(button());
  await pass(1);
  expect(opened).toHaveBeenCalledTimes(1);
});

test.each([
  ['takes them', true],
  ['takes none', false],
])('the sheet for gift cards opens at once, and redeems one only after the shop has said that it %s', async (_what, takesCards) => {
  const answer = hold('apps/finalPaymentGateways');
  await openCart([piece(1)]);
  await pass(1);
  fireEvent.press(screen.getByText('Redeem RUVO Gift Card'));
  // True while the shop's answer is awaited, false once a card can be redeemed, and undefined when
  // there is no such button.
  const redeem = () => screen.queryByRole('button', { name: 'Redeem Now' })?.props.accessibilityState?.busy;
  expect(redeem()).toBe(true);
  await answer({ data: { qwickcilver_new: takesCards } });
  expect(redeem()).toBe(takesCards ? false : undefined);
});

test.each(FAILURES)('the free gift of a cart above ₹2,000 is offered after %s', async (_what, failure) => {
  await fillCart([piece(1, 2500)]);
  // The gift needs a subtotal of ₹2,000, which the piece of ₹2,500 exceeds. These answers count
  // only after `reconnect`.
  Object.assign(shop.instead, {
    'apps/discount/freeGiftCheck': () => ({ status: 200, data: { is_active: true, code: 'GIFT', title: 'Free studs' } }),
    'apps/discount/couponValidity': () => ({ data: { prerequisite_subtotal_range: 2000 } }),
  });
  const reconnect = cutLine(failure);
  await showCart();
  reconnect();
  await pass(3);
  expect(screen.getByText('Free studs')).toBeTruthy();
});

test('a gift wrap is offered only once the shop has said which pieces take none', async () => {
  const answer = hold('v2/giftExcluded');
  await openCart([piece(1), piece(2)]);
  await pass(5);
  const offers = () => screen.queryAllByRole('checkbox', { name: /gift wrap/ }).length;
  // An empty list is also what the cart starts with, so it must not be read as “every piece can be
  // wrapped” while the request is pending.
  expect(offers()).toBe(0);
  await answer({ data: [100] });
  // 100 is the variant of the first piece, so only the second one offers a wrap.
  expect(offers()).toBe(1);
});

// `row` is the place of the checkbox, with her own piece before the gift, and `variantId` is what
// the shop later refuses to wrap.
test.each([
  ['her own piece', 0, 100],
  ['the gift that is due to her', 1, 700],
])('a gift wrap for %s that the shop refuses only at the press isn’t billed', async (_what, row, variantId) => {
  // Both products get the same answer, so it has to contain the variant of the gift as well as
  // that of her piece.
  const variants = [
    { id: 700, price: 499 },
    { id: 100, price: 999 },
  ];
  Object.assign(shop.instead, {
    'v2/giftExcluded': LOST,
    [REFERRAL]: () => ({ data: GIFT }),
    [PRODUCT]: () => ({ data: { product_mini: { price: 999 }, variants } }),
  });
  await openCart([piece(1)]);
  await pass(4);
  fireEvent.press(screen.getAllByRole('checkbox', { name: /gift wrap/ })[row]);
  await pass(1);
  // ₹999 for the piece and ₹50 for the wrap. The gift itself adds nothing to the total.
  expect([total(), seen()]).toEqual(['₹1,049', 'open, ready']);
  shop.instead['v2/giftExcluded'] = () => ({ data: [variantId] });
  fireEvent.press(button());
  await pass(1);
  // The press asks again for the refused wraps, waits until the piece is unwrapped and finds ₹999
  // instead of ₹1,049, so the checkout stays closed.
  expect([opened.mock.calls, total(), seen()]).toEqual([[], '₹999', 'open, ready']);
  fireEvent.press(button());
  await pass(1);
  const data = expect.objectContaining({ billData: expect.objectContaining({ totalAmount: 999 }) });
  expect(opened.mock.calls).toEqual([['Checkout', expect.objectContaining({ data })]]);
});

test('lines far below the window ask for their stock once the list can be touched', async () => {
  const answer = hold(PRODUCT);
  await openCart([1, 2, 3, 4, 5, 6, 7, 8].map((id) => piece(id)));
  // While the prices are held back, two of the eight rows haven't asked yet. The count of 8
  // afterwards also shows that the first six don't ask twice.
  expect(shop.countRequests('checkStock1')).toBe(6);
  await answer(PRICES);
  expect(shop.countRequests('checkStock1')).toBe(8);
});
