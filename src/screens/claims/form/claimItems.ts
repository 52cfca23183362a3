import type { Reason } from '@/features/claims/returnTypes';
import type { OrderLineItem } from '@/records/orders';

/** An ordered item with its photos and its issue. It is sent to the server in this form. */
export type ClaimItem = OrderLineItem & { selectedImages?: string[]; issueText?: string | null; issueTextValue?: string | null };

export const FREE_TEXT = 'Others';
export const excludedReasonsSkus = ['FREEGIFT'];

const SEPARATOR = '$$::';

/** An issue as the server writes it: with the number of photos that it requires. */
export const issueValue = ({ label, mandatory_images }: Reason) => `${label}${SEPARATOR}${mandatory_images ?? 0}`;

export const photosOf = (item: ClaimItem) => item.selectedImages ?? [];

/** The number of photos that an item's issue requires; undefined for an issue in the shopper's own words. */
function requiredPhotos({ issueTextValue }: ClaimItem): number | undefined {
  if (!issueTextValue) return 1;
  const count = Number(issueTextValue.split(SEPARATOR)[1]);
  return count >= 0 ? count : undefined;
}

/** Whether an item has enough photos. More than `maxImages` are never required. */
const validateReason = (item: ClaimItem, maxImages: number) => photosOf(item).length >= Math.min(requiredPhotos(item) ?? 1, maxImages);

function getAlertText(items: ClaimItem[], maxImages: number): string {
  const short = items.find((item) => requiredPhotos(item) !== undefined && !validateReason(item, maxImages));
  return short ? `Upload atleast ${Math.min(requiredPhotos(short) ?? 1, maxImages)} images for "${short.title}"` : 'Upload atleast 1 images';
}

/** What is still missing in a return, an exchange or a replacement. */
export function faultOfItems(items: ClaimItem[], maxImages: number): string | undefined {
  if (!items.every((item) => validateReason(item, maxImages))) return getAlertText(items, maxImages);
  if (items.some((item) => !item.issueText && !excludedReasonsSkus.includes(item.sku ?? ''))) return 'Please select reason';
  return undefined;
}
