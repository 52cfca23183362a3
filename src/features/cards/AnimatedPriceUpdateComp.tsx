/*
 * Shows a price or a delivery day in a window one line high and scrolls when it changes. Two lines
 * lie below each other: the upper has the old value, the lower the new one. An effect slides both
 * up by one line, gives the upper line the new value and puts them back, ready for the next
 * change.
 */
import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, Text, View } from 'react-native';
import { isTablet } from '@/platform/device';
import { nativeMotion } from '@/platform/motion';
import { CHARCOAL, GREY } from '@/utils/colors';
import { getDynamicHeight, getDynamicWidth } from '@/utils/sizing';

type AnimatedPriceUpdateCompProps = {
  /** The whole text, with its currency sign. */
  newPrice?: string;
  comparePrice?: string;
  /** Shows `newPrice` as the day of delivery. */
  deliveryDateMode?: boolean;
};

/**
 * The order matters: the jump back at 600 ms must come after the slide has ended at 500 and the
 * upper line has changed at 400. Any earlier, the slide would be cut short or the old value would
 * show again.
 */
const SLIDE_MS = 500;
const SETTLE_MS = 400;
const RETURN_MS = 600;
/**
 * The height of the window and of each line as well as the distance of the slide. They must stay
 * equal, or parts of two lines would be visible.
 */
const LINE = getDynamicHeight(22);

/**
 * Both copies are drawn by this one component, so they look the same and the jump between them
 * goes unnoticed. `comparePrice` isn't used for a delivery day.
 */
function Line({ newPrice, comparePrice, deliveryDateMode }: AnimatedPriceUpdateCompProps) {
  if (deliveryDateMode) {
    return (
      <Text numberOfLines={1} style={[styles.date, styles.line]}>
        Free Delivery By <Text style={styles.bold}>{newPrice} </Text>
      </Text>
    );
  }
  return (
    <View style={styles.prices}>
      <Text style={[styles.price, styles.line]}>{newPrice}</Text>
      <Text style={[styles.before, styles.line]}>{comparePrice}</Text>
    </View>
  );
}

/** A line of text that scrolls up to its new value whenever that changes. */
export function AnimatedPriceUpdateComp({ newPrice = '', comparePrice = '', deliveryDateMode = false }: AnimatedPriceUpdateCompProps) {
  // Lags behind `newPrice` on purpose, as it is what scrolls out of view. From "₹999" to "₹899",
  // it stays "₹999" until the timer at 400 ms.
  const [upper, setUpper] = useState(newPrice);
  // The initializer runs once, so the same animated value lasts through all renders.
  const [slide] = useState(() => new Animated.Value(0));

  // Also runs on mount, when both lines hold the same text. `comparePrice` isn't a dependency: a
  // change of it alone appears at once, without scrolling.
  useEffect(() => {
    slide.setValue(0);
    const rise = Animated.timing(slide, { toValue: -LINE, duration: SLIDE_MS, easing: Easing.inOut(Easing.ease), useNativeDriver: nativeMotion });
    rise.start();
    // The upper line takes the new value before the lines jump back, so that the jump can't be seen.
    const timers = [setTimeout(() => setUpper(newPrice), SETTLE_MS), setTimeout(() => slide.setValue(0), RETURN_MS)];
    // If the price changes again midway, the old slide and timers must not touch the new run. The
    // upper line may then still hold the earlier value, and the next scroll starts from that.
    return () => {
      rise.stop();
      timers.forEach(clearTimeout);
    };
  }, [newPrice, slide]);

  // The label gives the current value once, although two copies of the line are drawn.
  return (
    <View style={styles.window} accessibilityLabel={`${newPrice} ${comparePrice}`.trim()}>
      <Animated.View style={{ transform: [{ translateY: slide }] }}>
        <Line newPrice={upper} comparePrice={comparePrice} deliveryDateMode={deliveryDateMode} />
        <Line newPrice={newPrice} comparePrice={comparePrice} deliveryDateMode={deliveryDateMode} />
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  window: { height: LINE, overflow: 'hidden' },
  line: isTablet ? { height: LINE } : { height: LINE, lineHeight: LINE },
  prices: { flexDirection: 'row', alignItems: 'flex-end', gap: getDynamicHeight(5) },
  price: { fontFamily: 'demi', fontSize: getDynamicWidth(18), color: '#000000' },
  before: { fontFamily: 'reg', fontSize: getDynamicWidth(12), color: GREY, textDecorationLine: 'line-through' },
  date: { fontFamily: 'reg', fontSize: getDynamicHeight(12), color: CHARCOAL },
  bold: { fontFamily: 'demi' },
});
