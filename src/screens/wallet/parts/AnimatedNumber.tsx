import { useEffect, useState } from 'react';
import { Animated, type StyleProp, type TextStyle } from 'react-native';
import { AppText } from '@/components/AppText';

const COUNT_MS = 500;

/** Counts up to its number. It contains only the text, as it renders again at every step. */
export function AnimatedNumber({ number = 0, style }: { number?: number; style?: StyleProp<TextStyle> }) {
  const [running] = useState(() => new Animated.Value(0));
  const [text, setText] = useState('0');
  useEffect(() => {
    const listener = running.addListener(({ value }) => setText(value.toFixed(2)));
    Animated.timing(running, { toValue: number, duration: COUNT_MS, useNativeDriver: false }).start();
    return () => {
      running.stopAnimation();
      running.removeListener(listener);
    };
  }, [running, number]);
  return <AppText style={style}>₹{text}</AppText>;
}
