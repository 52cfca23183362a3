import type { CartItem } from '@/records';

/** A line for tests, whose product and variant are named after its SKU. */
export const line = (sku: string, price: number, quantity = 1, more: Partial<CartItem> = {}, mrp = price): CartItem => ({
  id: `p-${sku}`,
  price,
  quantity,
  variant: { id: `v-${sku}`, sku, price, compare_at_price: mrp },
  ...more,
});
