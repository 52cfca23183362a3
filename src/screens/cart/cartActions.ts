import { messageOf } from '@/api/answers';
import { holder } from '@/utils/holder';
import { atAppPrice } from '@/features/cards/prices';
import { onAddToWish } from '@/features/cart/cartRequests';
import { confirmUpdateQty, KEEP_ONE, shouldBlockGoldToRemove } from '@/features/cart/cartRules';
import { isSelected, isWrapped, selectedOf } from '@/features/cart/lineValues';
import type { CartItem, Id, Variant } from '@/records';
import { isAmong } from '@/utils/ids';
import { showAlert } from '@/utils/toast';
import { shownOf, type Basket } from './basket';
import { reportRemoval, reportSelection, reportStep } from './lineReports';
import { createStockBook } from './stock';

const UNWRAPPED = { gift_card: false, gift_message: '' };

type LineId = CartItem['line_id'];

const tellFailure = (error: unknown) => showAlert(messageOf(error));
const placeOf = ({ line_id }: CartItem, lines: CartItem[]) => lines.findIndex((line) => line.line_id === line_id);

/** The selected lines first. A line that needs no mark stays the record that it is, so that its row rests. */
export function withSelection(lines: CartItem[], unselected: LineId[]): CartItem[] {
  const isLeftOut = ({ line_id }: CartItem) => unselected.includes(line_id);
  return [
    ...lines.filter((line) => !isLeftOut(line)).map((line) => (isSelected(line) ? line : { ...line, isSelected: true })),
    ...lines.filter(isLeftOut).map((line) => ({ ...line, isSelected: false })),
  ];
}

/**
 * All that the shopper does to lines. Each action finds its line by identity in the lines of that moment, so it may be
 * handed an old copy, and the result stays the same object for the screen's life.
 */
export function createCartActions(basket: Basket) {
  const unselected = holder<LineId[]>([]);
  /** The line is kept while the sheet slides away. */
  const removal = holder<{ line?: CartItem; isAsked: boolean }>({ isAsked: false });
  /** Gift messages as they are typed, by product: only their own rows follow them. */
  const drafts = holder<Record<Id, string>>({});
  /** The referral gift is no line of the basket. */
  const referralWrap = holder<Pick<CartItem, 'id' | 'gift_card' | 'gift_message'> | null>(null);
  const stock = createStockBook();
  const leaving = new Set<LineId>();
  let giftExcluded: Id[] = [];

  const lines = () => withSelection(shownOf(basket.get(), basket.isBuyNow), unselected.get());
  const takesWrap = ({ variant }: CartItem) => !isAmong(variant?.id, giftExcluded);

  /** The lines of one product are selected together. */
  function handleSelectCartItem(line: CartItem) {
    const all = lines();
    const wasSelected = !unselected.get().includes(line.line_id);
    reportSelection(line, wasSelected);
    if (wasSelected && selectedOf(all).every(({ id }) => id === line.id)) return showAlert(KEEP_ONE);
    const ofProduct = all.filter(({ id }) => id === line.id).map(({ line_id }) => line_id);
    const others = unselected.get().filter((lineId) => !ofProduct.includes(lineId));
    unselected.set(wasSelected ? [...others, ...ofProduct] : others);
  }

  function handleRemove(line: CartItem) {
    const all = lines();
    const selected = selectedOf(all);
    const place = placeOf(line, selected);
    if (shouldBlockGoldToRemove(selected, place)) return;
    if (place >= 0 && selected.length === 1 && all.length > 1) showAlert(KEEP_ONE);
    else removal.set({ line, isAsked: true });
  }

  async function updateQuantity(line: CartItem, isUp: boolean) {
    await basket.settled();
    const all = lines();
    const place = placeOf(line, all);
    const verdict = place < 0 ? 'refused' : confirmUpdateQty(isUp, all, place);
    if (verdict === 'ask to remove') handleRemove(line);
    if (verdict !== 'step') return;
    const after = await basket.stepCartLine(line, isUp ? 1 : -1, { stock: stock.of(line).activeQuantity });
    const stepped = after[placeOf(line, after)];
    if (stepped && stepped.quantity !== all[place].quantity) reportStep(stepped, isUp);
  }

  /** A piece that is moved leaves only once the wishlist has it. */
  async function removeItemFromCart(line: CartItem, isMoved: boolean) {
    if (leaving.has(line.line_id) || placeOf(line, lines()) < 0) return;
    leaving.add(line.line_id);
    if (!isMoved || (await onAddToWish(line))) await basket.removeCartLines([line]).then(() => reportRemoval(line, isMoved), tellFailure);
    leaving.delete(line.line_id);
  }

  const closeRemoval = () => removal.set({ ...removal.get(), isAsked: false });

  function removeCartItem(isMoved = false) {
    const { line, isAsked } = removal.get();
    closeRemoval();
    if (line && isAsked) removeItemFromCart(line, isMoved);
  }

  function updateVariant(line: CartItem, chosen: Variant) {
    const variant = atAppPrice(chosen);
    basket.updateCartItemsNew(line, { variant, price: variant.price }).catch(tellFailure);
  }

  /** The lines of one product are wrapped together, with one message. */
  function setGiftValue(line: CartItem, isOn: boolean, isReferralGift = false) {
    const fields = { ...UNWRAPPED, gift_card: isOn };
    const { [line.id]: _typed, ...others } = drafts.get();
    drafts.set(others);
    if (isReferralGift) referralWrap.set({ id: line.id, ...fields });
    else basket.updateCartItems((other) => (other.id === line.id && takesWrap(other) ? fields : null)).catch(tellFailure);
  }

  const withDraft = (line: CartItem): CartItem =>
    isWrapped(line) && line.id in drafts.get() ? { ...line, gift_message: drafts.get()[line.id] } : line;

  /** Writes what was typed into the lines. From then on they tell it, unless the shopper has typed on. */
  async function updateGiftWrapInCache() {
    const typed = drafts.get();
    if (!Object.keys(typed).length) return;
    const gift = referralWrap.get();
    if (gift && gift.id in typed) referralWrap.set({ ...gift, gift_message: typed[gift.id] });
    await basket.updateCartItems((line) => (isWrapped(line) && line.id in typed ? { gift_message: typed[line.id] } : null));
    drafts.set(Object.fromEntries(Object.entries(drafts.get()).filter(([id, text]) => text !== typed[id])));
  }

  return {
    basket,
    unselected,
    removal,
    drafts,
    referralWrap,
    stock,
    lines,
    withDraft,

    handleSelectCartItem,
    updateQuantity: (line: CartItem, isUp: boolean) => void updateQuantity(line, isUp).catch(tellFailure),
    handleRemove,
    closeRemoval,
    removeCartItem,
    handleMoveToWishlist: (line: CartItem) => removeItemFromCart(line, true),
    updateVariant,
    setGiftValue,
    setGiftMessage: ({ id }: CartItem, text: string) => drafts.set({ ...drafts.get(), [id]: text }),
    updateGiftWrapInCache: () => updateGiftWrapInCache().catch(tellFailure),

    /** These variants have no box to untick, so they must not be charged for a wrap. */
    excludeFromWrap(variantIds: Id[]) {
      giftExcluded = variantIds;
      if (!basket.get().some((line) => isWrapped(line) && !takesWrap(line))) return;
      basket.updateCartItems((line) => (isWrapped(line) && !takesWrap(line) ? UNWRAPPED : null)).catch(tellFailure);
    },
  };
}

export type CartActions = ReturnType<typeof createCartActions>;
