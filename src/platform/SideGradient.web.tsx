import { View, type ViewStyle } from 'react-native';
import type { SideGradientProps } from './SideGradient';

/** The browser paints it without measuring the box first. */
export const SideGradient = ({ colors, style, children }: SideGradientProps) => (
  <View style={[style, { backgroundImage: `linear-gradient(90deg, ${colors.join(', ')})` } as ViewStyle]}>{children}</View>
);
