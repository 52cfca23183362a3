import { useEffect, useState, type ReactNode } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';

/** iOS presents one modal at a time, so an alert beside an open sheet would never appear: it takes the overlay above them. */
export function AlertWindow({ children }: { children: ReactNode }) {
  const [opacity] = useState(() => new Animated.Value(0));
  useEffect(() => Animated.timing(opacity, { toValue: 1, duration: 200, useNativeDriver: true }).start(), [opacity]);
  return (
    <FullWindowOverlay>
      <Animated.View accessibilityViewIsModal style={[StyleSheet.absoluteFill, { opacity }]}>
        {children}
      </Animated.View>
    </FullWindowOverlay>
  );
}
