/*
 * Tests the cart desk through its public calls and the lines it then shows. The first group runs
 * on the stored cart and on a "Buy Now" alike, with `open` as the only difference. The tests below
 * it use a "Buy Now" basket for the limits on unselecting and removing, and to check that the
 * stored cart is left alone. Changes may land after a call has returned, so results are mostly
 * awaited with `shows`.
 */
import { waitFor } from '@testing-library/react-native';
import { updateToken } from '@/api/identity';
import { cartContents, cartList, cartSent, changeCart } from '@/storage/cart';
import { openTestShop } from '@/storage/testShop';
import type { CartItem } from '@/store/models';
import { registerToastFunction } from '@/utils/toast';
import { basketFor } from './basket';
import { createCartDesk, type CartDesk } from './cartDesk';

let shop: ReturnType<typeof openTestShop>;
let toasts: string[];

// Order matters: the shop is opened before the list is cleared and the token set, so whatever
// these two request is answered by the shop of this test.
beforeEach(async () => {
  shop = openTestShop();
  toasts = [];
  registerToastFunction((message) => toasts.push(message));
  await cartList.clear();
  await updateToken('asha');
});

afterEach(() => cartSent());

/**
 * Product 1 in size 1 gets variant 101, so two sizes share the product id but differ in their
 * variant. The default `sku` can be replaced for rules that depend on it.
 */
const piece = (id: number, quantity = 1, sku = `PD${id}`, size = 0): CartItem => ({ id, price: 999, quantity, variant: { id: id * 100 + size, sku, price: 999 } });

async function ownCart(lines: CartItem[]) {
  await changeCart(() => lines);
  await cartSent();
  // With no parameters `basketFor` returns the stored cart, which was filled just above.
  return createCartDesk(basketFor({}));
}
const buyNow = async (data: CartItem[]) => createCartDesk(basketFor({ data, fromDetails: true }));

const shown = (desk: CartDesk) => desk.lines().map(({ id, quantity, isSelected }) => `${id}×${quantity}${isSelected === false ? ' off' : ''}`);
/**
 * Compares the whole list, order included, and repeats until it matches or the wait runs out.
 */
const shows = (desk: CartDesk, ...lines: string[]) => waitFor(() => expect(shown(desk)).toEqual(lines));

describe.each([
  ['the cart', ownCart],
  ['"Buy now"', buyNow],
])('in %s', (_, open) => {
  test('presses in a hurry all count, up to seven, and leave the other lines the records that they were', async () => {
    const desk = await open([piece(1, 3), piece(2)]);
    const [first, second] = desk.lines();
    // The presses aren't awaited, and each one hands over the record with quantity 3. The expected
    // 7 is below the 9 that six full steps would give, so the test covers both lost presses and
    // the upper limit.
    for (let press = 0; press < 6; press++) desk.updateQuantity(first, true);
    await shows(desk, '1×7', '2×1');
    expect(desk.lines()[1]).toBe(second);
  });

  test('the line that was asked about goes, although the lines have changed places since', async () => {
    const desk = await open([piece(1), piece(2), piece(3)]);
    const [first, second] = desk.lines();
    desk.handleRemove(second);
    // Moves piece 1 behind the others between the question and the answer. Piece 2 must go all the
    // same, which leaves 3 and the unselected 1.
    desk.handleSelectCartItem(first);
    desk.removeCartItem();
    await shows(desk, '3×1', '1×1 off');
  });

  test('late prices bring back neither a removed line nor an old quantity', async () => {
    const desk = await open([piece(1), piece(2)]);
    const [first, second] = desk.lines();
    // The changes happen inside the price request, and `shows` waits until both are visible. The
    // answer is therefore outdated for certain: it still holds the removed piece and the old
    // quantity.
    await desk.basket.refreshCartPrices(async (asked) => {
      desk.handleRemove(first);
      desk.removeCartItem();
      desk.updateQuantity(second, true);
      await shows(desk, '2×2');
      return asked.map((line) => ({ ...line, price: 799 }));
    });
    expect(desk.lines()).toMatchObject([{ id: 2, quantity: 2, price: 799 }]);
  });

  test('a piece is moved only once the wishlist has it', async () => {
    const desk = await open([piece(1), piece(2)]);
    // First the request fails, and the piece has to stay, with one message. The answer is then
    // replaced by a product, and the same call has to take the piece out of the cart.
    shop.instead['apps/productScreen/fetchProductMini'] = () => ({ status: 500 });
    await desk.handleMoveToWishlist(desk.lines()[0]);
    expect([shown(desk), toasts]).toEqual([['1×1', '2×1'], ['An error occurred. Please try again.']]);

    shop.instead['apps/productScreen/fetchProductMini'] = () => ({ data: { id: 1 } });
    await desk.handleMoveToWishlist(desk.lines()[0]);
    expect(shown(desk)).toEqual(['2×1']);
  });

  test('a wrap is for all sizes of a product but those that take none, and its message is kept only when saved', async () => {
    const desk = await open([piece(1), piece(1, 1, 'PD1', 1), { ...piece(1, 1, 'PD1', 2), gift_card: true }, piece(2)]);
    const wraps = () => desk.lines().map(({ gift_card, gift_message }) => !!gift_card && gift_message);
    desk.excludeFromWrap([102]);
    desk.setGiftValue(desk.lines()[0], true);
    desk.setGiftMessage(desk.lines()[0], '{"body":"For you"}');
    // `''` means wrapped with no stored message and `false` means no wrap. Variants 100 and 101
    // are wrapped, 102 is excluded, and 200 belongs to another product. The typed text must not be
    // in the lines yet.
    await waitFor(() => expect(wraps()).toEqual(['', '', false, false]));
    // Once this has resolved the message must be in both wrapped sizes, so the next check needs no
    // polling.
    await desk.updateGiftWrapInCache();
    expect(wraps()).toEqual(['{"body":"For you"}', '{"body":"For you"}', false, false]);
  });
});

test('the last selected product is neither unselected nor removed, and gold stays with its chains', async () => {
  const desk = await buyNow([piece(1, 2, 'GDL1'), piece(2, 2, 'GDCH1')]);
  const [gold, chain] = desk.lines();
  // Gold is refused here because of the selected chain. After the chain is unselected gold is the
  // last selected product, and the next two calls are refused for that reason, which explains the
  // two equal messages.
  desk.handleRemove(gold);
  desk.handleSelectCartItem(chain);
  desk.handleSelectCartItem(gold);
  desk.handleRemove(gold);
  expect(toasts).toEqual([expect.stringContaining('gold chains'), ...Array(2).fill('Please keep at least one item selected')]);
  expect([shown(desk), desk.removal.get().isAsked]).toEqual([['1×2', '2×2 off'], false]);
});

test('"Buy now" leaves the cart and its rows alone, also when it was handed a line of that cart', async () => {
  await ownCart([piece(1), piece(2)]);
  const stored = await cartContents();
  // Emptying the array in place drops the requests made by the set-up, so the count at the end
  // covers the "Buy Now" alone.
  shop.requests.length = 0;
  const desk = await buyNow(stored);
  desk.basket.takeIn(piece(1));
  desk.basket.takeIn(piece(1, 1, 'PD1', 1));
  desk.handleRemove(desk.lines()[1]);
  desk.removeCartItem();
  await shows(desk, '1×2', '1×1');
  // Waits for the stored cart to finish sending, so that a stray request would be included in the
  // count.
  await cartSent();
  expect([await cartContents(), shop.asked('features/cart')]).toEqual([stored, 0]);
});
