import { addButtonAction } from '@/analytics/reports';
import { engagement } from '@/platform/vendors/engagement';
import type { CartItem, Id, ProductMini, Variant } from '@/records';
import { showAlert } from '@/utils/toast';
import { cartContents, cartSent, changeCart } from './cart';
import { withGiftOf, withOneMore } from './lines';

export type AddToCartResult = {
  /** "Added (3)" when the piece was in the cart before, else empty. */
  addToCartTitle1: string;
  /** "Added (1)" when it is new there, else empty. */
  addToCartTitle2: string;
  finalItem: CartItem;
};

type Merge = ReturnType<typeof withOneMore> & { isNew: boolean };

/** The wrap follows the piece added last, also where no further one is let in. */
function mergeIntoCart(lines: CartItem[], added: CartItem, stockLimit?: number | null): Merge {
  const merged = withOneMore(lines, added, stockLimit ?? Infinity);
  if (merged.line === added) return { ...merged, isNew: true };
  const line = withGiftOf(added, merged.line);
  return { ...merged, lines: merged.lines.map((other) => (other === merged.line ? line : other)), line, isNew: false };
}

const addedTitle = (quantity: number) => `Added (${quantity})`;

/**
 * Puts one piece into the cart. "Buy now" leaves the cart as it is and only learns the title. Resolves when the server
 * knows the line, with nothing when the device doesn't give its cart.
 */
export async function processAddToCart(
  line: CartItem,
  productId: Id,
  stockLimit?: number | null,
  onLimit?: () => void,
  buyNow = false,
): Promise<AddToCartResult | undefined> {
  let merge: Merge | undefined;
  const rule = (lines: CartItem[]) => {
    merge = mergeIntoCart(lines, { ...line, id: productId }, stockLimit);
    return merge.lines;
  };
  if (buyNow) rule(await cartContents());
  else await changeCart(rule).catch(() => undefined);
  if (!merge) return undefined;

  if (merge.refusal === 'no more in stock' && !buyNow) {
    onLimit?.();
    showAlert(`Only ${stockLimit} item(s) left in stock, max quantity reached`);
  }
  if (!buyNow) await cartSent(productId);
  engagement.setAttribute('current_cart_qty', merge.lines.length);
  addButtonAction('add_cart', 'reel_page', { name: line.title, id: line.id });
  return {
    addToCartTitle1: merge.isNew ? '' : addedTitle(merge.line.quantity),
    addToCartTitle2: merge.isNew ? addedTitle(1) : '',
    finalItem: line,
  };
}

/** The add-to-cart button's text for a product with its chosen variant. */
export async function getCartTitle(product: ProductMini & { variant?: Variant }): Promise<string> {
  const line = (await cartContents()).find(({ id, variant }) =>
    variant && product.variant ? variant.id === product.variant.id : id === product.id,
  );
  return line ? addedTitle(line.quantity) : 'Add To Cart';
}
