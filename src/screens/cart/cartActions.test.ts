/*
 * Tests the cart actions against a test shop, with real baskets. The first group runs each case
 * twice, once on the stored cart and once on a "Buy Now", since both must follow the same rules.
 * The later tests cover late price answers, the last selected product, and the separation of the
 * two baskets. Many actions return before their change is made, so the tests poll with `shows` or
 * `waitFor`.
 */
import { waitFor } from '@testing-library/react-native';
import { updateToken } from '@/api/identity';
import { vendorCalls } from '@/platform/vendors/record';
import type { CartItem } from '@/records';
import { cartContents, cartList, cartSent, changeCart } from '@/shopper/cart';
import { openTestShop } from '@/shopper/testShop';
import { registerToastFunction } from '@/utils/toast';
import { basketFor } from './basket';
import { createCartActions, type CartActions } from './cartActions';

let shop: ReturnType<typeof openTestShop>;
let toasts: string[];

// The toast function reads the variable `toasts` when it is called, so messages land in the new
// array of the current test. The list is cleared here because the stored cart is shared by all
// tests in this module.
beforeEach(async () => {
  shop = openTestShop();
  toasts = [];
  registerToastFunction((message) => toasts.push(message));
  await cartList.clear();
  await updateToken('asha');
});

// The promise is returned, so the runner waits for it before the next test opens its own shop.
afterEach(() => cartSent());

/**
 * The variant id is built from product and size: `piece(1, 1, 'PD1', 2)` has variant 102, and
 * product 2 starts at 200. Sizes must stay below 100, or ids of two products could meet.
 */
const piece = (id: number, quantity = 1, sku = `PD${id}`, size = 0): CartItem => ({
  id,
  price: 999,
  quantity,
  variant: { id: id * 100 + size, sku, price: 999 },
});

/**
 * Empty parameters make `basketFor` choose the stored cart. Waiting for `cartSent` first keeps the
 * set-up apart from what the test itself does.
 */
async function ownCart(lines: CartItem[]) {
  await changeCart(() => lines);
  await cartSent();
  return createCartActions(basketFor({}));
}
/**
 * `fromDetails` makes `basketFor` treat the array as a "Buy Now". It is async only to be called in
 * the same way as `ownCart`.
 */
const buyNow = async (data: CartItem[]) => createCartActions(basketFor({ data, fromDetails: true }));

/**
 * Gives strings such as `1×2` or `2×1 off`. Only an explicit `false` counts as off, because a line
 * that was never unselected may have no `isSelected` at all.
 */
const shown = (actions: CartActions) =>
  actions.lines().map(({ id, quantity, isSelected }) => `${id}×${quantity}${isSelected === false ? ' off' : ''}`);
const shows = (actions: CartActions, ...lines: string[]) => waitFor(() => expect(shown(actions)).toEqual(lines));

describe.each([
  ['the cart', ownCart],
  ['"Buy now"', buyNow],
])('in %s', (_, open) => {
  test('presses in a hurry all count, up to seven, and leave the other lines the records that they were', async () => {
    const actions = await open([piece(1, 3), piece(2)]);
    const [first, second] = actions.lines();
    // Each press passes the same old record with quantity 3. Six presses would make 9, and the
    // expected end is 7. A step reckoned from that record would get no further than 4.
    for (let press = 0; press < 6; press++) actions.updateQuantity(first, true);
    await shows(actions, '1×7', '2×1');
    // `toBe` compares identity: the untouched line must be the same object, or its row would
    // render again.
    expect(actions.lines()[1]).toBe(second);
  });

  test('the line that was asked about goes, although the lines have changed places since', async () => {
    const actions = await open([piece(1), piece(2), piece(3)]);
    const [first, second] = actions.lines();
    // The question is about piece 2. Unselecting piece 1 then moves it to the end, giving 2, 3, 1.
    // Removing by the old position 1 would hit piece 3.
    actions.handleRemove(second);
    actions.handleSelectCartItem(first);
    actions.removeCartItem();
    await shows(actions, '3×1', '1×1 off');
  });

  test('late prices bring back neither a removed line nor an old quantity', async () => {
    const actions = await open([piece(1), piece(2)]);
    const [first, second] = actions.lines();
    // The callback stands for a slow price request. Both lines change while it runs, and it then
    // answers with the lines as they were asked for: piece 1 still there and piece 2 with quantity
    // 1. Only the price may be taken from that answer.
    await actions.basket.refreshCartPrices(async (asked) => {
      actions.handleRemove(first);
      actions.removeCartItem();
      actions.updateQuantity(second, true);
      await shows(actions, '2×2');
      return asked.map((line) => ({ ...line, price: 799 }));
    });
    expect(actions.lines()).toMatchObject([{ id: 2, quantity: 2, price: 799 }]);
  });

  test('a piece is moved only once the wishlist has it', async () => {
    const actions = await open([piece(1), piece(2)]);
    shop.instead['apps/productScreen/fetchProductMini'] = () => ({ status: 500 });
    await actions.handleMoveToWishlist(actions.lines()[0]);
    expect([shown(actions), toasts]).toEqual([['1×1', '2×1'], ['An error occurred. Please try again.']]);

    shop.instead['apps/productScreen/fetchProductMini'] = () => ({ data: { id: 1 } });
    // A second try is possible because `removeItemFromCart` takes the line out of `leaving` after
    // a refused move as well.
    await actions.handleMoveToWishlist(actions.lines()[0]);
    expect(shown(actions)).toEqual(['2×1']);
  });

  test('a wrap is for all sizes of a product but those that take none, and its message is stored without any further press', async () => {
    // The variants are 100, 101, 102 and 200. Variant 102 starts out wrapped, so excluding it must
    // also take off the wrap it has.
    const actions = await open([piece(1), piece(1, 1, 'PD1', 1), { ...piece(1, 1, 'PD1', 2), gift_card: true }, piece(2)]);
    // Tells a wrapped line without a message (`''`) from one without a wrap (`false`). It reads
    // `lines()` without `withDraft`, so a message shows up only once it is stored in the basket.
    const wraps = () => actions.lines().map(({ gift_card, gift_message }) => !!gift_card && gift_message);
    actions.excludeFromWrap([102]);
    actions.setGiftValue(actions.lines()[0], true);
    actions.setGiftMessage(actions.lines()[0], '{"body":"For you"}');
    await waitFor(() => expect(wraps()).toEqual(['{"body":"For you"}', '{"body":"For you"}', false, false]));
  });
});

// Each row names the request that is held back and the prices expected until it answers. Without
// the product details the line itself still has 999, while its variant already has 799.
test.each([
  ['a product', 'v4/screens/products/productDetails', { price: 999, variant: { price: 799 } }],
  ['the list of variants', 'apps/productScreen/latestVariants', { price: 799, variant: { price: 799 } }],
])(
  'while %s doesn’t load the piece gets the current price all the same, and the rest once it has loaded',
  async (_, late, meanwhile) => {
    const actions = await ownCart([piece(1)]);
    const answers = {
      'v4/screens/products/productDetails': { data: { product_mini: { id: 1, price: 799 }, variants: [{ id: 100, price: 799 }] } },
      'apps/productScreen/latestVariants': { data: [{ id: '100', price: 799, title: '16' }] },
    };
    // The executor of a promise runs at once, so `load` is the real resolver before any request
    // can wait for `loaded`.
    let load = () => {};
    const loaded = new Promise<void>((resolve) => (load = resolve));
    for (const [path, answer] of Object.entries(answers)) shop.instead[path] = () => (path === late ? loaded.then(() => answer) : answer);
    // Not awaited, since the late answer comes only after `load()` further down. The interim
    // prices have to be seen before that.
    actions.basket.refreshCartPrices(actions.basket.withTodaysPrices);
    await waitFor(() => expect(actions.lines()).toMatchObject([meanwhile]), { timeout: 15_000 });
    load();
    await waitFor(() => expect(actions.lines()).toMatchObject([{ price: 799, variant: { price: 799, title: '16' } }]));
  },
  30_000,
);

test('the last selected product is neither unselected nor removed, and gold stays with its chains', async () => {
  // Emptied in place, because the recorder and this test hold the same array.
  vendorCalls.splice(0);
  const actions = await buyNow([piece(1, 2, 'GDL1'), piece(2, 2, 'GDCH1')]);
  const [gold, chain] = actions.lines();
  // Refused while the chain is selected. Once the chain is off, gold is the only selected product,
  // so unselecting it and removing it are each refused with the other message. That makes three
  // toasts, and the removal sheet never opens.
  actions.handleRemove(gold);
  actions.handleSelectCartItem(chain);
  actions.handleSelectCartItem(gold);
  actions.handleRemove(gold);
  expect(toasts).toEqual([expect.stringContaining('gold chains'), ...Array(2).fill('Please keep at least one item selected')]);
  expect([shown(actions), actions.removal.get().isOpen]).toEqual([['1×2', '2×2 off'], false]);
  const heard = () => vendorCalls.filter(({ service, values }) => service === 'engagement' && values[0] === 'CartItemUnSelected');
  // `reportSelection` runs before the check for the last selected product, so the refused press on
  // gold is reported too. Two events are expected for each of the two lines; sorting makes their
  // order irrelevant.
  await waitFor(() =>
    expect(
      heard()
        .map(({ values }) => (values[1] as CartItem).id)
        .sort(),
    ).toEqual([1, 1, 2, 2]),
  );
});

test('"Buy now" leaves the cart and its rows alone, also when it was handed a line of that cart', async () => {
  await ownCart([piece(1), piece(2)]);
  const stored = await cartContents();
  shop.requests.length = 0;
  const actions = await buyNow(stored);
  // Variant 100 is in the list already and goes to quantity 2. Variant 101 is not, so it is
  // appended as a line of its own, and piece 2 is still at index 1 when it is removed.
  actions.basket.onAdded(piece(1));
  actions.basket.onAdded(piece(1, 1, 'PD1', 1));
  actions.handleRemove(actions.lines()[1]);
  actions.removeCartItem();
  await shows(actions, '1×2', '1×1');
  // Anything on its way to the server has to be out before the requests are counted, or the zero
  // would prove nothing.
  await cartSent();
  expect([await cartContents(), shop.countRequests('features/cart')]).toEqual([stored, 0]);
});
