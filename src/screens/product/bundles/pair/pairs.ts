import { dataOf } from '@/api/answers';
import { ProductApi } from '@/api/products';
import { withAppPrice } from '@/features/cards';
import type { Line } from '@/features/cards/cartLine';
import type { Id, ProductMini } from '@/records';
import { putIntoCart } from '@/shopper/addToCart';
import { cartContents } from '@/shopper/cart';
import { isSameLine } from '@/shopper/lines';
import { holds, isSameId } from '@/utils/ids';
import { showNativeAlert } from '@/utils/toast';
import { lineOf } from '../../buying';
import type { PageState } from '../../page';
import { report } from '../../reports';
import { isInStock, pieceToAdd, SOLD_OUT, SOME_ERROR } from '../pieces';

const variantOf = ({ variantId, default_variant_id }: ProductMini) => (variantId ?? default_variant_id) as Id;

/** Loads the products, and returns those that are in stock. The page's own always counts as such, as its blocks are hidden while it isn't. */
export async function fetchProducts(product_ids: Id[], mainProdId: Id): Promise<ProductMini[]> {
  const products = await dataOf(ProductApi.fetchMultipleProductMini({ product_ids }));
  const stock = await dataOf(ProductApi.getBulkStockStatus({ variant_ids: products.map(variantOf) }));
  const isThere = (id: Id) => stock.some(({ variant_id, active_quantity }) => isSameId(variant_id, id) && Number(active_quantity) > 0);
  return products.filter((product) => isSameId(product.id, mainProdId) || isThere(variantOf(product))).map(withAppPrice);
}

/** Puts a product into the cart. Resolves with the reason if that isn't possible. */
async function addPiece(line: Line): Promise<string | undefined> {
  return (await isInStock(line)) ? (await putIntoCart(line, { once: true })).obstacle : SOLD_OUT;
}

/**
 * Adds those selected products that aren't in the cart yet, one after the other. Of the page's own product only the chosen
 * variant counts. True if the cart should then be opened.
 */
export async function addSelection(selection: ProductMini[], unselect: (piece: ProductMini) => void, page: PageState): Promise<boolean> {
  report('AddSelectedToCart', { selectedItems: selection.map(({ id }) => id) });
  const cart = await cartContents();
  const own = lineOf(page);
  const isInCart = ({ id }: ProductMini) => (isSameId(id, own.id) ? cart.some((line) => isSameLine(line, own)) : holds(cart, id));
  const missing = selection.filter((piece) => !isInCart(piece));
  // Checked before anything is added, or the confirmation would cover this message.
  const prepared = await Promise.all(missing.map((piece) => pieceToAdd(piece, page).catch(() => null)));
  const refused = prepared.findIndex((piece) => piece?.reason);
  if (refused >= 0) {
    showNativeAlert(prepared[refused]!.reason!);
    unselect(missing[refused]);
    return false;
  }
  let hasAdded = false;
  for (const [index, piece] of missing.entries()) {
    const line = prepared[index]?.line;
    const obstacle = line ? await addPiece(line).catch(() => SOME_ERROR) : SOME_ERROR;
    if (!obstacle) hasAdded = true;
    else if (obstacle !== SOLD_OUT) showNativeAlert(obstacle);
    else if (piece === selection.at(-1)) showNativeAlert('Oops! Item is out of stock');
    else {
      showNativeAlert(SOLD_OUT);
      unselect(piece);
    }
  }
  return hasAdded || (!missing.length && selection.length > 1);
}

export function confirmationOf(selection: ProductMini[], mainProdId: Id): string {
  const word = holds(selection, mainProdId) ? 'products' : selection.length > 1 ? 'Products' : 'Product';
  return `${word} successfully added to cart`;
}
