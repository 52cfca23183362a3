/*
 * Draws one tappable square of review media. `useReviewMedia` decides whether the address is a
 * film and which picture to show, and the tile lays a cover or a play icon over it.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { CachedImage } from '@/components/pictures';
import { svgText } from '@/icons/picture';
import { disc, solid } from '@/icons/shapes';
import { SvgText } from '@/platform/SvgText';
import { useReviewMedia } from './useReviewMedia';

type MediaTileProps = {
  src: string;
  /** For an address that doesn't show it. */
  kind?: 'image' | 'video';
  /**
   * Replaces the spoken label, which otherwise says whether this is a video or a picture.
   */
  label?: string;
  testID?: string;
  onPress: () => void;
  style: StyleProp<ViewStyle>;
  /** Shown over the picture, in place of the play icon. */
  cover?: ReactNode;
};

/**
 * The triangle comes after the disc because later shapes in an SVG paint over earlier ones.
 */
const PLAY = svgText({ width: 24, height: 24, body: disc([12, 12], 12, '#00000059') + solid('M9.5 7v10l8-5z', 'white') });

/** A shopper's picture, or a frame of her film. */
export function MediaTile({ src, kind, label, testID, onPress, style, cover }: MediaTileProps) {
  // For an address of unknown kind, `isVideo` turns true only once a frame was taken, so the label
  // and the play icon can change after the first render.
  const { isVideo, picture } = useReviewMedia(src, kind);
  return (
    <Pressable
      role="button"
      accessibilityLabel={label ?? (isVideo ? 'Customer video' : 'Customer picture')}
      testID={testID}
      onPress={onPress}
      style={[styles.tile, style]}>
      <CachedImage uri={picture} priority="low" style={StyleSheet.absoluteFill} />
      {cover ||
        (isVideo && (
          <View style={styles.mark}>
            <SvgText xml={PLAY} style={styles.play} />
          </View>
        ))}
    </Pressable>
  );
}

/**
 * `overflow` clips the picture to the rounded corners. The play icon is 30% of the tile's width,
 * up to 40: a tile 100 wide gets 30, one 200 wide gets 40 rather than 60.
 */
const styles = StyleSheet.create({
  tile: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden', borderRadius: 10 },
  mark: { width: '30%', maxWidth: 40, aspectRatio: 1 },
  play: { width: '100%', height: '100%' },
});
