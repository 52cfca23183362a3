/*
 * Draws a row of dots with the one at the current index marked, in one of two looks. The short
 * look floats over the bottom of the pictures, and the long one takes its own space below them.
 */
import { StyleSheet, View } from 'react-native';
import { getDynamicWidth, responsiveWidth } from '@/utils/sizing';

type StripDotsProps = { count: number; index: number; /** Below the strip, the current one drawn out. */ isLong: boolean };

/** Which picture of a strip is in view. */
export function StripDots({ count, index, isLong }: StripDotsProps) {
  // Each look pairs a base style with an override for the current dot. The override comes later in
  // the style array, so it wins; an index outside 0 to count - 1 marks no dot.
  const [dot, current] = isLong ? [styles.longDot, styles.longCurrent] : [styles.dot, styles.current];
  return (
    <View style={isLong ? styles.below : styles.over}>
      {Array.from({ length: count }, (_, place) => (
        <View key={place} style={[dot, place === index && current]} />
      ))}
    </View>
  );
}

const DOT = getDynamicWidth(6);
const LONG_DOT = responsiveWidth(1.7);

const row = { flexDirection: 'row', justifyContent: 'center', alignSelf: 'center' } as const;

/**
 * The floating row ignores touches, so that swipes reach the strip beneath it, and its maxWidth
 * clips the dots that don't fit.
 */
const styles = StyleSheet.create({
  over: { ...row, position: 'absolute', bottom: responsiveWidth(1.25), maxWidth: responsiveWidth(20), overflow: 'hidden', pointerEvents: 'none' },
  dot: { width: DOT, height: DOT, marginHorizontal: responsiveWidth(0.5), borderRadius: DOT / 2, backgroundColor: '#A1A1A1' },
  current: { backgroundColor: '#000000' },
  below: { ...row, gap: responsiveWidth(2), paddingTop: responsiveWidth(4) },
  longDot: { width: LONG_DOT, height: LONG_DOT, borderRadius: LONG_DOT / 2, backgroundColor: '#D9D9D9', opacity: 0.8, transform: [{ scale: 0.9 }] },
  longCurrent: { width: responsiveWidth(4.5), backgroundColor: '#000000', opacity: 1, transform: [{ scale: 1 }] },
});
