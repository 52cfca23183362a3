import { loadPiece, type Line } from '@/features/cards/cartLine';
import { isMadePersonal, reasonForOwnPage } from '@/features/cards/personalPieces';
import { atAppPrice } from '@/features/cards/prices';
import { fetchStock } from '@/features/cards/productRequests';
import type { Go } from '@/navigation/go';
import type { CartItem, ProductMini, Variant } from '@/records';
import { updateRecentlyViewedItems } from '@/shopper/recentlyViewed';
import { isSameId } from '@/utils/ids';
import { lineOf } from '../buying';
import { hasPhoto, type PageState } from '../page';

export const SOME_ERROR = 'There is some error. Please try again.';
export const SOLD_OUT = 'Sorry! Item is out of stock';

/** A product of a block at the price that it is added for. The page's own has that of its chosen variant. */
export function asOffered(piece: ProductMini, page: ProductMini, chosen: Variant): ProductMini {
  if (!isSameId(piece.id, page.id)) return piece;
  const { price, compare_at_price } = atAppPrice(chosen);
  return { ...piece, price, compare_at_price };
}

/**
 * The cart line for a product of a block, and the reason if it can be added only from its own page. `page` is the page that
 * the block is on: its own product is added as the shopper has chosen it.
 */
export async function pieceToAdd(piece: ProductMini, page: PageState): Promise<{ line: Line; reason?: string }> {
  if (isSameId(piece.id, page.product.id)) return { line: lineOf(page), reason: hasPhoto(page) ? undefined : await reasonForOwnPage(piece) };
  const [{ line, needsSize }, reason] = await Promise.all([loadPiece(piece.id), reasonForOwnPage(piece)]);
  return { line, reason: reason ?? (needsSize ? `${piece.title} comes in several sizes. Please add it from its own page.` : undefined) };
}

/** Opens a piece's own page with `go.push` or `go.replace`. */
export function showPiece(open: Go['push'], piece: ProductMini): void {
  updateRecentlyViewedItems(piece);
  open(isMadePersonal(piece) ? 'PersonalizedPage' : 'ProductPage', { data: { id: piece.id } });
}

export const isInStock = async ({ id, variant }: Line): Promise<boolean> => (await fetchStock(id, variant.id)).success === true;

type Priced = ProductMini & Partial<Pick<CartItem, 'variant'>>;

/** What one of each of these products costs in total. */
export function calculateTotalPrice(pieces: Priced[]) {
  const sum = (field: 'price' | 'compare_at_price') =>
    pieces.reduce((total, piece) => total + (Number(piece.variant?.[field] ?? piece[field]) || 0), 0);
  return { finalPrice: sum('price'), finalMrp: sum('compare_at_price') };
}
