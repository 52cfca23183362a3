/*
 * Draws a row of dots, one for each page, and styles each dot with the base style, then the
 * caller's, then one for its state, the later winning where they set the same property.
 */
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

type IndicatorProps = {
  itemCount: number;
  currentIndex: number;
  indicatorStyle?: StyleProp<ViewStyle>;
  indicatorContainerStyle?: StyleProp<ViewStyle>;
  /** With any colour, the current dot is wide and white. The colour itself isn't used. */
  indicatorActiveColor?: string;
};

/**
 * With count 3 and currentIndex 1, dots 0 and 2 get `other`. Dot 1 gets `current` only if
 * activeColor is non-empty, otherwise it keeps just the base and the caller's style.
 */
export const renderIndicator = (count: number, currentIndex: number, dotStyle?: StyleProp<ViewStyle>, activeColor?: string) =>
  Array.from({ length: count }, (_, index) => (
    <View key={index} style={[styles.dot, dotStyle, index !== currentIndex ? styles.other : !!activeColor && styles.current]} />
  ));

/** Dots that show which page is visible. */
export const Indicator = ({ itemCount, currentIndex, indicatorStyle, indicatorContainerStyle, indicatorActiveColor }: IndicatorProps) => (
  <View style={[styles.row, indicatorContainerStyle]}>{renderIndicator(itemCount, currentIndex, indicatorStyle, indicatorActiveColor)}</View>
);

/**
 * `dot` has no background, so a current dot without activeColor is visible only if the caller's
 * style gives it one.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  dot: { width: 6, height: 6, borderRadius: 3, marginRight: 5 },
  current: { width: 16, height: 8, marginLeft: 6, marginRight: 6, backgroundColor: 'white' },
  other: { width: 8, height: 8, marginLeft: 6, marginRight: 6, backgroundColor: 'white', opacity: 0.3 },
});
