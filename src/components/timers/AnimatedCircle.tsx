import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { nativeMotion } from '@/platform/motion';
import { getDynamicHeight } from '@/utils/sizing';

type AnimatedCircleProps = {
  backgroundColor?: string;
  fill?: string;
  size?: number;
  style?: StyleProp<ViewStyle>;
  count?: number;
};

const SWEEP_MS = 500;
const PAUSE_MS = 100;

/** The font size of a count on a badge. It has a minimum, to stay readable on short phones. */
export const COUNT_SIZE = Math.max(9, getDynamicHeight(10));

/** The progress from 0 to 1 of the sweep that follows a new `count`, and whether it is over. */
function useSweep(count: number) {
  const [progress] = useState(() => new Animated.Value(0));
  const [settled, setSettled] = useState(0);
  useEffect(() => {
    if (count === settled) return;
    progress.setValue(0);
    const run = Animated.sequence([
      Animated.timing(progress, { toValue: 1, duration: SWEEP_MS, easing: Easing.inOut(Easing.ease), useNativeDriver: nativeMotion }),
      Animated.delay(PAUSE_MS),
    ]);
    run.start(({ finished }) => finished && setSettled(count));
    return () => run.stop();
  }, [count, settled, progress]);
  return { progress, isSettled: count > 0 && count === settled };
}

type HalfProps = { progress: Animated.Value; side: 'left' | 'right'; size: number; fill: string };

/** One half of the disc: a half disc in the fill colour turns clockwise into view. */
function Half({ progress, side, size, fill }: HalfProps) {
  const isRight = side === 'right';
  const rotate = progress.interpolate({
    inputRange: isRight ? [0, 0.5] : [0.5, 1],
    outputRange: ['0deg', '180deg'],
    extrapolate: 'clamp',
  });
  return (
    <View style={[styles.window, { width: size / 2, height: size, [side]: 0 }]}>
      <Animated.View style={{ width: size, height: size, marginLeft: isRight ? -size / 2 : 0, transform: [{ rotate }] }}>
        <View style={{ width: size / 2, height: size, marginLeft: isRight ? 0 : size / 2, backgroundColor: fill }} />
      </Animated.View>
    </View>
  );
}

/** Fills a round parent clockwise from the top, as `progress` goes from 0 to 1. The parent must hide its overflow. */
export const Sweep = (props: Omit<HalfProps, 'side'>) => (
  <>
    <Half {...props} side="right" />
    <Half {...props} side="left" />
  </>
);

/** A count on a disc. When it changes, the fill sweeps round the disc before the new number shows. */
export function AnimatedCircle({ backgroundColor = 'white', fill = 'pink', size = 50, style, count = 0 }: AnimatedCircleProps) {
  const { progress, isSettled } = useSweep(count);
  return (
    <View style={[styles.disc, { width: size, height: size, borderRadius: size / 2, backgroundColor: isSettled ? fill : backgroundColor }, style]}>
      <Sweep progress={progress} size={size} fill={fill} />
      {isSettled && (
        <Text style={styles.count} maxFontSizeMultiplier={1.2}>
          {count}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  disc: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  window: { position: 'absolute', top: 0, overflow: 'hidden' },
  count: { fontFamily: 'demi', fontSize: COUNT_SIZE, color: 'white' },
});
