import { StyleSheet, Text, View } from 'react-native';
import { FAINT, LINE } from '@/utils/colors';
import { getDynamicWidth, responsiveWidth } from '@/utils/sizing';

type StripDotsProps = { count: number; index: number };

/** Shows which picture of a strip is visible. The dots are characters, as a view for each would make thousands in a long list. */
export const StripDots = ({ count, index }: StripDotsProps) => (
  <Text aria-hidden allowFontScaling={false} numberOfLines={1} style={styles.dots}>
    {'•'.repeat(index)}
    <Text style={styles.current}>•</Text>
    {'•'.repeat(count - index - 1)}
  </Text>
);

/** Like `StripDots`, for a larger strip: the dots are below it, and the current one is long. */
export const LongStripDots = ({ count, index }: StripDotsProps) => (
  <View style={styles.row}>
    {Array.from({ length: count }, (_, place) => (
      <View key={place} style={[styles.longDot, place === index && styles.longCurrent]} />
    ))}
  </View>
);

/** The size of the font's "•" as a fraction of the font size: the dot itself, and the space it takes in a line. */
const DOT_WIDTH = 0.38;
const DOT_ADVANCE = 0.58;

const DOT = getDynamicWidth(6);
const SIZE = DOT / DOT_WIDTH;
const LONG_DOT = responsiveWidth(1.7);

const styles = StyleSheet.create({
  dots: {
    position: 'absolute',
    bottom: responsiveWidth(1.25) - DOT / 2,
    alignSelf: 'center',
    maxWidth: responsiveWidth(20),
    fontFamily: 'reg',
    fontSize: SIZE,
    lineHeight: DOT * 2,
    letterSpacing: DOT + responsiveWidth(1) - SIZE * DOT_ADVANCE,
    color: FAINT,
    pointerEvents: 'none',
  },
  current: { color: '#000000' },
  row: { flexDirection: 'row', justifyContent: 'center', gap: responsiveWidth(2), paddingTop: responsiveWidth(4) },
  longDot: { width: LONG_DOT, height: LONG_DOT, borderRadius: LONG_DOT / 2, backgroundColor: LINE, opacity: 0.8, transform: [{ scale: 0.9 }] },
  longCurrent: { width: responsiveWidth(4.5), backgroundColor: '#000000', opacity: 1, transform: [{ scale: 1 }] },
});
