import type { ProductReview, ReviewMediaItem } from '@/records/reviews';

/** All pictures and films of these reviews as one list. */
export const getReviewImages = (reviews?: ProductReview[] | null): ReviewMediaItem[] =>
  (reviews ?? [])
    .flatMap((item) => [item.img, ...(item.image_urls ?? [])].flatMap((src) => (src ? [{ src, item }] : [])))
    .map((entry, index) => ({ ...entry, index }));

/** The list for the picture viewer, which begins with the tapped entry. */
export const tappedFirst = <Entry>(entries: Entry[], place: number): Entry[] => [entries[place], ...entries.filter((_, other) => other !== place)];

/** `unknown` when the address has no known file ending. It is a film if a frame can be taken from it. */
export function kindOf(address: string): 'image' | 'video' | 'unknown' {
  if (/\.(mp4|mov|m4v|webm|3gp)($|[?#])/i.test(address)) return 'video';
  return /\.(jpe?g|png|webp|avif|heic|gif)/i.test(address) ? 'image' : 'unknown';
}

/** A review without a rating counts as five stars. */
export const starsOf = ({ rating }: ProductReview): number => Math.trunc(Number(rating)) || 5;
