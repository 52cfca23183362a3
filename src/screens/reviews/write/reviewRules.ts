import { MOST_KEPT } from '@/components/inputs/multiLineRules';
import { extensionOf, type PickedItem } from '@/platform/pickPhoto';

const LEAST_WORDS = 5;

export const checkReviewLength = (text: string): boolean => text.trim().split(/\s+/).length >= LEAST_WORDS;

/** From this length on the shopper sees the number of characters. */
const NEARLY_FULL = MOST_KEPT - 20;

/** The hint under the text while the shopper writes. */
export function hintFor(review: string, grantReward: boolean): { text: string; isError: boolean } | null {
  if (!grantReward && review !== '' && !checkReviewLength(review)) return { text: `Write at least ${LEAST_WORDS} words`, isError: true };
  return review.length >= NEARLY_FULL ? { text: `${review.length}/${MOST_KEPT} characters`, isError: false } : null;
}

/** Why the review can't be sent yet. One that is rewarded needs no text. */
export function reviewFault(review: string, rating: number, grantReward: boolean): string | undefined {
  if (!grantReward && review === '') return 'Please add some review before continue.';
  if (!grantReward && !checkReviewLength(review)) return 'Please write at least 5 words before submitting';
  if (rating === 0) return 'Please add some rating before continue.';
}

/** Each name gets an extension, as the app tells photos from videos by it. */
export function uploadNames({ fileName = '' }: PickedItem, isVideo: boolean, now: number) {
  const own = extensionOf(fileName);
  const filename = `review_file_${now}.${own ?? (isVideo ? 'mp4' : 'jpg')}`;
  return { image: own ? fileName : filename, filename };
}
