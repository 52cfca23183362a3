/*
 * Runs the card's actions against a test shop and checks what they leave behind: the card's state,
 * the stored cart and wishlist, the reported events and the messages. A test first sets the shop's
 * answers, by `has` or by path in `shop.instead`, then builds a card with `cardOf` and calls the
 * action on it. Cart, wishlist and vendor calls are shared by all tests, so they have to be
 * emptied between them.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { ProductApi } from '@/api/products';
import { go } from '@/navigation/go';
import { vendorCalls } from '@/platform/vendors/record';
import type { CartItem, ProductMini } from '@/records';
import { cartContents, cartList } from '@/shopper/cart';
import { openTestShop } from '@/shopper/testShop';
import { wishList, wishlistContent } from '@/shopper/wishlist';
import { registerToastFunction } from '@/utils/toast';
import { STANDARD_CARD, WIDE_CARD } from './cardPolicy';
import type { ProductCardProps } from './cardProps';
import { checkProductAvailability, fetchProduct, FRESH_CARD, handlePress, type Card, type CardState } from './productActions';

const DETAILS = 'v4/screens/products/productDetails';
const STOCK = 'apps/productScreen/checkStock1';
/**
 * Answers getProductInfo, which is asked for two reasons: needsPhoto reads `photo_booth_active`,
 * and getMtoDetails reads `mto_customization` when gold is sold out.
 */
const OPTIONS = 'v2/products/productInfo';

/**
 * Has no product_type, so in spite of its title it isn't treated as a ring and is added without
 * asking for a size.
 */
const RING: ProductMini = { id: 1, title: 'Ring', price: 1299, jewellery_type: 'silver', default_variant_id: 11 };
/**
 * The first variant sells for 999, its app price; the second keeps 1399, as an app price of 0
 * counts as none.
 */
const VARIANTS = [
  { id: 11, sku: 'RG1', price: 1299, app_price: 999 },
  { id: 12, sku: 'GD2', price: 1399, app_price: 0 },
];

let shop: ReturnType<typeof openTestShop>;
let toasts: string[];

beforeEach(async () => {
  shop = openTestShop();
  toasts = [];
  registerToastFunction((message) => toasts.push(message));
  await AsyncStorage.clear();
  await cartList.clear();
  // Emptied in place, because the vendors' recorder writes to this same array.
  vendorCalls.length = 0;
  has(RING, 10);
});

/**
 * With 0 pieces the stock answer is a refusal. With undefined it is a success that names no
 * quantity, which the two card policies treat differently. The variants are the same for every
 * product.
 */
function has(product: ProductMini, pieces: number | undefined, isThere = pieces !== 0) {
  shop.instead[DETAILS] = () => ({ data: { product_mini: product, variants: VARIANTS } });
  shop.instead[STOCK] = () => ({ success: isThere, data: { active_quantity: pieces } });
}

function cardOf(product: ProductMini, props: Partial<ProductCardProps> = {}, policy = STANDARD_CARD) {
  // A copy, since `change` writes into it; otherwise one test's changes would stay in FRESH_CARD
  // for the next.
  const state: CardState = { ...FRESH_CARD };
  const opened = jest.fn();
  const card: Card = {
    product,
    policy,
    props: { item: product, ...props },
    go: { ...go, to: opened, push: opened },
    state,
    isWished: false,
    // Changes the object that the card holds, so a second action on the same card sees the state
    // that the first one left.
    change: (changes) => Object.assign(state, changes),
  };
  return { card, state, opened };
}

/**
 * A stored line with the variant that is loaded when none is chosen, so that adding RING raises
 * its quantity instead of making a second line.
 */
const line = (quantity: number) => ({ ...RING, quantity, variant: VARIANTS[0], row_id: 7 }) as CartItem;
const eventsNamed = (name: string) => vendorCalls.filter(({ values }) => values[0] === name).length;
const ADDED = 'Selected product successfully added to cart';

test('an add stores the line at the app’s price, sends it to the server and reports it', async () => {
  const updateCart = jest.fn();
  // The loaded details name 949 while the card's product says 1299, so the stored price must come
  // from the details.
  has({ ...RING, app_price: 949 }, 10);
  await fetchProduct(cardOf(RING, { updateCart }).card);
  expect(await cartContents()).toMatchObject([{ id: 1, quantity: 1, price: 949, variant: { id: 11, price: 999 }, row_id: 100 }]);
  expect(shop.cart).toHaveLength(1);
  expect(updateCart).toHaveBeenCalledWith(expect.objectContaining({ id: 1, quantity: 1 }));
  expect(eventsNamed('AddToCart')).toBe(1);
  expect(eventsNamed('GoldAdd2Cart')).toBe(0);
  expect(toasts).toEqual([ADDED]);
});

test('a ring with several sizes asks for one, and again if that is sold out, also in the box builder', async () => {
  const ring = { ...RING, product_type: 'Rings' };
  has(ring, 10);
  const { card, state } = cardOf(ring);
  await fetchProduct(card);
  expect([state.open, await cartContents()]).toEqual(['variants', []]);
  await fetchProduct(card, 12);
  expect([state.open, await cartContents()]).toMatchObject(['nothing', [{ variant: { id: 12 } }]]);
  has(ring, 0);
  // A sold-out size must not mark the whole ring as out of stock: with isOutOfStock set,
  // fetchProduct would return early and no other size could be chosen.
  await fetchProduct(card, 12);
  expect(state).toMatchObject({ open: 'variants', isOutOfStock: false });

  const handleAddToBox = jest.fn();
  has(ring, 10);
  const inBox = cardOf(ring, { buildBoxMode: true, handleAddToBox });
  await fetchProduct(inBox.card, undefined, true);
  expect([inBox.state.open, handleAddToBox.mock.calls]).toEqual(['variants', []]);
  await fetchProduct(inBox.card, 12, true);
  // The box gets isFromBox passed through and the stock as a number, and nothing is put into the
  // cart.
  expect(handleAddToBox).toHaveBeenCalledWith(expect.objectContaining({ variant: expect.objectContaining({ id: 12 }) }), true, 10);
});

// The product is silver both times, so the gold event depends on the variant that was chosen.
test('a chosen variant is a line of its own, and a gold one is reported as such', async () => {
  await fetchProduct(cardOf(RING).card);
  await fetchProduct(cardOf(RING).card, 12);
  expect((await cartContents()).map(({ variant }) => variant?.id)).toEqual([11, 12]);
  expect(eventsNamed('GoldAdd2Cart')).toBe(1);
});

// Two limits apply: 7 of the same piece, and the stock. Seven with ten in stock hits the first,
// two with two in stock the second, and each has its own message.
test.each([
  ['six, ten in stock', 6, 10, 7, [ADDED]],
  ['seven, ten in stock', 7, 10, 7, ['Your cart takes up to 7 of the same piece.']],
  ['two, two in stock', 2, 2, 2, ['Only 2 item(s) left in stock, max quantity reached']],
])('adding one more to %s', async (_case, quantity, stock, expected, messages) => {
  // Written straight into the list, which sends and reports nothing, so the counts below come from
  // the add alone.
  await cartList.change(() => ({ items: [line(quantity)], removed: [] }));
  has(RING, stock);
  await fetchProduct(cardOf(RING).card);
  expect((await cartContents())[0].quantity).toBe(expected);
  expect(toasts).toEqual(messages);
  const isAdded = expected > quantity;
  // An obstacle ends addToCart before the callbacks and the report, so a refused add must leave no
  // event.
  expect(eventsNamed('AddToCart')).toBe(isAdded ? 1 : 0);
  expect(shop.countRequests('cart/update')).toBe(isAdded ? 1 : 0);
});

// Both adds change the same stored list. If one overwrote the other's result, a single line would
// be left.
test('two cards that add at the same time both succeed', async () => {
  await Promise.all([fetchProduct(cardOf(RING).card), fetchProduct(cardOf(RING).card, 12)]);
  expect(await cartContents()).toHaveLength(2);
});

test.each([
  ['a silver piece', RING, STANDARD_CARD, { isOutOfStock: true }, ['Oops! Product is out of stock']],
  ['a silver piece on the wide card', RING, WIDE_CARD, { isOutOfStock: true }, []],
  [
    'an anklet',
    { ...RING, product_type: 'Anklets' },
    STANDARD_CARD,
    { isOutOfStock: false, open: 'variants' },
    ['Oops! Product is out of stock. Please select a different variant.'],
  ],
  ['gold without options', { ...RING, id: 2, jewellery_type: 'gold' }, STANDARD_CARD, { isOutOfStock: true }, []],
  [
    'gold with options',
    { ...RING, jewellery_type: 'gold' },
    STANDARD_CARD,
    { isOutOfStock: false, open: { options: [{ title: 'Choice of Metal', value: '14KT' }] } },
    [],
  ],
])('%s that is sold out', async (_case, product, policy, expected, messages) => {
  has(product, 0);
  shop.instead[OPTIONS] = () => ({ data: { mto_customization: product.id === 2 ? {} : { 'Choice of Metal': '14KT' } } });
  const { card, state } = cardOf(product, {}, policy);
  // The variant is given because an anklet without one only opens the variants, before the stock
  // is ever asked for.
  await fetchProduct(card, 11);
  expect(state).toMatchObject({ work: 'none', ...expected });
  expect(toasts).toEqual(messages);
  expect(await cartContents()).toEqual([]);
});

// Without a quantity, Number(undefined) is NaN and so not above 0. That matters only where the
// policy counts pieces; on the wide card, success is enough.
test('only the usual card requires the server to name a quantity', async () => {
  has(RING, undefined, true);
  await fetchProduct(cardOf(RING, {}, WIDE_CARD).card);
  expect(await cartContents()).toHaveLength(1);
  const { card, state } = cardOf(RING);
  await fetchProduct(card);
  expect(state.isOutOfStock).toBe(true);
});

test.each([
  [STOCK, { status: 502 }],
  [OPTIONS, { status: 502 }],
  [OPTIONS, { data: null }],
])('gold isn’t shown as sold out when %s answers %j', async (path, answer) => {
  const gold = { ...RING, jewellery_type: 'gold' };
  has(gold, 0);
  // Set after `has`, which would replace the answer for STOCK again.
  shop.instead[path] = () => answer;
  const { card, state } = cardOf(gold);
  await fetchProduct(card);
  // Only a proper answer may mark gold as sold out. A failed request, or an answer with neither
  // data nor a refusal, is thrown instead, and fetchProduct turns it into one message and resets
  // `work`.
  expect(state).toEqual(FRESH_CARD);
  expect(toasts).toEqual(['There is some error. Please try again.']);
});

test('a piece counts as available when the stock request fails', async () => {
  shop.instead[STOCK] = () => ({ status: 500 });
  expect(await checkProductAvailability(RING)).toBe(true);
  has(RING, 0);
  expect(await checkProductAvailability(RING)).toBe(false);
});

// The offer's 649 stands on the card only. The details say 1299 and the variant 999, so both
// prices of the line have to be replaced by the card's.
test('an offer after an order is bought at its own price, without being added to the cart', async () => {
  const { card, opened } = cardOf({ ...RING, price: 649 }, { afterSellItem: true });
  handlePress(card);
  expect(opened).not.toHaveBeenCalled();
  await fetchProduct(card);
  const [name, params] = opened.mock.calls[0];
  expect({ name, params }).toMatchObject({ name: 'Cart', params: { data: { price: 649, variant: { price: 649 }, afterSellItem: true } } });
  expect(params.data.afterSellExpiry).toBeGreaterThan(Date.now() + 290_000);
  expect(await cartContents()).toEqual([]);
});

test.each([
  ['a product', RING, {}, 'ProductPage'],
  ['a personalised product', { ...RING, jewellery_type: 'personalised' }, {}, 'PersonalizedPage'],
  ['a saved personalised product', { ...RING, isPersonalised: true }, {}, 'PersonalizedPage'],
  ['a product that the screen opens itself', RING, { handleOnPressOutside: true }, undefined],
])('a press on %s', (_case, product, props, route) => {
  const onPress = jest.fn();
  const { card, opened } = cardOf(product, { ...props, onPress });
  handlePress(card);
  // `to` and `push` are the same mock, whose first argument is the route. Without a call this is
  // undefined, as the last row expects.
  expect(opened.mock.calls[0]?.[0]).toBe(route);
  expect(onPress).toHaveBeenCalledTimes(route ? 0 : 1);
});

// buy starts asking for the details first but waits for them only if the add couldn't be undone or
// the texts mention a photo. Otherwise the piece goes into the cart at once and is taken out when
// the answer says so.
describe('a piece that needs a photo, added from the wishlist while the answer that says so is late', () => {
  let answer: (answer: Awaited<ReturnType<typeof ProductApi.getProductInfo>>) => void;
  const needsPhoto = { data: { success: true, data: { photo_booth_active: true } } } as Parameters<typeof answer>[0];
  const nextToast = () => new Promise((resolve) => registerToastFunction(resolve));

  beforeEach(async () => {
    await wishList.change(() => ({ items: [RING], removed: [] }));
    // The promise stays open until a test calls `answer`, which is assigned right here, as a
    // promise runs its function immediately.
    jest.spyOn(ProductApi, 'getProductInfo').mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
  });
  // The outer beforeEach empties the cart list but not this one.
  afterEach(() => wishList.clear());

  test('is never in the cart if its texts mention a photo, so that the app may end meanwhile', async () => {
    const product = { ...RING, title: 'Photo Pendant' };
    has(product, 10);
    jest.useFakeTimers();
    const toast = nextToast();
    // Not awaited, as it can't finish before `answer` is called below.
    const adding = fetchProduct(cardOf(product, { isWish: true }).card);
    await jest.advanceTimersByTimeAsync(19_000);
    expect([await cartContents(), (await wishlistContent()).length]).toEqual([[], 1]);
    answer(needsPhoto);
    jest.useRealTimers();
    await adding;
    expect(await toast).toBe('Please upload a photo.');
    expect([await cartContents(), (await wishlistContent()).length]).toEqual([[], 1]);
  });

  test('goes back to the wishlist otherwise', async () => {
    await fetchProduct(cardOf(RING, { isWish: true }).card);
    expect(await cartContents()).toHaveLength(1);
    // Registered after the add, whose confirmation would otherwise be taken for the awaited
    // message, and before the answer that triggers it.
    const toast = nextToast();
    answer(needsPhoto);
    // The add is undone after fetchProduct has returned, so nothing else tells when it is done.
    // The message is its last step, which makes the cart and the wishlist ready to be checked.
    expect(await toast).toContain('is made with your photo');
    expect([await cartContents(), (await wishlistContent()).map(({ id }) => id)]).toEqual([[], [1]]);
  });
});

// A name is refused before any request, from the product's type alone. A photo in the box is
// refused only once the details have been loaded.
test.each([
  ['box', 'name', { buildBoxMode: true }],
  ['box', 'photo', { buildBoxMode: true }],
  ['offer after an order', 'name', { afterSellItem: true }],
])('a %s can’t sell a piece with the shopper’s %s, and says so', async (_place, what, props) => {
  shop.instead[OPTIONS] = () => ({ data: { photo_booth_active: what === 'photo' } });
  const handleAddToBox = jest.fn();
  const { card, opened } = cardOf({ ...RING, jewellery_type: what === 'name' ? 'personalised' : 'silver' }, { ...props, handleAddToBox });
  await fetchProduct(card);
  expect(toasts).toEqual([expect.stringContaining(`is made with your ${what}`)]);
  expect(handleAddToBox).not.toHaveBeenCalled();
  expect(opened).not.toHaveBeenCalled();
});
