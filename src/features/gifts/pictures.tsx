/*
 * Draws the pictures for gifts and hints, and the close button that lies over them. The drawings
 * are SVG texts put together once, when the module loads; the components only place and scale
 * them. The hearts in the background are a pattern computed from the screen's size.
 */
import { StyleSheet, View } from 'react-native';
import { HeaderButton } from '@/components/headers/HeaderButton';
import { CloseIcon } from '@/icons/CloseIcon';
import { svgText } from '@/icons/picture';
import { box, heart, line, solid, sparkle } from '@/icons/shapes';
import { SvgText } from '@/platform/SvgText';
import { INK, LIGHT_GOLD, LIGHT_PINK, PINK, SOFT_PINK, WINE } from '@/utils/colors';
import { getDynamicWidth, height, width } from '@/utils/sizing';

/**
 * Must be declared before the pictures, which are built at load and use it through drawn.
 */
const SPARKLES = solid(sparkle([10, 20], 6) + sparkle([90, 14], 8) + sparkle([94, 60], 4), LIGHT_GOLD);
/**
 * The shapes use coordinates on a square of 100 by 100. The sparkles come last and so lie on top.
 */
const drawn = (body: string) => svgText({ width: 100, height: 100, body: body + SPARKLES });

/**
 * Later shapes cover earlier ones, so the order gives the depth: the letter's sheet lies over the
 * back of the envelope and under its front. In the calendar, the square strip from 34 to 42 fills
 * in the rounded lower corners of the header, which ends at 42 too.
 */
const PICTURES = {
  letter: drawn(
    solid('M14 46L50 20 86 46V60H14Z', LIGHT_PINK) +
      box([24, 18, 52, 52, 3], 'white', `stroke="${SOFT_PINK}"`) +
      solid(heart(38, 28, 24), PINK) +
      solid('M14 46L50 68 86 46V84A4 4 0 0 1 82 88H18A4 4 0 0 1 14 84Z', SOFT_PINK) +
      line('M16 86L42 63M84 86L58 63M14 46L50 68 86 46', 1.2, LIGHT_PINK),
  ),
  calendar: drawn(
    box([18, 24, 64, 62, 7], 'white') +
      box([18, 24, 64, 18, 7], WINE) +
      box([18, 34, 64, 8, 0], WINE) +
      line('M34 18V29M66 18V29', 4, SOFT_PINK) +
      solid(heart(35, 50, 30), PINK),
  ),
  present: drawn(
    box([20, 48, 60, 42, 4], LIGHT_PINK) +
      box([15, 36, 70, 15, 4], PINK) +
      box([44, 36, 12, 54, 0], LIGHT_GOLD) +
      line('M50 35C44 14 24 18 31 30C34 35 44 35 50 35C56 14 76 18 69 30C66 35 56 35 50 35', 4, LIGHT_GOLD),
  ),
};

/**
 * Both sides are scaled by the width, which keeps the picture square.
 */
export const GiftPicture = ({ name, size }: { name: keyof typeof PICTURES; size: number }) => (
  <SvgText xml={PICTURES[name]} width={getDynamicWidth(size)} height={getDynamicWidth(size)} />
);

const STEP = 64;
/**
 * Odd rows are shifted to the left by half a step, so one more column keeps their right end
 * filled. A width of 390 gives 7 + 1 = 8 columns.
 */
const COLUMNS = Math.ceil(width / STEP) + 1;
const ALL_HEARTS = Array.from({ length: COLUMNS * Math.ceil(height / STEP) }, (_, index) => {
  const row = Math.floor(index / COLUMNS);
  // With 8 columns, index 9 is row 1, column 1: x is (1 - 0.5) * 64 + 6 = 38 and y is 74. The last
  // argument runs through 12, 27, 22 and 17, which looks irregular but is the same each time.
  return heart(((index % COLUMNS) - (row % 2) / 2) * STEP + 6, row * STEP + 10, 12 + ((index * 7) % 4) * 5);
});
const HEARTS = svgText({ width, height, body: solid(ALL_HEARTS.join(''), 'white') });

/** Covers the background of its parent component with hearts. */
export const Hearts = ({ opacity = 0.5 }: { opacity?: number }) => (
  <View style={[styles.hearts, { opacity }]}>
    <SvgText xml={HEARTS} width={width} height={height} />
  </View>
);

/** The close button in the upper right corner of a sheet. */
export const CornerClose = ({ onPress, color = INK }: { onPress: () => void; color?: string }) => (
  <HeaderButton label="Close" onPress={onPress} style={styles.close}>
    <CloseIcon clr={color} size={24} />
  </HeaderButton>
);

/**
 * The hearts let touches through to what lies below. The close button needs its zIndex because it
 * is often rendered before the content that would otherwise cover it.
 */
const styles = StyleSheet.create({
  hearts: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'none' },
  close: { position: 'absolute', top: 6, right: 6, zIndex: 1, padding: 10 },
});
