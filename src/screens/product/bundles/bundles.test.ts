/*
 * Runs the purchase of a product set against the demo catalogue and a real cart module, from the
 * opened page to the cart's lines. One test follows a variant chosen on the page into the cart and
 * compares the prices. The other checks that a product in several sizes is refused unless its own
 * page is open.
 */
import { go } from '@/navigation/go';
import { cartContents, changeCart } from '@/shopper/cart';
import { registerToastFunction } from '@/utils/toast';
import { productMini, products, stockOf, type Product } from '../../../../demo/catalogue';
import { openWire, SHOP } from '../../../../demo/wire';
import { openProduct } from '../openProduct';
import type { Page } from '../page';
import { addSelection, fetchProducts } from './pair/pairs';
import { asOffered, calculateTotalPrice } from './pieces';
import { tick } from './together/ticks';

openWire();
/**
 * Every variant must be in stock, so that no test fails for a sold-out size.
 */
const isThere = ({ variants }: Product) => variants.every(({ id }) => stockOf(id) > 0);
/**
 * More than one variant is required, so that the variant already in the cart can differ from the
 * chosen one.
 */
const first = (type: string) => products.find((piece) => piece.productType === type && piece.variants.length > 1 && isThere(piece))!;
const [RING, ANKLET] = ['Rings', 'Anklets'].map(first);
const STUDS = products.find((piece) => piece.productType === 'Earrings' && piece.jewelleryType === 'silver' && isThere(piece))!;

let toasts: string[];
// The tests share the cart and the toast function, so both are set anew before each.
beforeEach(async () => {
  toasts = [];
  registerToastFunction((message) => toasts.push(message));
  await changeCart(() => []);
});

async function openPage({ id }: Product): Promise<Page> {
  return (await openProduct({ id }, go)).page!;
}

const cart = async () => (await cartContents()).map(({ variant }) => variant?.id);

test.each([
  ['a ring in the size that was chosen', RING, RING.variants.at(-1)!],
  ['an anklet as the pair that its page opens with', ANKLET, ANKLET.variants[1]],
])('"Buy all" buys %s, at the price on the button', async (_, piece, chosen) => {
  const page = await openPage(piece);
  // Only the ring's size is set by hand. The anklet relies on the variant its page opens with,
  // which is what that case checks.
  if (piece === RING) page.setActiveVariant(chosen);
  const other = piece.variants[0];
  // Another variant of the same product is already in the cart. The chosen one must get its own
  // line and not raise this one.
  await changeCart(() => [{ ...productMini(piece, SHOP), quantity: 1, variant: other }]);
  const { product, variant } = page.get();
  const set = (await fetchProducts([piece.id, STUDS.id], piece.id)).map((one) => asOffered(one, product, variant));
  expect(await addSelection(set, jest.fn(), page.get())).toBe(true);
  expect(await cart()).toEqual([other.id, chosen.id, STUDS.variants[0].id]);
  // slice(1) drops the line that was there before, leaving what the purchase added.
  expect(calculateTotalPrice(set).finalPrice).toBe(calculateTotalPrice((await cartContents()).slice(1)).finalPrice);
});

test('another ring is bought on its own page, where its size is chosen', async () => {
  const page = await openPage(STUDS);
  const ring = productMini(RING, SHOP);
  const unselect = jest.fn();
  const push = jest.spyOn(go, 'push').mockImplementation(() => undefined);
  await tick(ring, [], page.get(), go);
  expect(push).toHaveBeenCalledWith('ProductPage', { data: { id: ring.id } });
  // The page shows the studs, so the ring has no chosen size here.
  await addSelection([productMini(STUDS, SHOP), ring], unselect, page.get());
  // One message comes from tick and one from addSelection.
  expect(toasts).toEqual([1, 2].map(() => expect.stringMatching(/several sizes.*its own page/)));
  expect(unselect).toHaveBeenCalledWith(ring);
  // The refused ring holds back the whole set: the studs are not added either.
  expect(await cart()).toEqual([]);
});
