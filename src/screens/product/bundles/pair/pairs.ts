import { dataOf } from '@/api/answers';
import { ProductApi } from '@/api/products';
import { withAppPrice } from '@/features/cards';
import { lineInStock } from '@/features/cards/cartLine';
import { reasonForOwnPage } from '@/features/cards/personalPieces';
import type { Id, ProductMini } from '@/records';
import { putIntoCart } from '@/shopper/addToCart';
import { cartContents } from '@/shopper/cart';
import { holds, isSameId } from '@/utils/ids';
import { showNativeAlert } from '@/utils/toast';
import { report } from '../../reports';
import { SOLD_OUT, SOME_ERROR } from '../pieces';

const variantOf = ({ variantId, default_variant_id }: ProductMini) => (variantId ?? default_variant_id) as Id;

/** Loads the products, and returns those that are in stock. */
export async function fetchProducts(product_ids: Id[]): Promise<ProductMini[]> {
  const products = await dataOf(ProductApi.fetchMultipleProductMini({ product_ids }));
  const stock = await dataOf(ProductApi.getBulkStockStatus({ variant_ids: products.map(variantOf) }));
  const isThere = (id: Id) => stock.some(({ variant_id, active_quantity }) => isSameId(variant_id, id) && Number(active_quantity) > 0);
  return products.filter((product) => isThere(variantOf(product))).map(withAppPrice);
}

/** Puts a product into the cart. Resolves with the reason if that isn't possible. */
async function addPiece(productId: Id): Promise<string | undefined> {
  const line = await lineInStock(productId);
  return line ? (await putIntoCart(line, { once: true })).obstacle : SOLD_OUT;
}

/** Adds those selected products that aren't in the cart yet, one after the other. True if the cart should then be opened. */
export async function addSelection(selection: ProductMini[], unselect: (piece: ProductMini) => void): Promise<boolean> {
  report('AddSelectedToCart', { selectedItems: selection.map(({ id }) => id) });
  const cart = await cartContents();
  const missing = selection.filter(({ id }) => !holds(cart, id));
  // Checked before anything is added, or the confirmation would cover this message.
  const reasons = await Promise.all(missing.map(reasonForOwnPage));
  const reason = reasons.find(Boolean);
  if (reason) {
    showNativeAlert(reason);
    unselect(missing[reasons.indexOf(reason)]);
    return false;
  }
  let hasAdded = false;
  for (const piece of missing) {
    const obstacle = await addPiece(piece.id).catch(() => SOME_ERROR);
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
