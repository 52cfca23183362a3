/*
 * Draws the menu button and animates it between three bars and a cross. One animated value, 0 for
 * bars and 1 for the cross, drives the whole movement, and step cuts it into three phases: the
 * outer bars gather, the middle one fades, the outer ones turn. Closing runs the same phases
 * backwards.
 */
import { useEffect, useState } from 'react';
import { Animated, Easing, Pressable, StyleSheet, View } from 'react-native';
import { nativeMotion } from '@/platform/motion';
import { getDynamicHeight, responsiveWidth } from '@/utils/sizing';

type MenuButtonProps = { active?: boolean; onPress?: () => void; color?: string };

const GATHER_MS = 100;
const FADE_MS = 10;
const TURN_MS = 100;
const ALL_MS = GATHER_MS + FADE_MS + TURN_MS;
/**
 * The ends of the first two phases as fractions of the 210 ms: 100 / 210 is about 0.48 and 110 /
 * 210 about 0.52. They match the times above because the easing is linear.
 */
const GATHERED = GATHER_MS / ALL_MS;
const FADED = (GATHER_MS + FADE_MS) / ALL_MS;

const APART = getDynamicHeight(8);

/** Three bars that move together and turn into a cross. */
export function MenuButton({ active = false, onPress, color = 'black' }: MenuButtonProps) {
  // Starts at the end that fits the first active, so nothing moves on mount.
  const [crossing] = useState(() => new Animated.Value(active ? 1 : 0));
  useEffect(() => {
    const run = Animated.timing(crossing, { toValue: active ? 1 : 0, duration: ALL_MS, easing: Easing.linear, useNativeDriver: nativeMotion });
    run.start();
    // Stops a run that is overtaken by a new press. The next one goes on from the current
    // position.
    return () => run.stop();
  }, [active, crossing]);

  // Maps one phase to a style value. Clamping holds the start value before the phase and the end
  // value after it.
  const step = <Value extends number | string>(from: number, to: number, start: Value, end: Value) =>
    crossing.interpolate({ inputRange: [from, to], outputRange: [start, end] as number[] | string[], extrapolate: 'clamp' });
  // The shift comes before the rotation in the list and has reached 0 when the turn starts, so
  // both bars turn around the same centre. Side 1 is the lower bar and ends at 45deg, side -1 the
  // upper one at -45deg.
  const outer = (side: 1 | -1) => [{ translateY: step(0, GATHERED, side * APART, 0) }, { rotate: step(FADED, 1, '0deg', `${side * 45}deg`) }];
  const bar = { backgroundColor: color };

  return (
    <Pressable
      role="button"
      accessibilityLabel={active ? 'Close menu' : 'Menu'}
      aria-expanded={active}
      hitSlop={8}
      onPress={onPress}
      style={({ pressed }) => [styles.button, pressed && styles.pressed]}>
      <View>
        <Animated.View style={[styles.bar, bar, { transform: outer(1) }]} />
        <Animated.View style={[styles.bar, styles.over, bar, { opacity: step(GATHERED, FADED, 1, 0) }]} />
        <Animated.View style={[styles.bar, styles.over, bar, { transform: outer(-1) }]} />
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: { width: responsiveWidth(7), height: responsiveWidth(7), justifyContent: 'center' },
  pressed: { opacity: 0.5 },
  bar: { width: responsiveWidth(6), height: 2, borderRadius: 1 },
  over: { position: 'absolute' },
});
