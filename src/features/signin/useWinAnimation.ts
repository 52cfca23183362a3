import { useEffect, useState } from 'react';
import { Animated, Easing } from 'react-native';
import { nativeMotion } from '@/platform/motion';
import { responsiveHeight } from '@/utils/sizing';

const timing = (value: Animated.Value, toValue: number, duration: number, easing = Easing.linear) =>
  Animated.timing(value, { toValue, duration, easing, useNativeDriver: nativeMotion });

// A spring needs seconds for its last fraction of a point, so it ends one point early.
const spring = (value: Animated.Value, toValue: number, force: { bounciness: number; speed: number } | { damping: number }) =>
  Animated.spring(value, { toValue, ...force, restDisplacementThreshold: 1, restSpeedThreshold: 10, useNativeDriver: nativeMotion });

/** A circle fills the screen and fades out. Then the prize moves up, and the form appears below it. Plays once. */
export function useWinAnimation() {
  const [circleScale] = useState(() => new Animated.Value(0));
  const [circleOpacity] = useState(() => new Animated.Value(1));
  const [prizeOffset] = useState(() => new Animated.Value(responsiveHeight(100)));
  const [formOpacity] = useState(() => new Animated.Value(0));
  const [hasCircle, setHasCircle] = useState(true);

  useEffect(() => {
    const show = Animated.sequence([
      timing(circleScale, 20, 400, Easing.in(Easing.sin)),
      Animated.delay(600),
      timing(circleOpacity, 0, 300),
      spring(prizeOffset, responsiveHeight(35), { bounciness: 1, speed: 1 }),
      Animated.parallel([spring(prizeOffset, 0, { damping: 100 }), timing(formOpacity, 1, 600)]),
    ]);
    show.start(({ finished }) => finished && setHasCircle(false));
    return () => show.stop();
  }, [circleScale, circleOpacity, prizeOffset, formOpacity]);

  return { circleScale, circleOpacity, prizeOpacity: Animated.subtract(1, circleOpacity), prizeOffset, formOpacity, hasCircle };
}
