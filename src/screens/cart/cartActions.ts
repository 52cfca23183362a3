import { messageOf } from '@/api/answers';
import { atAppPrice } from '@/features/cards/prices';
import { onAddToWish } from '@/features/cart/cartRequests';
import { confirmUpdateQty, KEEP_ONE, shouldBlockGoldToRemove } from '@/features/cart/cartRules';
import { isSelected, isWrapped, selectedOf } from '@/features/cart/lineValues';
import type { CartItem, Id, Variant } from '@/records';
import { holder } from '@/utils/holder';
import { isAmong } from '@/utils/ids';
import { showAlert } from '@/utils/toast';
import { shownOf, type Basket } from './basket';
import { reportRemoval, reportSelection, reportStep } from './lineReports';
import { createStockCache } from './stock';

/** A typed gift message is stored after this pause, as the app may end before the shopper leaves the cart. */
const PAUSE_MS = 500;
const UNWRAPPED = { gift_card: false, gift_message: '' };

type LineId = CartItem['line_id'];

const showFailure = (error: unknown) => showAlert(messageOf(error));
const placeOf = ({ line_id }: CartItem, lines: CartItem[]) => lines.findIndex((line) => line.line_id === line_id);

/** Puts the selected lines first. Lines that don't change stay the same objects, so their rows don't re-render. */
export function withSelection(lines: CartItem[], unselected: LineId[]): CartItem[] {
  const isLeftOut = ({ line_id }: CartItem) => unselected.includes(line_id);
  return [
    ...lines.filter((line) => !isLeftOut(line)).map((line) => (isSelected(line) ? line : { ...line, isSelected: true })),
    ...lines.filter(isLeftOut).map((line) => ({ ...line, isSelected: false })),
  ];
}

/**
 * Everything the shopper can do to a line. The actions are created once for each screen. Each finds its line by `line_id`
 * in the current list, so it also works with an outdated copy of the line.
 */
export function createCartActions(basket: Basket) {
  const unselected = holder<LineId[]>([]);
  /** `line` is kept after closing, as the sheet still shows it while it slides out. */
  const removal = holder<{ line?: CartItem; isOpen: boolean }>({ isOpen: false });
  /** Gift messages that are being typed, by product id. Typing re-renders only the rows of that product. */
  const drafts = holder<Record<Id, string>>({});
  /** The gift wrap of the referral gift, which is not in the basket. */
  const referralWrap = holder<Pick<CartItem, 'id' | 'gift_card' | 'gift_message'> | null>(null);
  const stock = createStockCache();
  const leaving = new Set<LineId>();
  let giftExcluded: Id[] = [];

  const lines = () => withSelection(shownOf(basket.get(), basket.isBuyNow), unselected.get());
  const takesWrap = ({ variant }: CartItem) => !isAmong(variant?.id, giftExcluded);

  /** Selects or unselects all lines of the product. */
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
    else removal.set({ line, isOpen: true });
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

  /** A line that moves to the wishlist is removed only after the wishlist has it. */
  async function removeItemFromCart(line: CartItem, isMoved: boolean) {
    if (leaving.has(line.line_id) || placeOf(line, lines()) < 0) return;
    leaving.add(line.line_id);
    if (!isMoved || (await onAddToWish(line))) await basket.removeCartLines([line]).then(() => reportRemoval(line, isMoved), showFailure);
    leaving.delete(line.line_id);
  }

  const closeRemoval = () => removal.set({ ...removal.get(), isOpen: false });

  function removeCartItem(isMoved = false) {
    const { line, isOpen } = removal.get();
    closeRemoval();
    if (line && isOpen) removeItemFromCart(line, isMoved);
  }

  function updateVariant(line: CartItem, chosen: Variant) {
    const variant = atAppPrice(chosen);
    basket.updateCartItemsNew(line, { variant, price: variant.price }).catch(showFailure);
  }

  /** Wraps all lines of the product; they share one message. */
  function setGiftValue(line: CartItem, isOn: boolean, isReferralGift = false) {
    const fields = { ...UNWRAPPED, gift_card: isOn };
    const { [line.id]: _typed, ...others } = drafts.get();
    drafts.set(others);
    if (isReferralGift) referralWrap.set({ id: line.id, ...fields });
    else basket.updateCartItems((other) => (other.id === line.id && takesWrap(other) ? fields : null)).catch(showFailure);
  }

  const withDraft = (line: CartItem): CartItem =>
    isWrapped(line) && line.id in drafts.get() ? { ...line, gift_message: drafts.get()[line.id] } : line;

  /** Saves the typed messages in the lines. A draft that has changed meanwhile is kept. */
  async function updateGiftWrapInCache() {
    const typed = drafts.get();
    if (!Object.keys(typed).length) return;
    const gift = referralWrap.get();
    if (gift && gift.id in typed) referralWrap.set({ ...gift, gift_message: typed[gift.id] });
    await basket.updateCartItems((line) => (isWrapped(line) && line.id in typed ? { gift_message: typed[line.id] } : null));
    drafts.set(Object.fromEntries(Object.entries(drafts.get()).filter(([id, text]) => text !== typed[id])));
  }

  let pause: ReturnType<typeof setTimeout> | undefined;
  function setGiftMessage({ id }: CartItem, text: string) {
    drafts.set({ ...drafts.get(), [id]: text });
    clearTimeout(pause);
    // If this fails, the message is stored when she leaves the cart.
    pause = setTimeout(() => void updateGiftWrapInCache().catch(() => undefined), PAUSE_MS);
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
    updateQuantity: (line: CartItem, isUp: boolean) => void updateQuantity(line, isUp).catch(showFailure),
    handleRemove,
    closeRemoval,
    removeCartItem,
    handleMoveToWishlist: (line: CartItem) => removeItemFromCart(line, true),
    updateVariant,
    setGiftValue,
    setGiftMessage,
    updateGiftWrapInCache: () => updateGiftWrapInCache().catch(showFailure),

    /** These variants can't be wrapped: their rows have no checkbox, so a wrap would be charged that the shopper can't remove. */
    excludeFromWrap(variantIds: Id[]) {
      giftExcluded = variantIds;
      if (!basket.get().some((line) => isWrapped(line) && !takesWrap(line))) return;
      basket.updateCartItems((line) => (isWrapped(line) && !takesWrap(line) ? UNWRAPPED : null)).catch(showFailure);
    },
  };
}

export type CartActions = ReturnType<typeof createCartActions>;
