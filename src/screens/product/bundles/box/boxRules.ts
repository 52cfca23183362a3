import type { BoxConfig } from '@/api/productPage';
import type { CartItem, ProductMini } from '@/records';
import { isSameId } from '@/utils/ids';
import { calculateTotalPrice } from '../pieces';

// A box holds one entry for each product and variant, in the order in which they were chosen.

const isSamePiece = (a: CartItem, b: CartItem) => isSameId(a.id, b.id) && isSameId(a.variant?.id, b.variant?.id);

export const singleUnits = (entries: CartItem[]): CartItem[] =>
  entries.flatMap((entry) => Array.from({ length: entry.quantity }, () => ({ ...entry, quantity: 1 })));

/** The entries with one more of a product, or a message why it can't be added. */
export function withUnit(entries: CartItem[], piece: CartItem, stock: number, { max_prod }: BoxConfig): CartItem[] | string {
  const own = entries.find((entry) => isSamePiece(entry, piece));
  if (own && own.quantity >= stock) return `Only ${stock}  item(s) left in stock, max quantity reached`;
  if (singleUnits(entries).length >= (max_prod ?? Infinity)) return 'Max products already selected. Please remove a product before adding another.';
  return own ? entries.map((entry) => (entry === own ? { ...own, quantity: own.quantity + 1 } : entry)) : [...entries, { ...piece, quantity: 1 }];
}

export const withoutUnit = (entries: CartItem[], piece: CartItem): CartItem[] =>
  entries.map((entry) => (isSamePiece(entry, piece) ? { ...entry, quantity: entry.quantity - 1 } : entry)).filter(({ quantity }) => quantity > 0);

export const minimumOf = ({ min_prod }: BoxConfig): number => min_prod || 2;

/** By how many rupees the products fall short of the box's minimum value. */
export const shortfallOf = (units: CartItem[], { mov_amount }: BoxConfig): number =>
  Math.max(0, Number(((mov_amount || 1299) - calculateTotalPrice(units).finalPrice).toFixed(2)));

export function getBuildBoxTitle({ product_type }: ProductMini, count: number): string {
  if (count > 0) return `Added (${count})`;
  return product_type === 'Anklets' ? 'Choose Options' : 'Add to Box';
}
