import type { CartItem, Id } from '@/records';

export const sum = <Item>(items: readonly Item[], value: (item: Item) => number): number => items.reduce((total, item) => total + value(item), 0);

/** An amount as a number: the server sends some as text. 0 if it is missing or not a number. */
export const amountOf = (value: unknown): number => Number(value) || 0;
export const toOneDecimal = (amount: number): number => Number(amount.toFixed(1));

export const skuOf = (line: CartItem): string => line.variant?.sku ?? '';
export const skusOf = (lines: CartItem[]): string[] => lines.map(skuOf).filter(Boolean);
export const variantIdsOf = (lines: CartItem[]): Id[] => lines.flatMap(({ variant }) => (variant ? [variant.id] : []));

export const unitPriceOf = (line: CartItem): number => amountOf(line.variant?.price);
export const lineTotalOf = (line: CartItem): number => unitPriceOf(line) * line.quantity;
export const subtotalOf = (lines: CartItem[]): number => sum(lines, lineTotalOf);
export const unitsOf = (lines: CartItem[]): number => sum(lines, ({ quantity }) => Math.trunc(quantity));

/** Lines are selected unless the shopper has deselected them. */
export const isSelected = (line: CartItem): boolean => line.isSelected !== false;
export const selectedOf = (lines: CartItem[]): CartItem[] => lines.filter(isSelected);

export const hasProperties = (line: CartItem): boolean => Object.keys(line.variant?.properties ?? {}).length > 0;
export const isPersonalisedLine = (line: CartItem): boolean => line.isPersonalised === true || line.jewellery_type === 'personalised';

/** In rupees, for each piece. */
export const GIFT_WRAP_PRICE = 50;

/** What was chosen on the device (`gift_card`) overrides what the server has stored (`gift_wrap`). */
export const isWrapped = (line: CartItem): boolean => !!(line.gift_card ?? line.gift_wrap);

/** The gift message as the JSON text {to, body, from}. Empty if the line has no gift wrap or no message. */
export function giftMessageOf(line: CartItem): string {
  if (!isWrapped(line)) return '';
  if (line.gift_message !== undefined) return line.gift_message;
  // The server has "-" for an empty part.
  const part = (text?: string | null) => (text === '-' ? '' : (text ?? ''));
  const note = { to: part(line.gift_note_starter), body: part(line.gift_note_body), from: part(line.gift_note_end) };
  return Object.values(note).some(Boolean) ? JSON.stringify(note) : '';
}
