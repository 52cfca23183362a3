import type { Variant } from '@/records';

/** Titles that the shop gives to a product's only variant. */
const ONLY_ONE = /^(one size|default( title)?)$/i;

/** The number of a ring's size, as the made-to-order options name it. */
export const ringSize = ({ title }: Pick<Variant, 'title'>): string | undefined => /\d+(\.\d+)?/.exec(title ?? '')?.[0];

/** The variant in words, such as "Size 14" or "Pair of Anklets"; empty if it is the product's only one. */
export function variantTitle(variant: Pick<Variant, 'title'> | undefined): string {
  const title = variant?.title?.trim() ?? '';
  if (ONLY_ONE.test(title)) return '';
  return /^[\d.]+$/.test(title) ? `Size ${title}` : title;
}
