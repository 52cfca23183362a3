/*
 * Supplies the product checks and shop calls shared by card code: type tests, a stock query, and a
 * sold-out notice that is reported before the shopper sees it.
 */
import { ProductApi } from '@/api/products';
import type { Id, ProductMini } from '@/records';
import { showNativeAlert } from '@/utils/toast';
import { reportNotice } from './cardReports';

/**
 * The match is exact and case-sensitive, so 'anklets' or a missing type gives false.
 */
export const isAnklet = ({ product_type }: ProductMini) => product_type === 'Anklets';
export const isRing = ({ product_type }: ProductMini) => product_type === 'Rings';

/** Whether one piece can be bought, and how many there are. */
export const fetchStock = (productId: Id, variantId: Id) =>
  ProductApi.checkStock({ id: productId, variant_id: variantId, quantity: 1 }).then(({ data }) => data);

/**
 * The alert doesn't wait for the report to finish.
 */
export function notifyOutOfstock({ id }: ProductMini): void {
  reportNotice(id);
  showNativeAlert("Thank you for your interest in the product. We'll notify you when the product is back in stock!");
}
