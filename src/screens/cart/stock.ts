import { ProductApi } from '@/api/products';
import { holder } from '@/utils/holder';
import { amountOf } from '@/features/cart/lineValues';
import type { CartItem } from '@/records';

export type Stock = {
  /** The quantity that was asked for can be had. */
  isGranted: boolean;
  activeQuantity: number;
  /** Below this the shopper is told how few are left. */
  hurryUpCount: number;
};

/** Until the backend says otherwise; the checkout asks again. */
export const AMPLE: Stock = { isGranted: true, activeQuantity: 10000, hurryUpCount: 10 };

export const isMadeToOrder = (line: CartItem): boolean => !!(line.isMto || line.mtoConfig);

/** Rejects without an answer. */
export async function askStock({ id, variant, quantity, type }: CartItem): Promise<Stock> {
  const { data: answer } = await ProductApi.checkStock({ id, variant_id: variant?.id ?? '', quantity, ...(type ? { onlyStock: 'yes' } : null) });
  const { active_quantity, hurryup_count } = answer.data ?? {};
  if (answer.success !== true) return { ...AMPLE, isGranted: false, activeQuantity: amountOf(active_quantity) };
  return { isGranted: true, activeQuantity: amountOf(active_quantity ?? AMPLE.activeQuantity), hurryUpCount: amountOf(hurryup_count) };
}

/** What is known of each line's stock, to its row and to the checkout alike. The newest question's answer holds. */
export function createStockBook() {
  const known = holder<Record<string, Stock & { turn: number }>>({});
  const keyOf = ({ line_id, variant }: CartItem) => `${line_id} ${variant?.id}`;
  let turns = 0;
  return {
    known,
    of: (line: CartItem, book = known.get()): Stock => book[keyOf(line)] ?? AMPLE,
    async ask(line: CartItem): Promise<Stock> {
      const turn = ++turns;
      const stock = await askStock(line);
      if (turn > (known.get()[keyOf(line)]?.turn ?? 0)) known.set({ ...known.get(), [keyOf(line)]: { ...stock, turn } });
      return stock;
    },
  };
}
