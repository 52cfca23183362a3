/*
 * Checks that the cart in device storage, the shared state and the server's rows agree after taps,
 * refreshes, sign-ins and failed requests. Before each test a new `shop` stands in for the server:
 * `shop.cart` holds its rows, and a function in `shop.instead` answers an endpoint in place of the
 * usual answer. Such a function may itself change the cart, which is how a test places a change in
 * the middle of a request. Most checks compare texts like "100 × 2", taken from storage and from
 * the server's rows, often after one more refresh.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { onForbidden } from '@/api/client';
import { updateToken } from '@/api/identity';
import type { CartItem, PersonalisedProperties } from '@/records';
import { store } from '@/store';
import { processAddToCart, putIntoCart, type CartAnswer } from './addToCart';
import { cartContents, cartList, cartSent, changeCart } from './cart';
import { refreshCartPrices, removeCartLines, stepCartLine, updateCartItemsNew } from './cartLines';
import { logout } from './logout';
import { fetchCartItems, loadCart, markListsUnsent } from './sync';
import { openTestShop } from './testShop';

let shop: ReturnType<typeof openTestShop>;

beforeEach(async () => {
  shop = openTestShop();
  await cartList.clear();
  await updateToken('asha');
});

// Waits for uploads that a test has started but not awaited, so that they don't run on into the
// next test, which has a new `shop`.
afterEach(() => cartSent());

/**
 * The variant's id is the product's id times 100 plus the size: `piece(1)` is 100 and `piece(1,
 * 5)` is 105. Both have the product id 1, so their changes go up in the same `cartList.send`
 * queue.
 */
const piece = (id: number, size = 0, properties?: PersonalisedProperties): CartItem => ({
  id,
  title: `Piece ${id}`,
  price: 999,
  quantity: 1,
  variant: { id: id * 100 + size, properties },
});

const add = (line: CartItem, stockLimit?: number) => processAddToCart(line, line.id, stockLimit);

/**
 * Reads the device directly, not the shared state, so a change that was only published isn't seen
 * here. Without a stored cart the result is undefined, not an empty list.
 */
const stored = async (): Promise<CartItem[]> => JSON.parse((await AsyncStorage.getItem('cartItems')) ?? '{}').items;
const counts = (lines: CartItem[]) => lines.map(({ variant, quantity }) => `${variant?.id} × ${quantity}`);
const onServer = () => counts(shop.cart.map(({ item }) => item as CartItem));

test('quick taps on two pieces and twice on one all count, on the device and on the server', async () => {
  const titles = await Promise.all([add(piece(1)), add(piece(2)), add(piece(2)), add(piece(1, 5))]);
  expect(titles.map((title) => title?.addToCartTitle1 || title?.addToCartTitle2)).toEqual(['Added (1)', 'Added (1)', 'Added (2)', 'Added (1)']);
  const expected = ['100 × 1', '200 × 2', '105 × 1'];
  expect(counts(await stored())).toEqual(expected);
  // Sorted, because different products are sent independently of each other, so the order of the
  // server's rows isn't settled. The order on the device is, and is compared as it stands.
  expect(onServer().sort()).toEqual([...expected].sort());
  expect(store.getState().cart.items).toEqual(await stored());
});

test('each line carries the id of its own row', async () => {
  await add(piece(1));
  await add(piece(1, 5));
  const rowIds = Object.fromEntries(shop.cart.map(({ id, item }) => [item.variantId, id]));
  expect(store.getState().cart.items.map(({ variant, row_id }) => row_id === rowIds[variant!.id])).toEqual([true, true]);
});

test('a piece stops at seven and at its stock', async () => {
  for (let taps = 0; taps < 9; taps++) await add(piece(1));
  for (let taps = 0; taps < 4; taps++) await add(piece(2), 2);
  expect(counts(await stored())).toEqual(['100 × 7', '200 × 2']);
});

test('engravings that differ in the last name are different pieces', async () => {
  // Three equal names and a different fourth: a comparison that left out `Text4` would merge all
  // three adds into one line of 3 instead of lines of 1 and 2.
  const names = { Text1: 'Asha', Text2: 'Ravi', Text3: 'Mira' };
  await add(piece(1, 0, { ...names, Text4: 'Tara' }));
  await add(piece(1, 0, { ...names, Text4: 'Neel' }));
  await add(piece(1, 0, { ...names, Text4: 'Neel' }));
  expect((await stored()).map(({ quantity }) => quantity)).toEqual([1, 2]);
});

test('buying now leaves the cart alone', async () => {
  await add(piece(1));
  const result = await processAddToCart(piece(1), 1, null, undefined, true);
  // The title counts the piece in the cart as well, hence 2, while the item to be bought has a
  // quantity of 1.
  expect(result).toMatchObject({ addToCartTitle1: 'Added (2)', finalItem: { quantity: 1 } });
  expect(counts(await stored())).toEqual(['100 × 1']);
  expect(onServer()).toEqual(['100 × 1']);
});

test('a line that the server refused stays through a refresh and goes up again with it', async () => {
  shop.instead['v2/features/cart/add'] = () => ({ success: false });
  await add(piece(1));
  await fetchCartItems('cart');
  // The refused line has no `row_id` and so counts as unsent. `withServerRows` keeps such a line
  // although the server's answer lacks it.
  expect(counts(await stored())).toEqual(['100 × 1']);
  delete shop.instead['v2/features/cart/add'];
  await fetchCartItems('cart');
  expect(onServer()).toEqual(['100 × 1']);
});

test('a line removed while it is on its way up does not come back', async () => {
  shop.instead['v2/features/cart/add'] = async () => {
    shop.cart.push({ id: 7, item: piece(1) });
    // The line leaves the cart before its row id is known. When the answer brings 7,
    // `withSentLine` finds no such line and lists it as removed with row 7, so the refresh doesn't
    // take that row for a new piece. Awaiting `changeCart` inside a request is possible because it
    // doesn't wait for the uploads it starts.
    await changeCart(() => []);
    return { data: { id: 7 } };
  };
  await add(piece(1));
  await fetchCartItems('cart');
  expect(await stored()).toEqual([]);
});

// The refusal carries an empty list on purpose: read as the server's cart, it would wipe out a
// line that already has its row.
test.each([
  ['a refusal', { success: false, data: [] }],
  ['no list', { data: null }],
  ['a failure', { status: 500 }],
])('%s in place of the server’s cart changes nothing', async (_case, answer) => {
  await add(piece(1));
  shop.instead['v2/features/cart/fetch'] = () => answer;
  expect(counts(await loadCart())).toEqual(['100 × 1']);
  expect(counts(await stored())).toEqual(['100 × 1']);
});

test('a refresh drops only rows that repeat a piece, here and on the server', async () => {
  // Row 3 repeats row 1, as quantity doesn't tell pieces apart; the size, the engraving and the
  // photo do. The first row stays with its own quantity, and the two are not added up.
  shop.cart = [piece(1), piece(1, 5), { ...piece(1), quantity: 3 }, piece(1, 0, { Text: 'Asha' }), { ...piece(1), photo_booth_url: 'us.jpg' }].map(
    (item, index) => ({ id: index + 1, item }),
  );
  await fetchCartItems('cart');
  expect((await stored()).map(({ row_id }) => row_id)).toEqual([1, 2, 4, 5]);
  await fetchCartItems('cart');
  expect(shop.cart.map(({ id }) => id)).toEqual([1, 2, 4, 5]);
});

/** Adds a piece as another tab of the browser does, without this one's knowledge. */
const addElsewhere = async (line: CartItem) => AsyncStorage.setItem('cartItems', JSON.stringify({ items: [...(await stored()), line] }));

test.each([
  ['here', add],
  ['on another tab', addElsewhere],
])('a piece added %s while the server’s cart is under way stays', async (_where, addPiece) => {
  await add(piece(1));
  // A copy, so that the later upload of piece 2 can't slip into it. Once that piece has a row and
  // no unsent change, applying this old answer would drop it as if it had been removed elsewhere.
  const early = structuredClone(shop.cart);
  shop.instead['v2/features/cart/fetch'] = async () => {
    delete shop.instead['v2/features/cart/fetch'];
    await addPiece(piece(2));
    return { data: early };
  };
  await fetchCartItems('cart');
  expect(counts(await stored())).toEqual(['100 × 1', '200 × 1']);
});

test('prices that are still the same don’t outdate the server’s cart that is under way', async () => {
  await add(piece(1));
  // Equal prices make `updateCartItems` return the very list it was given, which `changeCart`
  // treats as no change. A second request for the cart would show that the first answer had been
  // discarded.
  const samePrices = () => refreshCartPrices(async (lines) => structuredClone(lines));
  shop.instead['v2/features/cart/fetch'] = () => samePrices().then(() => ({ data: [...shop.cart, { id: 9, item: piece(2) }] }));
  await loadCart();
  expect([counts(await stored()), shop.countRequests('cart/fetch')]).toEqual([['100 × 1', '200 × 1'], 1]);
});

test('after a sign-in the guest’s lines join the account’s', async () => {
  await updateToken('');
  await add(piece(1));
  shop.cart = [{ id: 1, item: piece(2) }];
  await updateToken('asha');
  await fetchCartItems('cart', true);
  expect(onServer()).toEqual(['200 × 1', '100 × 1']);
  expect(counts(await stored())).toEqual(['200 × 1', '100 × 1']);
});

// With 3 in the account and 1 from the guest, or the reverse, the larger number 3 counts, not the
// sum. In the last case the guest's removed line has no row; it must not be matched by its
// contents, or it would take out the account's own piece.
test.each<[what: string, account: number, collect: () => Promise<unknown>, after: string[]]>([
  ['fewer pieces than the account has', 3, () => add(piece(1)), ['100 × 3']],
  ['more pieces than the account has', 1, () => add({ ...piece(1), quantity: 3 }), ['100 × 3']],
  [
    'a piece that never reached the server and was taken out again',
    1,
    async () => {
      shop.instead['v2/features/cart/add'] = () => ({ status: 500 });
      await removeCartLines(await cartOf(piece(1)));
      shop.instead = {};
    },
    ['100 × 1'],
  ],
])('a guest with %s takes nothing from her account', async (_what, quantity, collect, after) => {
  await updateToken('');
  await collect();
  shop.cart.push({ id: 1, item: { ...piece(1), quantity } });
  markListsUnsent();
  await updateToken('asha');
  await fetchCartItems('cart', true);
  await cartSent();
  await expectEverywhere(after);
  // `withServerRows` strips the `joining` mark, so the larger number counts only once and a later
  // step down holds: 3 becomes 2. A single piece stays at 1, since `least` is 1 by default.
  await stepCartLine((await stored())[0], -1);
  await expectEverywhere([`100 × ${Math.max(1, Number(after[0].at(-1)) - 1)}`]);
});

test('a wrapped line from the server keeps its wrap and message when its quantity changes', async () => {
  await add({ ...piece(1), gift_card: true, gift_message: '{"to":"Mira"}' });
  await fetchCartItems('cart');
  const [line] = store.getState().cart.items;
  await stepCartLine(line, 1);
  await cartSent();
  expect(shop.cart[0].item).toMatchObject({ quantity: 2, gift_wrap: true, gift_note_starter: 'Mira', gift_note_body: '-' });
});

/**
 * Adds the pieces one after another, so the lines come back in the order of the arguments. The
 * copies carry their `line_id`, by which later changes find them.
 */
async function cartOf(...pieces: CartItem[]): Promise<CartItem[]> {
  for (const line of pieces) await add(line);
  return cartContents();
}

/** Refreshes, as the next launch would; device and server must then both hold these. */
async function expectEverywhere(expected: string[]) {
  await fetchCartItems('cart');
  expect([counts(await stored()), onServer()]).toEqual([expected, expected]);
}

test('changes made with an old copy of a line all count, and leave the rest of the cart as it then is', async () => {
  const [first, second] = await cartOf(piece(1), piece(2));
  await add(piece(3));
  // Both steps use the current quantity, not that of the copy, so 1 becomes 3. The step on
  // `second` finds no line once that is removed and brings nothing back. Piece 3, unknown to the
  // copies, stays.
  await Promise.all([
    stepCartLine(first, 1),
    updateCartItemsNew(first, { variant: { id: 105 } }),
    removeCartLines([second]),
    stepCartLine(first, 1),
    stepCartLine(second, 1),
    updateCartItemsNew(first, { gift_card: true, gift_message: '{"to":"Mira"}' }),
  ]);
  await expectEverywhere(['105 × 3', '300 × 1']);
  expect((await stored())[0]).toMatchObject({ line_id: first.line_id, gift_wrap: true, gift_note_starter: 'Mira' });
});

// The stock limits only steps up: 5 may go down to 4 with a stock of 2, but 2 may not become 3.
// With `least` at 0 the last piece reaches 0, which takes the line out.
test.each<[quantity: number, step: 1 | -1, limits: object, after: string[]]>([
  [7, 1, {}, ['100 × 7']],
  [2, 1, { stock: 2 }, ['100 × 2']],
  [5, -1, { stock: 2 }, ['100 × 4']],
  [1, -1, {}, ['100 × 1']],
  [1, -1, { least: 0 }, []],
])('from %i a step of %i within %j leaves %j', async (quantity, step, limits, after) => {
  const [line] = await cartOf({ ...piece(1), quantity });
  expect(counts(await stepCartLine(line, step, limits))).toEqual(after);
});

describe.each([
  ['fails', { status: 500 }],
  ['is refused', { success: false }],
])('when its request %s', (_how, answer) => {
  test.each<[what: string, act: (line: CartItem) => Promise<unknown>, after: string[]]>([
    ['a new quantity', (line) => stepCartLine(line, 1), ['100 × 2', '200 × 1']],
    ['a new variant', (line) => updateCartItemsNew(line, { variant: { id: 105 } }), ['105 × 1', '200 × 1']],
    ['a removal', (line) => removeCartLines([line]), ['200 × 1']],
  ])('%s holds and is sent again', async (_what, act, after) => {
    const [line] = await cartOf(piece(1), piece(2));
    for (const verb of ['update', 'remove']) shop.instead[`v2/features/cart/${verb}`] = () => answer;
    await act(line);
    // The server still has the old rows here. The device's line wins because it is marked as
    // unsent, and a removed row is recognised by its id in `removed`.
    expect(counts(await loadCart())).toEqual(after);
    // The failing attempts must end before the usual answers return, so that what succeeds
    // afterwards is a new attempt.
    await cartSent();
    shop.instead = {};
    await expectEverywhere(after);
  });
});

test.each<[what: string, act: (line: CartItem) => Promise<unknown>, after: string[]]>([
  ['left alone', async () => undefined, ['100 × 1']],
  ['raised', (line) => stepCartLine(line, 1), ['100 × 2']],
  ['removed', (line) => removeCartLines([line]), []],
])('a line whose row was made but never answered, then %s, is neither doubled nor undone', async (_what, act, after) => {
  // The row exists although the add is answered with 504, so the device's line never learns its id
  // 7. The refresh matches the two by contents: a line still in the cart takes over the row, and a
  // removed one marks the row for removal.
  shop.cart = [{ id: 7, item: piece(1) }];
  shop.instead['v2/features/cart/add'] = () => ({ status: 504 });
  const [line] = await cartOf(piece(1));
  shop.instead = {};
  await act(line);
  await expectEverywhere(after);
});

test('a step taken while the one before is on its way is sent too', async () => {
  const [line] = await cartOf(piece(1));
  shop.instead['v2/features/cart/update'] = async () => {
    // Taken away first, or the update that the inner step sends would land here again and step
    // once more. `withSentLine` clears the unsent mark only if the line still equals the copy that
    // was sent, so an answer for 2 can't settle a line of 3.
    shop.instead = {};
    await stepCartLine(line, 1);
    return {};
  };
  await stepCartLine(line, 1);
  await expectEverywhere(['100 × 3']);
});

test('a line that takes another line’s variant joins it', async () => {
  const [, second] = await cartOf(piece(1), piece(1, 5));
  // `withoutRepeats` adds the quantities, 1 + 1, into the earlier line, which keeps its `line_id`
  // and row. The later line counts as removed, so its row goes from the server too.
  await updateCartItemsNew(second, { variant: { id: 100 } });
  await expectEverywhere(['100 × 2']);
});

test('the selection is the device’s own and outlasts a refresh, which brings another device’s changes', async () => {
  const [line] = await cartOf(piece(1), piece(2));
  await updateCartItemsNew(line, { isSelected: false });
  shop.cart = [{ ...shop.cart[0], item: { ...shop.cart[0].item, quantity: 4 } }];
  expect(await loadCart()).toMatchObject([{ isSelected: false, quantity: 4 }]);
  // A change of `isSelected` alone doesn't mark the line as unsent. If it did, the device's
  // quantity of 1 would also win over the 4 from the other device.
  expect(shop.countRequests('cart/update')).toBe(0);
});

test('a piece that she has taken out on another device isn’t in this cart any more', async () => {
  await cartOf(piece(1), piece(2));
  shop.cart = shop.cart.filter(({ item }) => item.id === 2);
  await expectEverywhere(['200 × 1']);
});

test('an order takes out its own lines, also one without a row; a piece bought at once takes out none', async () => {
  await add(piece(1));
  shop.instead['v2/features/cart/add'] = () => ({ status: 500 });
  const [, ordered] = await cartOf(piece(2));
  shop.instead = {};
  // The piece bought at once has no `line_id`, while `changeCart` gives one to each line before
  // applying a rule. So it matches nothing, although the cart holds the same piece.
  await removeCartLines([ordered, { ...piece(1), isMto: true } as CartItem]);
  await expectEverywhere(['100 × 1']);
});

test('late prices undo nothing, and give way to newer ones', async () => {
  const [stepped, removed, resized] = await cartOf(piece(1), piece(2), piece(3));
  const at = (price: number) => async (lines: CartItem[]) => lines.map((line) => ({ ...line, price }));
  // The changes happen after the lines were handed to `load`, so its answer is outdated. Only the
  // price of 799 is copied to the stepped line; the removed line isn't restored, and the resized
  // one keeps 999 because its variant is now 305, not 300.
  await refreshCartPrices(async (lines) => {
    await Promise.all([stepCartLine(stepped, 1), removeCartLines([removed]), updateCartItemsNew(resized, { variant: { id: 305 } })]);
    return at(799)(lines);
  });
  expect(await stored()).toMatchObject([
    { quantity: 2, price: 799 },
    { variant: { id: 305 }, price: 999 },
  ]);
  // The inner refresh begins later but finishes first with 599, so the outer one is overtaken and
  // its 699 is ignored.
  await refreshCartPrices((lines) => refreshCartPrices(at(599)).then(() => at(699)(lines)));
  expect(await stored()).toMatchObject([{ price: 599 }, { price: 599 }]);
});

test('a full device keeps the cart for this launch', async () => {
  const set = jest.mocked(AsyncStorage.setItem);
  const keep = set.getMockImplementation()!;
  set.mockImplementation(async (key, text) => (key === 'cartItems' ? Promise.reject(new Error('full')) : keep(key, text)));
  await add(piece(1));
  await add(piece(2));
  // Restored before the checks, so that a failing one doesn't leave later tests with a full
  // device. The next add writes the whole list, which brings the first two pieces into storage as
  // well.
  set.mockImplementation(keep);
  expect(await stored()).toEqual([]);
  expect(counts(store.getState().cart.items)).toEqual(['100 × 1', '200 × 1']);
  await add(piece(3));
  expect(counts(await stored())).toEqual(['100 × 1', '200 × 1', '300 × 1']);
});

/**
 * Fails just the next read, so the check of the stored cart afterwards works again.
 */
const lockDevice = () => void jest.mocked(AsyncStorage.getItem).mockRejectedValueOnce(new Error('locked'));
const refuseLogin = () => {
  onForbidden(() => logout());
  shop.instead['v2/features/cart/add'] = () => ({ status: 403 });
};

test.each<[result: CartAnswer['result'], held: number, options: object, after: string[], arrange?: () => void]>([
  ['new', 0, {}, ['100 × 1', '200 × 1']],
  ['one more', 6, { stock: 7 }, ['100 × 1', '200 × 7']],
  ['there already', 2, { once: true }, ['100 × 1', '200 × 2']],
  ['line is full', 7, {}, ['100 × 1', '200 × 7']],
  ['no more in stock', 2, { stock: 2 }, ['100 × 1', '200 × 2']],
  ['device refused', 0, {}, ['100 × 1'], lockDevice],
  ['login ended', 0, {}, [], refuseLogin],
])('an add is answered "%s"', async (result, held, options, after, arrange = () => undefined) => {
  await cartOf(piece(1), ...(held ? [{ ...piece(2), quantity: held }] : []));
  // Comes after the cart is filled, so that the obstacle meets `putIntoCart` and not the
  // preparation.
  arrange();
  const answer = await putIntoCart(piece(2), options);
  expect([answer.result, counts(await stored())]).toEqual([result, after]);
  // Without an obstacle the shopper is told that the piece was added, so it must be there.
  const isIn = ['new', 'one more', 'there already'].includes(result);
  // A line held before has its row even when the add is turned down, as with 7 of 7. Without one,
  // only a successful add yields a row.
  expect([!answer.obstacle, !!answer.line.row_id]).toEqual([isIn, isIn || held > 0]);
});

const FOR_MIRA = { gift_card: true, gift_message: '{"to":"Mira"}' };
// An empty message means that the page has none to offer, so "Mira" stays. Missing gift fields
// mean no wrap at all, and the server's row must then hold null in both fields.
test.each<[what: string, gift: Partial<CartItem>, wrap: boolean | null, to: string | null]>([
  ['keeps the message of a wrapped line', { gift_card: true, gift_message: '' }, true, 'Mira'],
  ['replaces it with its own', { gift_card: true, gift_message: '{"to":"Tara"}' }, true, 'Tara'],
  ['unwraps it when the shopper has unticked the wrap', {}, null, null],
])('one more from the page %s', async (_what, gift, gift_wrap, gift_note_starter) => {
  await cartOf({ ...piece(1), ...FOR_MIRA }, { ...piece(2), ...FOR_MIRA });
  // One line as the device wrote it, one as the server returns it.
  await add({ ...piece(1), ...gift });
  await fetchCartItems('cart');
  await add({ ...piece(2), ...gift });
  expect(shop.cart.map(({ item }) => item)).toMatchObject([1, 2].map(() => ({ quantity: 2, gift_wrap, gift_note_starter })));
});

test('a guest’s cart that another tab of the browser has emptied is shown empty at the next visit', async () => {
  await updateToken('');
  await add(piece(1));
  // Written past `cartList`, so the shared state still shows the piece until `loadCart` reads the
  // device again.
  await AsyncStorage.setItem('cartItems', '{"items":[]}');
  await loadCart();
  expect(store.getState().cart.items).toEqual([]);
});

test('invalid data under the cart’s key counts as an empty cart', async () => {
  // Text that can't be parsed is replaced by the next add, unlike a failed read, which turns the
  // add down and leaves the stored cart as it was.
  await AsyncStorage.setItem('cartItems', '{"items":[{');
  await add(piece(1));
  expect(counts(await stored())).toEqual(['100 × 1']);
});
