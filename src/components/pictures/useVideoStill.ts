import { videoStill } from '@/platform/videoStill';
import { useLoaded } from '../async/useLoaded';

const AT_MS = 1000;

/** A picture taken from a film; undefined until it is ready. */
export function useVideoStill(uri?: string | null): { still?: string; hasFailed: boolean } {
  const { status, data } = useLoaded(uri || null, () => videoStill(uri ?? '', AT_MS));
  return { still: data, hasFailed: status === 'failed' };
}
