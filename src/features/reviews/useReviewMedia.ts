import { useVideoStill } from '@/components/pictures/useVideoStill';
import { kindOf } from './reviewMedia';

/** Whether a review's address is a film, and the picture to show for it: for a film one of its frames, undefined until it is taken. */
export function useReviewMedia(src: string, kind = kindOf(src)): { isVideo: boolean; picture?: string } {
  const { still, hasFailed } = useVideoStill(kind === 'image' ? null : src);
  const isPicture = kind === 'image' || (kind === 'unknown' && hasFailed);
  return { isVideo: kind === 'video' || !!still, picture: isPicture ? src : still };
}
