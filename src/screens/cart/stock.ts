import { ProductApi } from '@/api/products';
import { amountOf } from '@/features/cart/lineValues';
import type { CartItem } from '@/records';
import { holder } from '@/utils/holder';

export type LineStock = {
  /** There is enough for the requested quantity. */
  isGranted: boolean;
  activeQuantity: number;
  /** If fewer than this are left, the row says how many. */
  hurryUpCount: number;
};

/** Assumed until the backend has answered. The stock is checked again before the checkout opens. */
export const AMPLE: LineStock = { isGranted: true, activeQuantity: 10000, hurryUpCount: 10 };

export const isMadeToOrder = (line: CartItem): boolean => !!(line.isMto || line.mtoConfig);

/** Rejects when the request fails. */
export async function fetchLineStock({ id, variant, quantity, type }: CartItem): Promise<LineStock> {
  const { data: answer } = await ProductApi.checkStock({ id, variant_id: variant?.id ?? '', quantity, ...(type ? { onlyStock: 'yes' } : null) });
  const { active_quantity, hurryup_count } = answer.data ?? {};
  if (answer.success !== true) return { ...AMPLE, isGranted: false, activeQuantity: amountOf(active_quantity) };
  return { isGranted: true, activeQuantity: amountOf(active_quantity ?? AMPLE.activeQuantity), hurryUpCount: amountOf(hurryup_count) };
}

/** The stock of each line, shared by its row and the checkout button. An answer to an older request is ignored. */
export function createStockCache() {
  const known = holder<Record<string, LineStock & { number: number }>>({});
  const keyOf = ({ line_id, variant }: CartItem) => `${line_id} ${variant?.id}`;
  let requests = 0;
  return {
    known,
    of: (line: CartItem, stocks = known.get()): LineStock => stocks[keyOf(line)] ?? AMPLE,
    async request(line: CartItem): Promise<LineStock> {
      const number = ++requests;
      const stock = await fetchLineStock(line);
      if (number > (known.get()[keyOf(line)]?.number ?? 0)) known.set({ ...known.get(), [keyOf(line)]: { ...stock, number } });
      return stock;
    },
  };
}
