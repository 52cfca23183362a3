import type { Variant } from '@/records';

/** What the shop calls the variant of a piece that comes in no other. */
const ONLY_ONE = /^(one size|default( title)?)$/i;

/** What tells a line from another of the same piece, as "Size 14" or "Pair of Anklets"; empty where there is only one. */
export function variantTitle(variant: Pick<Variant, 'title'> | undefined): string {
  const title = variant?.title?.trim() ?? '';
  if (ONLY_ONE.test(title)) return '';
  return /^[\d.]+$/.test(title) ? `Size ${title}` : title;
}
