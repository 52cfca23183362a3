import type { LinearGradientProps, LinearGradientPoint } from 'expo-linear-gradient';
import { View, type ViewStyle } from 'react-native';

const across = (point: LinearGradientPoint | null | undefined, otherwise: [number, number]) =>
  point ? (Array.isArray(point) ? point : [point.x, point.y]) : otherwise;

/** The browser paints it by itself. The library's own form measures its box and draws twice, and lists hold many of these. */
export function LinearGradient({ colors, locations, start, end, style, ...props }: LinearGradientProps) {
  const [fromX, fromY] = across(start, [0, 0]);
  const [toX, toY] = across(end, [0, 1]);
  const angle = 90 + (Math.atan2(toY - fromY, toX - fromX) * 180) / Math.PI;
  const stops = colors.map((color, index) => (locations ? `${String(color)} ${(locations[index] ?? 0) * 100}%` : String(color)));
  return <View {...props} style={[style, { backgroundImage: `linear-gradient(${angle}deg, ${stops.join(', ')})` } as ViewStyle]} />;
}
