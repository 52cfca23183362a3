/*
 * Drives a tab's animation through a progress value from 0 to 1 instead of letting it play by
 * itself, which is how it can rest on its first or last frame.
 */
import { useEffect, useState } from 'react';
import { Animated, Easing, View, type StyleProp, type ViewStyle } from 'react-native';
import { Animation } from '@/platform/Animation';
import type { AnimationSource } from '@/platform/animationDocument';
import { getDynamicWidth } from '@/utils/sizing';

type LottieTabIconProps = {
  json?: AnimationSource | null;
  active: boolean;
  /** In milliseconds. */
  duration?: number;
  style?: StyleProp<ViewStyle>;
};

const SIDE = getDynamicWidth(28);
export const iconBox = { width: SIDE, height: SIDE };

/** Plays once when it becomes active and stays on its last frame; otherwise it shows its first. */
export function LottieTabIcon({ json, active, duration = 1500, style }: LottieTabIconProps) {
  const [progress] = useState(() => new Animated.Value(0));
  // Each change of active or duration rewinds to 0, and the cleanup stops the old run first. A new
  // json doesn't restart the progress.
  useEffect(() => {
    progress.setValue(0);
    if (!active) return;
    const run = Animated.timing(progress, { toValue: 1, duration, easing: Easing.linear, useNativeDriver: false });
    run.start();
    return () => run.stop();
  }, [active, duration, progress]);
  // Without a json the box stays empty but keeps its size.
  return <View style={[iconBox, style]}>{json && <Animation source={json} progress={progress} style={iconBox} />}</View>;
}
