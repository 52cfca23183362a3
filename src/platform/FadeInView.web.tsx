import { useEffectEvent, useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import type { FadeInViewProps } from './FadeInView';

/** The browser runs this animation even while JavaScript is busy. Keyframes in a style would start again each time a hidden screen reappears. */
export function FadeInView({ delay = 0, duration, style, children }: FadeInViewProps) {
  const box = useRef<View>(null);
  // Later changes of the props don't start a second fade.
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
