import type { CartItem, Id } from '@/records';

export const sum = <Item>(items: readonly Item[], value: (item: Item) => number): number => items.reduce((total, item) => total + value(item), 0);

/** Amounts may come as text; what is missing or unreadable counts as 0. */
export const amountOf = (value: unknown): number => Number(value) || 0;
export const toOneDecimal = (amount: number): number => Number(amount.toFixed(1));

export const skuOf = (line: CartItem): string => line.variant?.sku ?? '';
export const skusOf = (lines: CartItem[]): string[] => lines.map(skuOf).filter(Boolean);
export const variantIdsOf = (lines: CartItem[]): Id[] => lines.flatMap(({ variant }) => (variant ? [variant.id] : []));

export const unitPriceOf = (line: CartItem): number => amountOf(line.variant?.price);
export const lineTotalOf = (line: CartItem): number => unitPriceOf(line) * line.quantity;
export const subtotalOf = (lines: CartItem[]): number => sum(lines, lineTotalOf);
export const unitsOf = (lines: CartItem[]): number => sum(lines, ({ quantity }) => Math.trunc(quantity));

/** A line is selected until the shopper says otherwise. */
export const isSelected = (line: CartItem): boolean => line.isSelected !== false;
export const selectedOf = (lines: CartItem[]): CartItem[] => lines.filter(isSelected);

export const hasProperties = (line: CartItem): boolean => Object.keys(line.variant?.properties ?? {}).length > 0;
export const isPersonalisedLine = (line: CartItem): boolean => line.isPersonalised === true || line.jewellery_type === 'personalised';

/** The device's own mark holds over the one that came with the server's row. */
export const isWrapped = (line: CartItem): boolean => !!(line.gift_card ?? line.gift_wrap);

/** The JSON text {to, body, from}; empty without a wrap and for a wrap without a message. */
export function giftMessageOf(line: CartItem): string {
  if (!isWrapped(line)) return '';
  if (line.gift_message !== undefined) return line.gift_message;
  const note = { to: line.gift_note_starter ?? '', body: line.gift_note_body ?? '', from: line.gift_note_end ?? '' };
  return Object.values(note).some(Boolean) ? JSON.stringify(note) : '';
}
