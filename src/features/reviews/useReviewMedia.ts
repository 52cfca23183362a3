import { useVideoStill } from '@/components/pictures/useVideoStill';
import { kindOf } from './reviewMedia';

/** Whether an address of a review is a film, and the picture that stands for it: none while a frame is being taken. */
export function useReviewMedia(src: string, kind = kindOf(src)): { isVideo: boolean; picture?: string } {
  const { still, hasFailed } = useVideoStill(kind === 'image' ? null : src);
  const isPicture = kind === 'image' || (kind === 'unknown' && hasFailed);
  return { isVideo: kind === 'video' || !!still, picture: isPicture ? src : still };
}
