import { useEffect, useEffectEvent, useState, type ReactNode } from 'react';
import { Animated, Easing, type StyleProp, type ViewStyle } from 'react-native';

export type FadeInViewProps = {
  /** Before the fade begins, in milliseconds. */
  delay?: number;
  duration: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** Fades in once, at its first render. The animation runs even while JavaScript is busy. */
export function FadeInView({ delay = 0, duration, style, children }: FadeInViewProps) {
  const [opacity] = useState(() => new Animated.Value(0));
  // Later changes of the props don't start a second fade.
  const fadeIn = useEffectEvent(() => {
    const fade = Animated.timing(opacity, { toValue: 1, delay, duration, easing: Easing.linear, useNativeDriver: true });
    fade.start();
    return () => fade.stop();
  });
  useEffect(() => fadeIn(), []);
  return <Animated.View style={[style, { opacity }]}>{children}</Animated.View>;
}
