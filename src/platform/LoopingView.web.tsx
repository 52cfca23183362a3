import { View, type ViewStyle } from 'react-native';
import type { LoopingViewProps } from './LoopingView';

/** The browser runs the keyframes by itself, also while scripts are busy. */
export function LoopingView({ translateX, opacity, duration, style, children }: LoopingViewProps) {
  const moments = (translateX ?? opacity ?? []).map((_, index, all) => [
    `${(index / (all.length - 1)) * 100}%`,
    { ...(opacity && { opacity: opacity[index] }), ...(translateX && { transform: [{ translateX: translateX[index] }] }) },
  ]);
  const loop = {
    animationKeyframes: Object.fromEntries(moments),
    animationDuration: `${duration}ms`,
    animationTimingFunction: 'linear',
    animationIterationCount: 'infinite',
  };
  return <View style={[style, loop as ViewStyle]}>{children}</View>;
}
