import { useEffect, useState, type ComponentProps } from 'react';
import { Animated, Easing, StyleSheet } from 'react-native';
import { nativeMotion } from '@/platform/motion';
import { PINK } from '@/utils/colors';
import { responsiveHeight } from '@/utils/sizing';

const startValues = () => ({
  scale: new Animated.Value(0),
  flood: new Animated.Value(1),
  offset: new Animated.Value(responsiveHeight(100)),
  content: new Animated.Value(0),
});

function startAnimation({ scale, flood, offset, content }: ReturnType<typeof startValues>, onRisen: () => void) {
  const to = (toValue: number) => ({ toValue, useNativeDriver: nativeMotion });
  const rise = Animated.sequence([
    Animated.timing(scale, { ...to(20), duration: 400, easing: Easing.sin }),
    Animated.timing(flood, { ...to(0), delay: 600, duration: 300, easing: Easing.linear }),
    // The spring ends as soon as it seems to stand still; by default that takes a second longer.
    Animated.spring(offset, { ...to(responsiveHeight(20)), bounciness: 1, speed: 1, restDisplacementThreshold: 8, restSpeedThreshold: 40 }),
  ]);
  const settle = Animated.parallel([
    Animated.spring(offset, { ...to(0), damping: 100 }),
    Animated.timing(content, { ...to(1), duration: 600, easing: Easing.linear }),
  ]);
  rise.start(({ finished }) => {
    if (!finished) return;
    onRisen();
    settle.start();
  });
  return () => [rise, settle].forEach((steps) => steps.stop());
}

/** The opening animation: pink fills the screen from its corner, "Order Placed!" rises, and the rest fades in. Returns the style of each part. */
export function useEntry() {
  const [values] = useState(startValues);
  const [hasRisen, setRisen] = useState(false);
  useEffect(() => startAnimation(values, () => setRisen(true)), [values]);
  const { scale, flood, offset, content } = values;
  return {
    circle: !hasRisen && { opacity: flood, transform: [{ scale }] },
    headline: { opacity: flood.interpolate({ inputRange: [0, 1], outputRange: [1, 0] }), transform: [{ translateY: offset }] },
    // Otherwise a second tap on "Place Order" could press a card that isn't visible yet.
    content: [{ opacity: content }, !hasRisen && styles.unseen],
  };
}

export const EntryCircle = ({ style }: Pick<ComponentProps<typeof Animated.View>, 'style'>) => <Animated.View style={[styles.circle, style]} />;

const styles = StyleSheet.create({
  circle: { position: 'absolute', right: -50, bottom: -50, width: 100, height: 100, borderRadius: 50, backgroundColor: PINK, pointerEvents: 'none' },
  unseen: { pointerEvents: 'none' },
});
