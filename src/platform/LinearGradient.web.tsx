import type { LinearGradientProps, LinearGradientPoint } from 'expo-linear-gradient';
import { View, type ViewStyle } from 'react-native';

const coordinates = (point: LinearGradientPoint | null | undefined, otherwise: [number, number]) =>
  point ? (Array.isArray(point) ? point : [point.x, point.y]) : otherwise;

/** A CSS gradient. The library's version for browsers measures its box and renders twice, which is too slow for lists with many gradients. */
export function LinearGradient({ colors, locations, start, end, style, ...props }: LinearGradientProps) {
  const [fromX, fromY] = coordinates(start, [0, 0]);
  const [toX, toY] = coordinates(end, [0, 1]);
  const angle = 90 + (Math.atan2(toY - fromY, toX - fromX) * 180) / Math.PI;
  const stops = colors.map((color, index) => (locations ? `${String(color)} ${(locations[index] ?? 0) * 100}%` : String(color)));
  return <View {...props} style={[style, { backgroundImage: `linear-gradient(${angle}deg, ${stops.join(', ')})` } as ViewStyle]} />;
}
