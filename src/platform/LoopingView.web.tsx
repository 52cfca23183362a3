/*
 * Turns the values into CSS keyframes once, when the view mounts, and the browser then repeats
 * them without further renders.
 */
import { useState } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import type { LoopingViewProps } from './LoopingView';

type Loop = Pick<LoopingViewProps, 'translateX' | 'opacity' | 'duration'>;

/** The browser runs keyframes even while JavaScript is busy. react-native-web accepts them only from `StyleSheet.create`. */
function loopStyle({ translateX, opacity, duration }: Loop): ViewStyle {
  // Three values give keyframes at 0%, 50% and 100%. `translateX` sets their number if both lists
  // are given, so `opacity` needs the same length.
  const moments = (translateX ?? opacity ?? []).map((_, index, all) => [
    `${(index / (all.length - 1)) * 100}%`,
    { ...(opacity && { opacity: opacity[index] }), ...(translateX && { transform: `translateX(${translateX[index]}px)` }) },
  ]);
  const loop = {
    animationKeyframes: Object.fromEntries(moments),
    animationDuration: `${duration}ms`,
    animationTimingFunction: 'linear',
    animationIterationCount: 'infinite',
  };
  return StyleSheet.create({ loop: loop as ViewStyle }).loop;
}

export function LoopingView({ style, children, ...loop }: LoopingViewProps) {
  // Values or a duration that change after mounting are ignored.
  const [moving] = useState(() => loopStyle(loop));
  return <View style={[style, moving]}>{children}</View>;
}
