/*
 * Plain text is split into letters, and each one is nested as its own coloured text, blended from
 * the two colours nearest its position. Children that aren't plain, or fewer than two colours,
 * give a single text in the first colour.
 */
import { Children } from 'react';
import { processColor, Text, type TextProps } from 'react-native';

export type GradientTextProps = TextProps & { colors: readonly string[] };

const SHIFTS = [16, 8, 0];

const channelsOf = (color: string) => {
  const value = processColor(color);
  // A colour that doesn't resolve to a number counts as 0 and blends as black. Alpha is dropped.
  return SHIFTS.map((shift) => ((typeof value === 'number' ? value : 0) >>> shift) & 255);
};

/** The gradient's colour at a point from 0 to 1. */
function colorAt(colors: readonly string[], point: number): string {
  const place = point * (colors.length - 1);
  // The cap leaves a next colour to blend with at point 1: three colours give place 2, index 1 and
  // a share of 1, which is the last colour.
  const index = Math.min(Math.floor(place), colors.length - 2);
  const [from, to] = [channelsOf(colors[index]), channelsOf(colors[index + 1])];
  return `rgb(${from.map((channel, each) => Math.round(channel + (to[each] - channel) * (place - index))).join(', ')})`;
}

/** A text with a gradient from its first letter to its last. Each letter gets a colour of its own. */
export function GradientText({ colors, children, ...props }: GradientTextProps) {
  const pieces = Children.toArray(children);
  const isPlain = pieces.every((piece) => typeof piece === 'string' || typeof piece === 'number');
  if (!isPlain || colors.length < 2)
    return (
      <Text {...props} style={[props.style, colors[0] ? { color: colors[0] } : null]}>
        {children}
      </Text>
    );
  const letters = Array.from(pieces.join(''));
  return (
    <Text accessibilityLabel={letters.join('')} {...props}>
      {letters.map((letter, index) => (
        <Text key={index} style={{ color: colorAt(colors, index / Math.max(1, letters.length - 1)) }}>
          {letter}
        </Text>
      ))}
    </Text>
  );
}
