import { holder } from '@/utils/holder';
import { isSameId } from '@/utils/ids';
import { fetchLatestDataHelper, updateLatestPricesAtOnce } from '@/features/cart/freshLines';
import { amountOf } from '@/features/cart/lineValues';
import type { CartParams } from '@/navigation/routeParams';
import { cartContents } from '@/shopper/cart';
import { withLineId } from '@/shopper/cartChanges';
import { lineChanges, storedLines } from '@/shopper/cartLines';
import { loadCart } from '@/shopper/sync';
import { store } from '@/store';
import type { CartItem } from '@/records';

/** Where the screen's lines are kept: in the shopper's cart, or for a "Buy now" in memory. Both are changed alike. */
export type Basket = ReturnType<typeof lineChanges> & {
  isBuyNow: boolean;
  get: () => CartItem[];
  subscribe: (listener: () => void) => () => void;
  /** Resolves when `get` gives what is to be shown. */
  load: () => Promise<unknown>;
  /** Resolves when the changes asked for so far are made. */
  settled: () => Promise<unknown>;
  withTodaysPrices: (lines: CartItem[]) => Promise<CartItem[]>;
  /** A card on the screen has put this into the shopper's cart. */
  takeIn: (line: CartItem) => void;
};

export const isForSale = (line: CartItem | null | undefined): line is CartItem => !!line?.variant && line.quantity > 0;

/** A prize or a box's own piece may be free; a row of the cart without a price is a broken one. */
export const shownOf = (lines: CartItem[], isBuyNow: boolean): CartItem[] =>
  lines.filter((line) => isForSale(line) && (isBuyNow || amountOf(line.price) !== 0));

/** Null when the route asks for the shopper's own cart. */
export function buyNowLinesOf({ data, fromDetails, isByob }: CartParams): CartItem[] | null {
  if (fromDetails || isByob) return [data ?? []].flat();
  return data && !Array.isArray(data) && data.variant ? [data] : null;
}

const ownBasket: Basket = {
  ...storedLines,
  isBuyNow: false,
  get: () => store.getState().cart.items,
  subscribe: store.subscribe,
  load: loadCart,
  settled: cartContents,
  withTodaysPrices: (lines) => updateLatestPricesAtOnce(lines).then(fetchLatestDataHelper),
  takeIn: () => undefined,
};

/** It shares neither name nor row with a line of the cart, so nothing done to it can reach one before it is ordered. */
const apart = ({ line_id, row_id, unsent, ...line }: CartItem): CartItem => withLineId({ ...line, ...(line_id && { cart_line: line_id }) });

function buyNowBasket(handed: CartItem[]): Basket {
  const held = holder(handed.filter(isForSale).map(apart));
  const contents = async () => held.get();
  const changes = lineChanges(contents, async (rule) => {
    held.set(rule(held.get()));
    return held.get();
  });
  return {
    ...changes,
    isBuyNow: true,
    get: held.get,
    subscribe: held.subscribe,
    load: contents,
    settled: contents,
    withTodaysPrices: fetchLatestDataHelper,
    takeIn(added) {
      const same = held.get().find(({ variant }) => isSameId(variant?.id, added.variant?.id));
      if (same) changes.stepCartLine(same, 1);
      else held.set([...held.get(), apart(added)]);
    },
  };
}

export function basketFor(params: CartParams): Basket {
  const lines = buyNowLinesOf(params);
  return lines ? buyNowBasket(lines) : ownBasket;
}
