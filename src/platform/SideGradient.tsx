import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export type SideGradientProps = {
  /** From left to right. */
  colors: readonly [string, string, ...string[]];
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** A run of colours across a box, for pieces that lists hold many of. */
export const SideGradient = (props: SideGradientProps) => <LinearGradient start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} {...props} />;
