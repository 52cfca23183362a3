/*
 * Draws stars from two SVG texts that are built once, when the module loads, and shared by every
 * star.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { View } from 'react-native';
import { svgText } from '@/icons/picture';
import { line, solid, star } from '@/icons/shapes';
import { SvgText } from '@/platform/SvgText';
import { ORANGE } from '@/utils/colors';

type StaticRatingsViewProps = { rating?: number; width?: number; innerMargin?: number; style?: StyleProp<ViewStyle> };

const SHAPE = star([12, 12.6], 10.6, 5);
/**
 * Both forms carry this outline, so a filled and an empty star have the same size.
 */
const outline = line(SHAPE, 1.4, ORANGE);
const FILLED = svgText({ width: 24, height: 24, body: solid(SHAPE, ORANGE) + outline });
const EMPTY = svgText({ width: 24, height: 24, body: outline });

export const Star = ({ width, isFilled = true }: { width: number; isFilled?: boolean }) => (
  <SvgText xml={isFilled ? FILLED : EMPTY} width={width} height={width} />
);

/** Five stars that only show a rating. */
export function StaticRatingsView({ rating = 0, width = 15, innerMargin = 5, style }: StaticRatingsViewProps) {
  // A star is filled when its place, from 0 to 4, is below the rating. A fraction therefore fills
  // the next star: 3.5 fills places 0 to 3, four stars. Ratings above 5 fill all five.
  return (
    <View accessible role="img" accessibilityLabel={`${rating} of 5 stars`} style={[{ flexDirection: 'row', gap: innerMargin }, style]}>
      {[0, 1, 2, 3, 4].map((place) => (
        <Star key={place} width={width} isFilled={place < rating} />
      ))}
    </View>
  );
}
