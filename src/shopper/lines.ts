import type { CartWishItem } from '@/api/cart';
import type { CartItem, PersonalisedProperties } from '@/records';
import { parseJson } from '@/utils/json';

/** Two engraved pieces that differ in any of this are two lines. `parseItem` and `checkout/orderContents` have to know it too. */
const ENGRAVING = { Text: '', Text1: '', Text2: '', Text3: '', Text4: '' } satisfies Record<keyof PersonalisedProperties, string>;
const TEXTS = Object.keys(ENGRAVING) as (keyof PersonalisedProperties)[];

const engraving = (line: CartItem, text: keyof PersonalisedProperties) => line.variant?.properties?.[text] || '';
const isEngraved = (line: CartItem) => TEXTS.some((text) => engraving(line, text));
const hasSameEngraving = (a: CartItem, b: CartItem) => TEXTS.every((text) => engraving(a, text) === engraving(b, text));
const photo = (line: CartItem) => line.photo_booth_image || line.photo_booth_url || '';

/** Not in use. Whether two lines are the same variant with the same names. A line without names matches none. */
export const isMatchingPxVariant = (a: CartItem, b: CartItem): boolean => a.variant?.id === b.variant?.id && isEngraved(b) && hasSameEngraving(a, b);

/** Whether two lines are the same piece: the same variant (or product, if one has no variant) with the same names and photo. */
export const isSameLine = (a: CartItem, b: CartItem): boolean =>
  (a.variant && b.variant ? a.variant.id === b.variant.id : a.id === b.id) && hasSameEngraving(a, b) && photo(a) === photo(b);

export const MOST_PER_LINE = 7;

export const LINE_IS_FULL = `Your cart takes up to ${MOST_PER_LINE} of the same piece.`;

/** The conditions for adding a piece. */
export type Terms = {
  /** How many pieces are in stock. */
  stock?: number | null;
  /** Adds nothing if the piece is in the cart already. */
  once?: boolean;
  /** Wraps or unwraps the line that is in the cart already, like the added piece. */
  wrapsAlike?: boolean;
};

type Found = 'there already' | 'line is full' | 'no more in stock' | 'one more';

function resultOf(quantity: number, { stock, once }: Terms): Found {
  if (once) return 'there already';
  if (quantity >= MOST_PER_LINE) return 'line is full';
  return quantity >= (stock ?? Infinity) ? 'no more in stock' : 'one more';
}

/** Adds one piece to the lines, up to seven of a kind and to the stock. A new line comes last. */
export function withOneMore(lines: CartItem[], added: CartItem, terms: Terms = {}): { lines: CartItem[]; line: CartItem; result: Found | 'new' } {
  const there = lines.find((line) => isSameLine(line, added));
  if (!there) return { lines: [...lines, added], line: added, result: 'new' };
  const quantity = there.quantity || 1;
  const result = resultOf(quantity, terms);
  const wrapped = terms.wrapsAlike ? withGiftOf(added, there) : there;
  const line = result === 'one more' ? { ...wrapped, quantity: quantity + 1 } : wrapped;
  return { lines: line === there ? lines : lines.map((other) => (other === there ? line : other)), line, result };
}

type GiftNote = Pick<CartWishItem, 'gift_note_end' | 'gift_note_body' | 'gift_note_starter'>;

/** The gift message in the server's three fields. A line that came from the server has them already. */
export function getGiftNote(line: CartItem): GiftNote {
  const { gift_message, gift_note_end = null, gift_note_body = null, gift_note_starter = null } = line;
  if (gift_message === undefined) return { gift_note_end, gift_note_body, gift_note_starter };
  const message = parseJson<{ to?: string; body?: string; from?: string }>(gift_message);
  if (!message) return { gift_note_end: null, gift_note_body: null, gift_note_starter: null };
  return {
    gift_note_end: message.from || '-',
    gift_note_body: message.body || '-',
    gift_note_starter: message.to || '-',
  };
}

/** The line that is in the cart, with the gift wrap of the added piece. Its message stays unless the piece brings a new one. */
function withGiftOf(added: CartItem, line: CartItem): CartItem {
  const isWrapped = !!(line.gift_card ?? line.gift_wrap);
  if (isWrapped === !!added.gift_card && !added.gift_message) return line;
  const { gift_card, gift_message, gift_wrap, gift_note_end, gift_note_body, gift_note_starter, ...rest } = line;
  return added.gift_card ? { ...rest, gift_card: true, gift_message: added.gift_message } : rest;
}

/** Converts a line to the server's format. */
export function parseItem(line: CartItem): CartWishItem {
  const { variant, type } = line;
  const texts = variant?.properties;
  return {
    id: line.id,
    title: line.title,
    image_url: line.image_url,
    compare_at_price: line.compare_at_price,
    price: line.price,
    jewellery_type: line.jewellery_type || null,
    product_type: line.product_type || null,
    gift_wrap: (line.gift_card ?? line.gift_wrap) || null,
    photo_booth_url: photo(line) || null,
    px_text1: texts?.Text || texts?.Text1 || null,
    px_text2: texts?.Text2 || null,
    px_text3: texts?.Text3 || null,
    px_text4: texts?.Text4 || null,
    ...getGiftNote(line),
    images: line.images,
    quantity: line.quantity,
    variantId: variant?.id,
    variant,
    ...(type ? { type, color: line.color } : null),
  };
}
