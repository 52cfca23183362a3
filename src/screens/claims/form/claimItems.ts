import type { Reason } from '@/features/claims/returnTypes';
import type { OrderLineItem } from '@/records/orders';

/** A line as a form holds it, and as the server gets it. */
export type ClaimItem = OrderLineItem & { selectedImages?: string[]; issueText?: string | null; issueTextValue?: string | null };

export const FREE_TEXT = 'Others';
export const excludedReasonsSkus = ['FREEGIFT'];

const SEPARATOR = '$$::';

/** The server's way to write an issue with the number of photos that it calls for. */
export const issueValue = ({ label, mandatory_images }: Reason) => `${label}${SEPARATOR}${mandatory_images ?? 0}`;

export const photosOf = (item: ClaimItem) => item.selectedImages ?? [];

/** The shopper's own words name no number. */
function photosAskedBy({ issueTextValue }: ClaimItem): number | undefined {
  if (!issueTextValue) return 1;
  const count = Number(issueTextValue.split(SEPARATOR)[1]);
  return count >= 0 ? count : undefined;
}

/** Never more photos are asked for than a line holds. */
const validateReason = (item: ClaimItem, maxImages: number) => photosOf(item).length >= Math.min(photosAskedBy(item) ?? 1, maxImages);

function getAlertText(items: ClaimItem[], maxImages: number): string {
  const short = items.find((item) => photosAskedBy(item) !== undefined && !validateReason(item, maxImages));
  return short ? `Upload atleast ${Math.min(photosAskedBy(short) ?? 1, maxImages)} images for "${short.title}"` : 'Upload atleast 1 images';
}

/** What a return, an exchange or a replacement still lacks. */
export function faultOfItems(items: ClaimItem[], maxImages: number): string | undefined {
  if (!items.every((item) => validateReason(item, maxImages))) return getAlertText(items, maxImages);
  if (items.some((item) => !item.issueText && !excludedReasonsSkus.includes(item.sku ?? ''))) return 'Please select reason';
  return undefined;
}
