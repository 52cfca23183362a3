import { quietly } from '@/analytics/quietly';
import { addButtonAction } from '@/analytics/reports';
import { sameLogin } from '@/api/identity';
import { engagement } from '@/platform/vendors/engagement';
import type { CartItem, Id, ProductMini, Variant } from '@/records';
import { showAlert } from '@/utils/toast';
import { cartContents, cartSent, changeCart } from './cart';
import { isSameLine, LINE_IS_FULL, withOneMore, type Terms } from './lines';

/** The result of adding a piece to the cart. */
export type CartAnswer = {
  result: ReturnType<typeof withOneMore>['result'] | 'device refused' | 'login ended';
  /** The line in the cart. It has a `row_id` once the server has it. If it has no `line_id`, the piece isn't in the cart. */
  line: CartItem;
  /** Why nothing was added, as a message to the shopper. If it is set, don't tell her that the piece was added. */
  obstacle?: string;
};

type Options = Terms & {
  /** Removes the lines that the piece replaces, in the same step. */
  removeReplaced?: (lines: CartItem[]) => CartItem[];
};

const FAILED = 'There is some error. Please try again.';

function obstacleTo(result: CartAnswer['result'], { stock }: Terms): string | undefined {
  if (result === 'line is full') return LINE_IS_FULL;
  if (result === 'no more in stock') return `Only ${stock} item(s) left in stock, max quantity reached`;
  return result === 'device refused' || result === 'login ended' ? FAILED : undefined;
}

const reportQuantity = (lines: CartItem[]) => quietly(() => engagement.setAttribute('current_cart_qty', lines.length));

/** Adds one piece to the cart; everything that is added goes through here. Resolves when the server has answered or failed, and never rejects. */
export async function putIntoCart(added: CartItem, { removeReplaced = (lines) => lines, ...terms }: Options = {}): Promise<CartAnswer> {
  const answer = (result: CartAnswer['result'], line = added): CartAnswer => ({ result, line, obstacle: obstacleTo(result, terms) });
  const isSameLogin = sameLogin();
  let merged: ReturnType<typeof withOneMore> | undefined;
  await changeCart((lines) => {
    merged = withOneMore(removeReplaced(lines), added, terms);
    return merged.lines;
  }).catch(() => undefined);
  if (!merged) return answer('device refused');

  const { line, result } = merged;
  // Nothing was sent if the piece was refused here.
  if (!obstacleTo(result, terms)) await cartSent(added.id);
  const lines = await cartContents();
  const own = lines.find((stored) => isSameLine(stored, line));
  // If the server refused the login, the shopper was signed out and the cart emptied.
  if (!own && !isSameLogin()) return answer('login ended');
  reportQuantity(lines);
  return answer(result, own ?? line);
}

export type AddToCartResult = {
  /** "Added (3)" when the piece was in the cart before, else empty. */
  addToCartTitle1: string;
  /** "Added (1)" when it is new there, else empty. */
  addToCartTitle2: string;
  finalItem: CartItem;
  /** The piece wasn't added, and a message has told the shopper why. */
  isFull: boolean;
};

const addedTitle = (quantity: number) => `Added (${quantity})`;

async function titleOnly(line: CartItem, terms: Terms): Promise<CartAnswer> {
  const merged = withOneMore(await cartContents(), line, terms);
  reportQuantity(merged.lines);
  return merged;
}

/**
 * For pages that offer gift wrap: the whole line is wrapped, or not, like the piece added last. With `buyNow` the cart
 * doesn't change, and only the title is worked out. Resolves with undefined if the piece couldn't be added.
 */
export async function processAddToCart(
  line: CartItem,
  productId: Id,
  stockLimit?: number | null,
  onLimit?: () => void,
  buyNow = false,
): Promise<AddToCartResult | undefined> {
  const added = { ...line, id: productId };
  const terms = { stock: stockLimit, wrapsAlike: true };
  const answer = await (buyNow ? titleOnly : putIntoCart)(added, terms);
  const { result, obstacle } = answer;
  if (result === 'device refused' || result === 'login ended') return undefined;

  if (obstacle) {
    if (result === 'no more in stock') onLimit?.();
    showAlert(obstacle);
  }
  addButtonAction('add_cart', 'reel_page', { name: line.title, id: line.id });
  return {
    addToCartTitle1: result === 'new' ? '' : addedTitle(answer.line.quantity),
    addToCartTitle2: result === 'new' ? addedTitle(1) : '',
    finalItem: line,
    isFull: !!obstacle,
  };
}

/** Not in use. The add-to-cart button's text for a product with its chosen variant. */
export async function getCartTitle(product: ProductMini & { variant?: Variant }): Promise<string> {
  const line = (await cartContents()).find(({ id, variant }) => (variant && product.variant ? variant.id === product.variant.id : id === product.id));
  return line ? addedTitle(line.quantity) : 'Add To Cart';
}
