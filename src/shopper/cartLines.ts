import type { CartItem } from '@/records';
import { unlessOvertaken } from '@/utils/newest';
import { cartContents, changeCart } from './cart';
import { MOST_PER_LINE } from './lines';

// How screens change lines that are in the cart. A line is found by its `line_id`, so the caller's copy may be outdated.
// If the line isn't in the cart, nothing changes. Each function resolves with the cart's lines, and rejects as
// `changeCart` does.

type Line = Pick<CartItem, 'line_id'>;
/** Gets the current line and returns the fields to change. */
type Change = (line: CartItem) => Partial<CartItem> | null;

export type LoadPrices = (lines: CartItem[], show: (loaded: CartItem[]) => Promise<unknown>) => Promise<CartItem[]>;

/** Creates these functions for one list: the stored cart, or the lines of a "Buy now". */
export function lineChanges(contents: typeof cartContents, changeList: typeof changeCart) {
  /** Changes any number of lines in one step; null leaves a line as it is, and a quantity of 0 takes it out. */
  const updateCartItems = (change: Change): Promise<CartItem[]> =>
    changeList((lines) => {
      const changed = lines.map((line) => {
        const fields = change(line);
        return fields ? { ...line, ...fields } : line;
      });
      return changed.every((line, at) => line === lines[at]) ? lines : changed.filter(({ quantity }) => quantity !== 0);
    });

  /** Changes one line: `{ variant, price }`, `{ gift_card, gift_message }` … */
  const updateCartItemsNew = ({ line_id }: Line, change: Partial<CartItem> | Change): Promise<CartItem[]> =>
    updateCartItems((line) => (line.line_id !== line_id ? null : typeof change === 'function' ? change(line) : change));

  /** One more, up to seven and to the stock, or one less. The last piece stays unless `least` is 0. */
  const stepCartLine = (line: Line, step: 1 | -1, { stock = Infinity, least = 1 } = {}): Promise<CartItem[]> =>
    updateCartItemsNew(line, (now) => {
      const quantity = (now.quantity || 1) + step;
      return (step > 0 ? quantity <= Math.min(stock, MOST_PER_LINE) : quantity >= least) ? { quantity } : null;
    });

  /** Takes out these lines and no others. */
  const removeCartLines = (gone: Line[]): Promise<CartItem[]> =>
    updateCartItems((line) => (gone.some(({ line_id }) => line_id === line.line_id) ? { quantity: 0 } : null));

  const beginRefresh = unlessOvertaken();

  /**
   * Copies prices and variants, and nothing else, from the lines that `load` returns, and before that from those that it
   * passes to `show`. A line whose variant has changed meanwhile stays as it is. If the answer to a later call has come
   * first, all do.
   */
  async function refreshCartPrices(load: LoadPrices): Promise<CartItem[]> {
    const isInTime = beginRefresh();
    const before = await contents();
    const show = async (loaded: CartItem[]) => {
      if (!isInTime()) return contents();
      return updateCartItems((line) => {
        const [old, fresh] = [before, loaded].map((lines) => lines.find(({ line_id }) => line_id === line.line_id));
        if (!fresh || String(old?.variant?.id) !== String(line.variant?.id)) return null;
        const { variant, price, app_price, compare_at_price, zenno_deal_price } = fresh;
        const prices = { variant, price, app_price, compare_at_price, zenno_deal_price };
        // A change of the list would outdate the server's cart that is under way.
        return JSON.stringify({ ...line, ...prices }) === JSON.stringify(line) ? null : prices;
      });
    };
    return show(await load(before, show));
  }

  return { updateCartItems, updateCartItemsNew, stepCartLine, removeCartLines, refreshCartPrices };
}

export const storedLines = lineChanges(cartContents, changeCart);

/** Removes as many pieces as were ordered. Pieces that she has added to a line since stay. */
export const takeOutOrdered = (ordered: Pick<CartItem, 'line_id' | 'quantity'>[]): Promise<CartItem[]> =>
  storedLines.updateCartItems((line) => {
    const order = ordered.find(({ line_id }) => line_id === line.line_id);
    return order ? { quantity: Math.max(line.quantity - order.quantity, 0) } : null;
  });
export const { updateCartItems, updateCartItemsNew, stepCartLine, removeCartLines, refreshCartPrices } = storedLines;
