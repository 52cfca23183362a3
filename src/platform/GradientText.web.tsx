import { Text, type TextStyle } from 'react-native';
import type { GradientTextProps } from './GradientText';

/** The gradient is the text's background, cut to the shape of its letters. */
export function GradientText({ colors, style, ...props }: GradientTextProps) {
  const run = colors.length > 1 ? colors : [colors[0] ?? 'black', colors[0] ?? 'black'];
  const painted = { color: 'transparent', backgroundImage: `linear-gradient(90deg, ${run.join(', ')})`, backgroundClip: 'text' };
  return <Text {...props} style={[style, painted as TextStyle]} />;
}
