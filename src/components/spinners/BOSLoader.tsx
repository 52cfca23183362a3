/*
 * Draws one shimmering block of the given size; a radius or margin left out is simply undefined in
 * the style.
 */
import { Shimmer } from './Shimmer';

type BOSLoaderProps = { width: number; height: number; radius?: number; marginTop?: number; marginLeft?: number };

export function BOSLoader({ width, height, radius, marginTop, marginLeft }: BOSLoaderProps) {
  return <Shimmer style={{ width, height, borderRadius: radius, marginTop, marginLeft }} />;
}
