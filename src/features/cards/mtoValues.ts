import type { ProductMini } from '@/records';
import type { MtoOption } from './madeToOrder';

type Price = ProductMini['price'];
type ComparePrice = ProductMini['compare_at_price'];

/** The options of a made-to-order piece and its price with them. It is stored in the cart's line. */
export type MtoConfig = {
  size?: unknown;
  metal?: string;
  color?: string;
  price: Price;
  originalPrice: Price;
  compareAtPrice: ComparePrice;
  additionalPrice: number;
  additionalCompareAtPrice: number;
};

const SHOWN_TITLES = { 'Select Ring Size': 'Ring Size', 'Choice of Metal': 'Metal', 'Choice of Colour': 'Colour' };

export const shownTitle = (title: string): string => Object.entries(SHOWN_TITLES).find(([name]) => title.includes(name))?.[1] ?? title;

/** A piece's usual options and its usual price. Options other than these three are left out. */
export function formatMtoValues(options: MtoOption[], price: Price, compareAtPrice: ComparePrice): MtoConfig {
  const chosen = new Map(options.map(({ title, value }) => [title, value]));
  const size = chosen.get('Select Ring Size');
  const metal = chosen.get('Choice of Metal');
  const color = chosen.get('Choice of Colour');
  return {
    ...(size !== undefined && { size }),
    ...(metal !== undefined && { metal: String(metal).toLowerCase() }),
    ...(color !== undefined && { color: String(color).toLowerCase().replace(' ', '_') }),
    price,
    originalPrice: price,
    compareAtPrice,
    additionalPrice: 0,
    additionalCompareAtPrice: 0,
  };
}
