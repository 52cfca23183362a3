import { View, type ViewStyle } from 'react-native';
import type { FadeInViewProps } from './FadeInView';

/** The browser runs the keyframes by itself, also while scripts are busy. */
export function FadeInView({ delay = 0, duration, style, children }: FadeInViewProps) {
  const fade = {
    animationKeyframes: { from: { opacity: 0 }, to: { opacity: 1 } },
    animationDelay: `${delay}ms`,
    animationDuration: `${duration}ms`,
    animationTimingFunction: 'linear',
    animationFillMode: 'backwards',
  };
  return <View style={[style, fade as ViewStyle]}>{children}</View>;
}
