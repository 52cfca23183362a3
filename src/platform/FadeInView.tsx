import { useEffect, useState, type ReactNode } from 'react';
import { Animated, Easing, type StyleProp, type ViewStyle } from 'react-native';

export type FadeInViewProps = {
  /** Before the fade begins, in milliseconds. */
  delay?: number;
  duration: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** Fades in once, when it first shows, off the script thread. */
export function FadeInView({ delay = 0, duration, style, children }: FadeInViewProps) {
  const [opacity] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const fade = Animated.timing(opacity, { toValue: 1, delay, duration, easing: Easing.linear, useNativeDriver: true });
    fade.start();
    return () => fade.stop();
    // Later inputs start no second fade.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, []);
  return <Animated.View style={[style, { opacity }]}>{children}</Animated.View>;
}
