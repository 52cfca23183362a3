import { MOST_KEPT } from '@/components/inputs/multiLineRules';
import { extensionOf, type PickedItem } from '@/platform/pickPhoto';

const LEAST_WORDS = 5;

export const checkReviewLength = (text: string): boolean => text.trim().split(/\s+/).length >= LEAST_WORDS;

/** From here on the shopper sees how much room is left. */
const NEARLY_FULL = MOST_KEPT - 20;

/** What stands in the corner of the text while she writes. */
export function remarkOn(review: string, grantReward: boolean): { text: string; isObjection: boolean } | null {
  if (!grantReward && review !== '' && !checkReviewLength(review)) return { text: `Write at least ${LEAST_WORDS} words`, isObjection: true };
  return review.length >= NEARLY_FULL ? { text: `${review.length}/${MOST_KEPT} characters`, isObjection: false } : null;
}

/** Why the review can't be sent yet. One that was asked for with a reward needs no words. */
export function objectionTo(review: string, rating: number, grantReward: boolean): string | undefined {
  if (!grantReward && review === '') return 'Please add some review before continue.';
  if (!grantReward && !checkReviewLength(review)) return 'Please write at least 5 words before submitting';
  if (rating === 0) return 'Please add some rating before continue.';
}

/** Readers tell pictures from films by the extension, so each name has one. */
export function uploadNames({ fileName = '' }: PickedItem, isVideo: boolean, now: number) {
  const own = extensionOf(fileName);
  const filename = `review_file_${now}.${own ?? (isVideo ? 'mp4' : 'jpg')}`;
  return { image: own ? fileName : filename, filename };
}
