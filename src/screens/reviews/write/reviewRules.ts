import { extensionOf, type PickedItem } from '@/platform/pickPhoto';

const LEAST_WORDS = 5;

export const checkReviewLength = (text: string): boolean => text.trim().split(/\s+/).length >= LEAST_WORDS;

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
