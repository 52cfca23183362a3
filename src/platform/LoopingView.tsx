import { useEffect, useState, type ReactNode } from 'react';
import { Animated, Easing, type StyleProp, type ViewStyle } from 'react-native';

export type LoopingViewProps = {
  /** Values at evenly spaced moments of one round. */
  translateX?: number[];
  opacity?: number[];
  /** The length of one round, in milliseconds. */
  duration: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** Moves or fades in an endless loop, even while JavaScript is busy. */
export function LoopingView({ translateX, opacity, duration, style, children }: LoopingViewProps) {
  const [time] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const rounds = Animated.loop(Animated.timing(time, { toValue: 1, duration, easing: Easing.linear, useNativeDriver: true }));
    rounds.start();
    return () => rounds.stop();
  }, [time, duration]);

  const follow = (values: number[]) => time.interpolate({ inputRange: values.map((_, index) => index / (values.length - 1)), outputRange: values });
  return (
    <Animated.View style={[style, opacity && { opacity: follow(opacity) }, translateX && { transform: [{ translateX: follow(translateX) }] }]}>
      {children}
    </Animated.View>
  );
}
