import { useEffectEvent, useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import type { FadeInViewProps } from './FadeInView';

/** The browser runs it by itself, also while scripts are busy. Keyframes in a style would start again each time a hidden screen comes back. */
export function FadeInView({ delay = 0, duration, style, children }: FadeInViewProps) {
  const box = useRef<View>(null);
  // Later inputs start no second fade.
  const fadeIn = useEffectEvent(() => {
    const element = box.current as unknown as HTMLElement;
    element.animate({ opacity: [0, 1] }, { delay, duration, fill: 'backwards' });
  });
  useLayoutEffect(() => fadeIn(), []);
  return (
    <View ref={box} style={style}>
      {children}
    </View>
  );
}
