/** How the shopper's choices, reasons and photos change the lines of a claim. */
import { isSameId } from '@/utils/ids';
import type { ClaimLine } from './claim';
import { MOST_PHOTOS } from './photos';
import type { Reasons } from './returnTypes';

export const OTHERS = 'Others';

const isAlike = (one: ClaimLine, other: ClaimLine) => one.id === other.id && (one.item_status ?? 'NA') === (other.item_status ?? 'NA');

/** Selects up to `count` pieces of a line, and of all lines with the same product and status. 0 deselects them. */
export const withQuantity = (lines: ClaimLine[], line: ClaimLine, count: number): ClaimLine[] =>
  lines.map((other) =>
    isAlike(other, line) && !other.blackListed ? { ...other, selected: count > 0, selectedQuantity: Math.min(count, other.quantity ?? 1) } : other,
  );

const countOf = ({ selectedQuantity, quantity = 1 }: ClaimLine) => selectedQuantity ?? quantity;

/** Whether a claim for the lines `claimed` leaves none of the pieces in `lines`. */
export const areClaimed = (lines: ClaimLine[], claimed: ClaimLine[]): boolean =>
  lines.every((line) => claimed.some((other) => isSameId(other.order_item_id, line.order_item_id) && countOf(other) >= countOf(line)));

export const withChange = (lines: ClaimLine[], place: number, change: Partial<ClaimLine>): ClaimLine[] =>
  lines.map((line, index) => (index === place ? { ...line, ...change } : line));

/** A free gift that is returned with the other pieces needs no reason. */
export const needsReason = ({ price }: ClaimLine, mode: string): boolean => mode !== 'Return' || price !== 0;

export const withGiftReasons = (lines: ClaimLine[], mode: string): ClaimLine[] =>
  lines.map((line) => (needsReason(line, mode) ? line : { ...line, reason: 'free gift return', mandatory_images: 1 }));

/** Undefined when the text is too short. A typed comment requires no photos. */
export function answerOf(reasons: Reasons, category: string, text: string): Partial<ClaimLine> | undefined {
  if (text.replace(/\s/g, '').length < 3) return undefined;
  return { reason: `${category} - ${text}`, mandatory_images: reasons[category]?.find(({ label }) => label === text)?.mandatory_images };
}

/** Never more than can be uploaded. */
export const leastPhotos = ({ mandatory_images }: ClaimLine): number => Math.min(Math.trunc(Number(mandatory_images)) || 0, MOST_PHOTOS);
