import { fetchLatestDataHelper, updateProductsAndVariants } from '@/features/cart/freshLines';
import { amountOf } from '@/features/cart/lineValues';
import type { CartParams } from '@/navigation/routeParams';
import type { CartItem } from '@/records';
import { cartContents, cartList } from '@/shopper/cart';
import { withLineId } from '@/shopper/cartChanges';
import { lineChanges, storedLines, type LoadPrices } from '@/shopper/cartLines';
import { syncCart } from '@/shopper/sync';
import { store } from '@/store';
import { holder } from '@/utils/holder';
import { isSameId } from '@/utils/ids';

/** The list of lines that the screen shows and changes: the stored cart, or for a "Buy Now" a list in memory. */
export type Basket = ReturnType<typeof lineChanges> & {
  isBuyNow: boolean;
  get: () => CartItem[];
  subscribe: (listener: () => void) => () => void;
  /** Resolves when `get` returns up-to-date lines. Rejects if the shop can't be asked; `get` then returns the stored ones. */
  load: () => Promise<unknown>;
  /** Resolves when all changes so far have been made. */
  settled: () => Promise<unknown>;
  withTodaysPrices: LoadPrices;
  /** Called when a product card on this screen has added a line to the shopper's cart. */
  onAdded: (line: CartItem) => void;
};

export const isForSale = (line: CartItem | null | undefined): line is CartItem => !!line?.variant && line.quantity > 0;

/** A "Buy Now" may be free, such as a prize. In the stored cart, a line without a price is broken data and is left out. */
export const shownOf = (lines: CartItem[], isBuyNow: boolean): CartItem[] =>
  lines.filter((line) => isForSale(line) && (isBuyNow || amountOf(line.price) !== 0));

/** Null when the route shows the shopper's own cart. */
export function buyNowLinesOf({ data, fromDetails, isByob }: CartParams): CartItem[] | null {
  if (fromDetails || isByob) return [data ?? []].flat();
  return data && !Array.isArray(data) && data.variant ? [data] : null;
}

const ownBasket: Basket = {
  ...storedLines,
  isBuyNow: false,
  get: () => store.getState().cart.items,
  subscribe: store.subscribe,
  load: () => syncCart().finally(cartList.reread),
  settled: cartContents,
  withTodaysPrices: updateProductsAndVariants,
  onAdded: () => undefined,
};

/** A copy with an id of its own, so that changing it doesn't change the line of the cart that it came from. */
const copyOf = ({ line_id, row_id, unsent, ...line }: CartItem): CartItem => withLineId({ ...line, ...(line_id && { cart_line: line_id }) });

function buyNowBasket(given: CartItem[]): Basket {
  const list = holder(given.filter(isForSale).map(copyOf));
  const contents = async () => list.get();
  const changes = lineChanges(contents, async (rule) => {
    list.set(rule(list.get()));
    return list.get();
  });
  return {
    ...changes,
    isBuyNow: true,
    get: list.get,
    subscribe: list.subscribe,
    load: contents,
    settled: contents,
    withTodaysPrices: fetchLatestDataHelper,
    onAdded(added) {
      const same = list.get().find(({ variant }) => isSameId(variant?.id, added.variant?.id));
      if (same) changes.stepCartLine(same, 1);
      else list.set([...list.get(), copyOf(added)]);
    },
  };
}

export function basketFor(params: CartParams): Basket {
  const lines = buyNowLinesOf(params);
  return lines ? buyNowBasket(lines) : ownBasket;
}
