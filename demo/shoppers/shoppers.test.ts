/*
 * Plays the app against one running shop and checks what a shopper may see, buy and be paid back.
 * The tests talk to the shop through `shop.device`, whose `token` says for which account a request
 * speaks. They share its stock and accounts, so shoppers come from new phone numbers, and stock
 * and balances are mostly compared with a reading taken earlier in the same test. An online
 * purchase takes one path: `pay` asks for a payment and gets a `temp_order_id`, the order's data
 * is attached to that id, and `demo/pay` plays the gateway's answer. Recharges and memberships use
 * the same payments, but are claimed by a request of their own afterwards.
 */
import { products, stockOf, type Product } from '../catalogue';
import { madeToOrderExtra } from '../catalogue/details';
import { COIN_OFFERS } from '../content/pages';
import { minis } from '../routes/catalogue';
import { contentRoutes } from '../routes/content';
import { reviewRoutes } from '../routes/reviews';
import { shopperRoutes } from '../routes/shoppers';
import { testRoutes } from '../routes/testing';
import { openShop } from '../testShop';
import { ordinal } from '../wording';
import { createAccount } from './accounts';
import { priceOf } from './lines';
import { placeOrder } from './orders';

let shop: Awaited<ReturnType<typeof openShop>>;
/**
 * The last number handed out. It is shared by the whole run and only grows, so no two calls of
 * `newPhone` give the same one.
 */
let phones = 7000000000;
/**
 * The sum is stored before it is turned into text, so the first call gives "7000000001".
 */
const newPhone = () => String((phones += 1));

// The log is muted before the shop opens, so that its start prints nothing either. The four groups
// of routes are spread into one table, and a path outside them isn't served here.
beforeAll(async () => {
  jest.spyOn(console, 'log').mockImplementation(() => {});
  shop = await openShop({ ...contentRoutes, ...reviewRoutes, ...shopperRoutes, ...testRoutes });
});
// Hands the result of `close` to Jest, which waits for it if it is a promise.
afterAll(() => shop.close());

/** A device whose shopper has orders, addresses, money and rewards already. */
async function knownShopper() {
  // Takes two numbers, one to name the device and another for the shopper. The token is set by
  // hand because `demo/shopper` is called in place of `signIn`.
  const device = shop.device(`device ${newPhone()}`);
  device.token = (await device.post('demo/shopper', { phone: newPhone() })).data.token;
  return device;
}

/**
 * Picked once, when the file loads, so the indexes used below keep their meaning after pieces are
 * sold. With more than three in stock, the order for three pieces further down can't be refused
 * for want of stock.
 */
const silver = products.filter((product) => product.jewelleryType === 'silver' && stockOf(product.variants[0].id) > 3);

/**
 * Builds an order whose sum is right: two pieces at 1299 give "2598.0", text with one decimal.
 * `rest` is spread last, so a test can replace any field, even the whole of `line_items`, to tell
 * a lie.
 */
function checkout(product: Product, quantity = 1, rest: object = {}) {
  const [variant] = product.variants;
  const price = priceOf(variant);
  return {
    line_items: [{ variant_id: variant.id, sku: variant.sku, price, quantity }],
    shipping_address: { first_name: 'Mira', address1: '1', city: 'Bengaluru', zipcode: '560038' },
    checkoutFinalAmount: (price * quantity).toFixed(1),
    ...rest,
  };
}

/**
 * Only asks for a payment and moves no money. The route counts in hundredths, so 500 is sent as
 * 50000. The whole answer is returned, which lets a test look at a refusal as well as at
 * `temp_order_id`.
 */
const pay = (device: Awaited<ReturnType<typeof knownShopper>>, amount: number, transaction_type = 'order') =>
  device.post('v2/features/orders/generateRazorpayToken', { amount_in_cents: amount * 100, transaction_type });

test('a token opens one account, none is an ordinary refusal, a wrong one signs out', async () => {
  // This device never signs in, so the first request below carries no account.
  const device = shop.device('v');
  expect(await device.get('apps/users/fetchProfile')).toMatchObject({ http: 200, success: false });
  device.token = 'made up';
  expect(await device.get('apps/users/fetchProfile')).toMatchObject({ http: 403, success: false });
  // A cart can also be used without signing in, yet a token that is wrong must not fall back to
  // the visitor's own cart.
  expect(await device.get('v2/features/cart/fetch?item_type=cart')).toMatchObject({ http: 403 });
});

test('nothing of one shopper is reached by another who knows its ids', async () => {
  // Both need the ready-made orders, addresses and rewards, because the first of each of the
  // owner's is taken below.
  const [owner, other] = [await knownShopper(), await knownShopper()];
  const row = (await owner.post('v2/features/cart/add', { item_type: 'cart', item: { id: 'x' } })).data.id;
  const [order] = (await owner.get('apps/orders/fetchOrders?page=1')).data;
  const [address] = (await owner.get('apps/users/getMyAddresses')).data;
  const [reward] = (await owner.get('v2/features/loyalty/userActiveRewards')).data;
  const payment = (await pay(owner, 500, 'wallet')).data.temp_order_id;
  // Paid before the other shopper tries to use it, so that the refused recharge can't be put down
  // to a missing payment.
  await owner.post('demo/pay', { temp_order_id: payment, outcome: 'paid' });

  // Each request carries a real id of the owner's, so it can fail only because of who is asking.
  // The order's name loses its "#", which would start the fragment of a URL and never reach the
  // shop.
  const refused = await Promise.all([
    other.get(`v2/features/cart/remove?id=${row}`),
    other.post('v2/features/cart/update', { id: row, item: { id: 'y' } }),
    other.get(`apps/orders/orderDetailsV2?id=${order.id}`),
    other.get(`v2/admin/orderByName?name=${order.name.slice(1)}`),
    other.post('apps/orders/cancelOrder1', { id: order.id, reason: 'Other' }),
    other.post('apps/users/updateAddresss', { ...address, city: 'Elsewhere' }),
    other.post('v2/features/loyalty/scratchCard', { id: reward.id }),
    other.get(`v2/features/orders/tempOrder?id=${payment}`),
    other.post('v2/features/wallet/walletRecharge1', { transaction_id: payment, amount: 500 }),
  ]);
  // Compares the full list, so a failure shows by its position which request got through.
  expect(refused.map(({ success }) => success)).toEqual(refused.map(() => false));
  // A refusal could still have changed something. The other's cart must have gained nothing, and
  // the owner's row must still be there with item "x", neither removed nor changed to "y".
  expect((await other.get('v2/features/cart/fetch?item_type=cart')).data).toEqual([]);
  expect((await owner.get('v2/features/cart/fetch?item_type=cart')).data).toEqual([
    { id: row, item_type: 'cart', user_type: 'registered', item: { id: 'x' } },
  ]);
});

test('a visitor’s lists join the account that signs in on the device, once, and keep their row ids', async () => {
  const device = shop.device('guest one');
  // A second visitor who never signs in. The wish for `silver[1]` must not turn up in the new
  // account's list.
  const stranger = shop.device('guest two');
  const row = (await device.post('v2/features/cart/add', { item_type: 'cart', item: { id: 'x' } })).data.id;
  await device.post('v2/omnichannel/addToWishlist', { product_id: silver[0].id });
  await stranger.post('v2/omnichannel/addToWishlist', { product_id: silver[1].id });

  const { userProfile } = await device.signIn(newPhone());
  // After the sign-in the app uses the account's id as visitor id.
  const after = shop.device(userProfile.id);
  // The device made with the new id knows no account yet, so it takes over the token from the
  // sign-in.
  after.token = device.token;
  // Neither id belongs to anybody here. The lists have to be found without them, and sending the
  // pair twice must not double a row.
  const pairing = { user_id: 'somebody else', random_user_id: 'never used' };
  await after.post('apps/users/pairRandomUsers', pairing);
  await after.post('apps/users/pairRandomUsers', pairing);
  expect((await after.get('v2/features/cart/fetch?item_type=cart')).data).toEqual([
    { id: row, item_type: 'cart', user_type: 'registered', item: { id: 'x' } },
  ]);
  // Exactly one wish: the visitor's own, not repeated by the second pairing and without the
  // stranger's.
  expect((await after.get('v2/omnichannel/getWishlist')).data).toEqual([{ product_id: silver[0].id }]);
  // Once the account's token is off the first device, its visitor's cart is empty: the rows were
  // moved to the account, not copied.
  device.token = '';
  expect((await device.get('v2/features/cart/fetch?item_type=cart')).data).toEqual([]);
});

test('a review belongs to its account: who types the writer’s e-mail neither reads nor changes it, and new stars keep its words', async () => {
  const owner = await knownShopper();
  const { data: profile } = await owner.get('apps/users/fetchProfile');
  const { id } = silver[0];
  await owner.post('apps/reviews/addMobileReview', { productId: id, rating: 4, review: 'My own words' });
  // Sent without `review`, as when only the stars are tapped. It has to turn the 4 into a 5 and
  // leave the words alone.
  await owner.post('apps/reviews/addMobileReview', { productId: id, rating: 5 });

  const stranger = shop.device('reviewing stranger');
  await stranger.signIn(newPhone());
  // The stranger's profile now holds the owner's e-mail, so a review looked up by e-mail would be
  // found by the wrong person.
  await stranger.post('apps/users/updateProfile', { profile: { email: profile.email } });
  expect((await stranger.get(`apps/reviews/fetchUserReview?product_id=${id}`)).data).toBeNull();
  await stranger.post('apps/reviews/addMobileReview', { productId: id, rating: 1, review: 'Other words' });

  // The latest review comes first, so the stranger's single star stands before the owner's five.
  // The list is cut to two because `toMatchObject` wants arrays of equal length and the piece may
  // have other reviews.
  const { reviews } = (await stranger.get(`v4/screens/products/reviews?id=${id}`)).data;
  expect(reviews.slice(0, 2)).toMatchObject([{ rating: 1 }, { rating: 5, review: 'My own words' }]);
  // Searches the whole answer as text, so the address would be noticed in any field, also in a
  // nested one.
  expect(JSON.stringify(reviews)).not.toContain(profile.email);
});

test('signing up as a guest opens nobody’s account, and an e-mail that was only typed signs in to none', async () => {
  const owner = await knownShopper();
  const { data: profile } = await owner.get('apps/users/fetchProfile');
  const guest = shop.device('g');
  await guest.post('v2/features/cart/add', { item_type: 'cart', item: { id: 'x' } });
  // Gives both the e-mail and the phone of an existing account, the strongest case for being
  // mistaken for its owner.
  const { data } = await guest.get(`apps/users/fbLogin?email=${profile.email}&loginType=guest&phone=${profile.phone}`);
  expect(data.userProfile.id).not.toBe(profile.id);
  guest.token = data.token;
  // The row that was added before the guest's account existed has come along to it.
  expect((await guest.get('v2/features/cart/fetch?item_type=cart')).data).toHaveLength(1);
  // The guest stays signed in, hence 200 and not 403, but gets no orders to see.
  expect(await guest.get('apps/orders/fetchOrders?page=1')).toMatchObject({ http: 200, success: false });
  expect(await guest.post('v2/users/sendOtp', { phone: newPhone() })).toMatchObject({ http: 200, success: false });

  const newcomer = shop.device('n');
  await newcomer.signIn(newPhone());
  // Mixes a field that a shopper may fill in with two that only the shop may set. The e-mail is
  // stored, while the balance and the membership must stay as they were.
  await newcomer.post('apps/users/updateProfile', { profile: { email: 'typed@example.com', wallet_balance: 5000, is_tuli_member: true } });
  expect((await newcomer.get('apps/users/fetchProfile')).data).toMatchObject({
    email: 'typed@example.com',
    wallet_balance: 0,
    is_tuli_member: false,
  });
  // The address now stands in a profile, but nobody has shown that it is hers. Signing in with it
  // must answer as for an unknown address.
  expect((await guest.get('apps/users/appLogin?email=typed%40example.com&type=email')).data).toEqual({ newUser: true });
});

test('an online order exists only once the gateway has been paid, and then once', async () => {
  const device = await knownShopper();
  const product = silver[0];
  const order = checkout(product, 2);
  // Read before anything is ordered, for the comparison after the payment and again after the
  // cancel.
  const before = stockOf(product.variants[0].id);
  const count = async () => (await device.get('apps/orders/fetchOrders?page=1')).data.length;
  const orders = await count();

  // `checkoutFinalAmount` is text, and `pay` multiplies a number.
  const { temp_order_id } = (await pay(device, Number(order.checkoutFinalAmount))).data;
  expect(await device.post('v2/features/orders/updateTempOrderContent', { id: temp_order_id, order_data: order })).toMatchObject({
    success: true,
  });
  // The app says that it has paid, but the gateway has said nothing yet. The claim must count for
  // nothing: no order name and no piece taken from the shelf.
  expect(await device.post('v2/features/orders/createOrder', { ...order, temp_order_id, financial_status: 'paid' })).toMatchObject({
    success: false,
  });
  expect((await device.get(`v2/features/orders/tempOrder?id=${temp_order_id}`)).data).toMatchObject({
    payment_status: 'pending',
    order_name: '',
  });
  expect(stockOf(product.variants[0].id)).toBe(before);

  // A gateway may report the same payment more than once. The second report must neither add an
  // order nor take another two pieces.
  await device.post('demo/pay', { temp_order_id, outcome: 'paid' });
  await device.post('demo/pay', { temp_order_id, outcome: 'paid' });
  const { data } = await device.get(`v2/features/orders/tempOrder?id=${temp_order_id}`);
  expect(data).toMatchObject({ payment_status: 'processing', order_name: expect.stringMatching(/^#ZX\d+$/) });
  // With three orders before there are four now, and a stock of ten has gone down to eight, not to
  // six.
  expect(await count()).toBe(orders + 1);
  expect(stockOf(product.variants[0].id)).toBe(before - 2);

  const { id } = (await device.get(`v2/admin/orderByName?name=${data.order_name.slice(1)}`)).data;
  expect(await device.post('apps/orders/cancelOrder1', { id, reason: 'Other' })).toMatchObject({ success: true });
  // The second cancel has to be refused, or the two pieces would return to the shelf twice and the
  // stock would end above `before`.
  expect(await device.post('apps/orders/cancelOrder1', { id, reason: 'Other' })).toMatchObject({ success: false });
  expect(stockOf(product.variants[0].id)).toBe(before);
});

test('the coupon for a first order is offered until there is one', async () => {
  // Asks at both places where the app shows coupons, a product's page and the cart, which have to
  // agree.
  const isOffered = async (device: Awaited<ReturnType<typeof knownShopper>>) => {
    const answers = [
      await device.get(`apps/discount/displayCoupons?id=${silver[0].id}`),
      await device.post('apps/discount/eligibleCoupons', { products_with_price: [] }),
    ];
    return answers.map(({ data }) => data.coupons.some(({ name }: { name: string }) => name === 'FIRST15'));
  };
  // The first device isn't signed in, so a visitor without an account counts as somebody who has
  // yet to order.
  expect(await isOffered(shop.device('newcomer'))).toEqual([true, true]);
  expect(await isOffered(await knownShopper())).toEqual([false, false]);
});

test('cash on delivery pressed twice makes one order', async () => {
  const device = await knownShopper();
  const order = checkout(silver[1]);
  const { id } = (await device.post('v2/features/orders/createTempOrder?', { amount_in_cents: 1, order_data: order })).data;
  // Both requests are sent before either is answered, as with a double tap. They share one
  // `temp_order_id`, and the later one must be given the order that the earlier one made.
  const [first, second] = await Promise.all([1, 2].map(() => device.post('v2/features/orders/createOrder', { ...order, temp_order_id: id })));
  expect(first.data.name).toBe(second.data.name);
});

// Each object replaces fields of an order for three pieces that is otherwise right. The first
// entry of a row only completes the test's title.
test.each([
  ['a price of the app’s own making', { checkoutFinalAmount: '1.0' }],
  ['a discount without a coupon', { checkoutFinalAmount: '1.0', discountAmount: '5000.0', discount_codes: [{ code: 'NOSUCH', amount: 5000 }] }],
  ['more coins than a fifth of the order', { checkoutFinalAmount: '0.0', usedPromoBalance: '99999.0' }],
  ['more wallet money than there is', { checkoutFinalAmount: '0.0', usedWalletAmount: '99999.0' }],
  [
    'a gift card twice',
    {
      checkoutFinalAmount: '0.0',
      giftCardAmount: '99999.0',
      giftCardDetails: [1, 2].map(() => ({ code: '1007090010001000', pin: '123456', amount: 1000 })),
    },
  ],
  ['fewer than no pieces', { line_items: [{ variant_id: silver[2].variants[0].id, price: 1, quantity: -1 }] }],
])('an order with %s is refused and takes nothing', async (_, rest) => {
  const device = await knownShopper();
  // Stock and wallet are read as a pair before and after, because a refusal that comes halfway
  // could already have taken one of them.
  const before = [stockOf(silver[2].variants[0].id), (await device.get('apps/users/getWalletBalance')).data];
  expect(await device.post('v2/features/orders/createOrder', checkout(silver[2], 3, rest))).toMatchObject({ success: false });
  expect([stockOf(silver[2].variants[0].id), (await device.get('apps/users/getWalletBalance')).data]).toEqual(before);
});

// In the first row the sum is right, but the order was cancelled before the money came. In the
// second nothing is cancelled and the payment is one too high: an order of 999 is paid with 1000.
test.each([
  ['comes after the cancel', 0, true, 'refund due'],
  ['is not the order’s sum', 1, false, 'failed'],
])('money that %s orders nothing', async (_, extra, isCancelled, payment_status) => {
  const device = await knownShopper();
  // The card is there for its PIN, which must not come back in the answer below. Its amount of 0
  // leaves the sum as it was.
  const order_data = checkout(silver[0], 1, { giftCardDetails: [{ code: '6000', pin: '123456', amount: 0 }] });
  const { temp_order_id: id } = (await pay(device, Number(order_data.checkoutFinalAmount) + extra)).data;
  await device.post('v2/features/orders/updateTempOrderContent', { id, order_data });
  // Has to happen after the order is attached and before the payment, so that the money meets an
  // order that is already cancelled.
  if (isCancelled) await device.get(`v2/features/orders/cancelTempOrder?id=${id}`);
  await device.post('demo/pay', { temp_order_id: id, outcome: 'paid' });
  const { data } = await device.get(`v2/features/orders/tempOrder?id=${id}`);
  expect(data).toMatchObject({ payment_status, order_name: '' });
  expect(JSON.stringify(data)).not.toContain('123456');
  // Whatever became of the payment, it must not be listed with the shopper's open ones.
  expect((await device.get('v2/features/orders/tempOrders')).data).not.toContainEqual(expect.objectContaining({ id }));
});

test('a paid recharge is booked once for money and once for coins, at the amount that was paid', async () => {
  const device = shop.device('w');
  await device.signIn(newPhone());
  const { temp_order_id } = (await pay(device, 1000, 'wallet')).data;
  // The app names 900000 although only 1000 is asked for and paid. The balances below show which
  // of the two is booked.
  const recharge = { transaction_id: temp_order_id, amount: 900000 };
  // Too early: the payment exists but hasn't been paid. This refusal must not use it up, since the
  // same id has to work afterwards.
  expect(await device.post('v2/features/wallet/walletRecharge1', recharge)).toMatchObject({ success: false });
  await device.post('demo/pay', { temp_order_id, outcome: 'paid' });
  // Two requests for money and two for coins, all at once. Each kind may count once, so 1000 and
  // 50 are right, while 2000 or 100 would mean a double booking.
  await Promise.all(
    [recharge, recharge, { ...recharge, isTuliSpecial: true }, { ...recharge, isTuliSpecial: true }].map((body) =>
      device.post('v2/features/wallet/walletRecharge1', body),
    ),
  );
  expect((await device.get('apps/users/fetchProfile')).data).toMatchObject({
    primary_wallet_balance: 1000,
    promotional_wallet_balance: 50,
  });
});

test('a membership begins only when its price is paid, returns that once, and is not sold twice', async () => {
  const device = shop.device('m');
  await device.signIn(newPhone());
  // The price is the shop's to name, so a payment of 1 can't even be started.
  expect(await pay(device, 1, 'zenno')).toMatchObject({ success: false });
  const { temp_order_id } = (await pay(device, 50, 'zenno')).data;
  const activate = () => device.post('apps/features/tuli/activateTuli', { transaction_id: temp_order_id });
  // Names no payment and asks for 5000. The balance of 50 at the end shows that the price paid is
  // returned, not the sum in the request.
  const cashback = () => device.post('v2/features/wallet/walletRecharge1', { amount: 5000, isTuliSpecial: true, zennoSetup: true });
  // An array's entries are evaluated from left to right, so the cashback is asked for only after
  // the activation has been answered. Both are tried unpaid first, then paid.
  expect([await activate(), await cashback()]).toMatchObject([{ success: false }, { success: false }]);
  await device.post('demo/pay', { temp_order_id, outcome: 'paid' });
  expect([await activate(), await cashback()]).toMatchObject([{ success: true }, { success: true }]);
  expect(await pay(device, 50, 'zenno')).toMatchObject({ success: false });
  expect((await device.get('apps/users/fetchProfile')).data).toMatchObject({ is_tuli_member: true, primary_wallet_balance: 50 });
});

test('a payment at the web checkout buys a gift card or a recharge, never both, and is no pending recharge', async () => {
  const device = shop.device('g');
  await device.signIn(newPhone());
  const { orderId } = (await device.get('apps/orders/generateCFToken?amount=500')).data;
  expect((await device.get('apps/users/fetchSecondaryProfile')).data.wallet_payment_ref_id).toBe('');
  // The same request is sent before and after the payment, so the payment alone makes the
  // difference.
  const buy = () => device.post('apps/features/wallet/createNewCard', { transaction_id: orderId, amount: 500, phoneNumber: '9000012345' });
  expect(await buy()).toMatchObject({ success: false });
  await device.post('demo/pay', { temp_order_id: orderId, outcome: 'paid' });
  expect(await buy()).toMatchObject({ success: true });
  // The money was spent on the card. If the recharge took it too, one payment of 500 would buy
  // goods for 1000.
  expect(await device.post('v2/features/wallet/walletRecharge1', { transaction_id: orderId, amount: 500 })).toMatchObject({ success: false });
});

test('gold in another metal is sold at that metal’s price, from an empty shelf, and no cheaper', async () => {
  const device = await knownShopper();
  // An empty shelf matters: a ring in stock could be sold without being made to order. The `!`
  // relies on the catalogue having such a ring.
  const ring = products.find((product) => product.metal === '18K Gold' && !stockOf(product.variants[0].id))!;
  const [variant] = ring.variants;
  // The extra is negative here, since 14KT costs less. A ring at 20000 with an extra of -3000 is
  // sold for 17000; the next line makes sure that the price did fall.
  const price = priceOf(variant) + madeToOrderExtra(ring, '14KT').additional_price;
  expect(price).toBeLessThan(priceOf(variant));
  // `answers` is the price that the app claims, both for the line and for the sum, so the two
  // agree even when the claim is wrong.
  const order = (answers: number, mtoConfig?: object) => ({
    ...checkout(ring, 1, { checkoutFinalAmount: answers.toFixed(1), isMtoOrder: true }),
    line_items: [{ variant_id: variant.id, price: answers, quantity: 1, mtoConfig }],
  });
  const { temp_order_id } = (await pay(device, price, 'mto')).data;
  const accepts = async (order_data: object) =>
    (await device.post('v2/features/orders/updateTempOrderContent', { id: temp_order_id, order_data })).success;
  // Three tries on one payment. The lower price is refused without the other metal, refused again
  // when it is 1000 too low, and accepted only with the metal and the exact price.
  expect(await accepts(order(price))).toBe(false);
  expect(await accepts(order(price - 1000, { metal: '14kt' }))).toBe(false);
  expect(await accepts(order(price, { metal: '14kt' }))).toBe(true);
  expect((await device.post('demo/pay', { temp_order_id, outcome: 'paid' })).data).toMatchObject({ payment_status: 'processing' });
  const [{ id }] = (await device.get('apps/orders/fetchOrders?page=1')).data;
  const [line] = (await device.get(`apps/orders/orderDetailsV2?id=${id}`)).data.items;
  // The struck-out price moves by the same difference: 25000 beside 20000 becomes 22000 beside
  // 17000.
  expect(line).toMatchObject({ price, compare_at_price: variant.compare_at_price + price - priceOf(variant) });
  // She already had one that is being made.
  expect((await device.get('v2/features/mto/activeAppOrdersV2')).data).toHaveLength(2);
});

/**
 * Finds a piece by its kind and its days of delivery. It runs while the table below is built,
 * before the first test, so it sees the stock that nobody has bought from yet.
 */
const arriving = (days: number, kind: string) =>
  products.find(({ jewelleryType, deliveryDays, variants: [{ id }] }) => jewelleryType === kind && deliveryDays === days && stockOf(id) > 2)!;

// All rows start on 3 June. The day is 3 plus the delivery days minus one, and one more from an
// order after five: gold with six days arrives on the 8th, or on the 9th if ordered at 18:00. Only
// the 3rd and the 4th have a word.
test.each([
  ['a silver ring before five', arriving(1, 'silver'), '11:00', 3, 'Today'],
  ['a silver ring after five', arriving(1, 'silver'), '18:00', 4, 'Tomorrow'],
  ['gold before five', arriving(6, 'gold'), '11:00', 8, undefined],
  ['gold after five', arriving(6, 'gold'), '18:00', 9, undefined],
  ['a name', arriving(7, 'personalised'), '11:00', 9, undefined],
])('%s arrives on the day that its page, its card, the cart and the order name', async (_, product, time, day, word) => {
  // Only `Date.now` is fixed. The offset is written out, so the hour of the order doesn't depend
  // on the time zone of the machine.
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.parse(`2030-06-03T${time}:00+05:30`));
  const [{ id, sku, price }] = product.variants;
  const device = shop.device('somebody');
  const page = (await device.get(`secondary/getDeliveryTime?pin=560038&sku=${sku}`)).message;
  const { same_day_delivery_skus: today, one_day_delivery_skus: tomorrow } = (
    await device.get('apps/productScreen/getFastDeliverySkus?pincode=560038')
  ).data;
  const [card] = minis([product], '', '560038');
  const data = { line_items: [{ variant_id: id, quantity: 1 }], shipping_address: { zipcode: '560038' }, checkoutFinalAmount: price };
  const order = placeOrder(createAccount(), data, price);
  // Put back before the expectations, so that a failing one doesn't leave the tests after it in
  // 2030.
  clock.mockRestore();

  expect(page).toContain(`, ${ordinal(day)} June.`);
  // Without a word both sides are undefined: gold's card promises no day at all.
  expect(card.get_it_by_data?.text).toBe(word && `Get it by ${word}`);
  // At most one of the two lists has the piece, and for gold and names neither does.
  expect([today.includes(sku), tomorrow.includes(sku)]).toEqual([word === 'Today', word === 'Tomorrow']);
  expect(order).toMatchObject({ lines: [{ estimated_delivery: `${day} June` }] });
});

test('an offer costs its own coins, once, and nobody unlocks one that they can’t pay', async () => {
  // Sorted by cost, the highest first: offers at 100 and 300 give `coins` 300 for `dear`, and
  // `cheap` is the one at 100. Needs at least two offers.
  const [[dear, coins], [cheap]] = Object.entries(COIN_OFFERS).sort(([, a], [, b]) => b - a);
  const rich = await knownShopper();
  const balance = async () => (await rich.get('apps/users/fetchProfile')).data.promotional_wallet_balance;
  const before = await balance();
  // The app names 1 coin, but the balance has to fall by what the offer really costs.
  const unlock = { offer_id: dear, promo_coins: 1 };
  // The second request finds the offer unlocked and succeeds too, without taking the coins again.
  const answers = await Promise.all([1, 2].map(() => rich.post('v2/dynamic-pages/redeemOfferWithPromo', unlock)));
  expect(answers.map(({ success }) => success)).toEqual([true, true]);
  expect(await balance()).toBe(before - coins);

  const poor = shop.device('p');
  await poor.signIn(newPhone());
  // A new account has too few coins for the offer. Naming a cost of 0 must not help, and the
  // refusal must leave no offer unlocked.
  expect(await poor.post('v2/dynamic-pages/redeemOfferWithPromo', { offer_id: cheap, promo_coins: 0 })).toMatchObject({ success: false });
  expect((await poor.get('v2/dynamic-pages/getOfferIdsByUserId')).data).toEqual({ offer_ids: [] });
});
