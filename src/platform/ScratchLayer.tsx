/*
 * Draws a gradient sheet with ink and an optional picture through an SVG mask, and lets a finger
 * wear holes into it. Each touch goes through `scratch`, which extends one path; the mask strokes
 * that path in black, and black parts of a mask hide the sheet. The same touch goes to the
 * counter, whose result is passed to `onScratch`. An accessibility tap draws nothing and reports
 * 100 directly.
 */
import { useRef, useState } from 'react';
import { View, type GestureResponderEvent } from 'react-native';
import Svg, { Defs, G, Image, LinearGradient, Mask, Path, Rect, Stop } from 'react-native-svg';
import { BRUSH, scratchCount, type Point, type ScratchLayerProps } from './scratching';

/** Hides what is below it until a finger scratches it off. */
export function ScratchLayer({ width, height, colors, ink, inkColor, picture, label, onScratch, style }: ScratchLayerProps) {
  const [count] = useState(() => scratchCount(width, height));
  const last = useRef<Point>([0, 0]);
  const [trace, setTrace] = useState('');

  const scratch = ({ nativeEvent }: GestureResponderEvent, isStart: boolean) => {
    const point: Point = [nativeEvent.locationX, nativeEvent.locationY];
    // A new touch starts from its own point, so that it isn't joined to where the finger last left
    // the sheet.
    const from = isStart ? point : last.current;
    last.current = point;
    // A touch at 10,20 adds "M10,20L10,20", a line without length that the round caps turn into a
    // dot. A move to 30,40 then adds "L30,40".
    setTrace((drawn) => `${drawn}${isStart ? `M${point}` : ''}L${point}`);
    onScratch(count(from, point));
  };

  return (
    <View
      accessible
      accessibilityRole="button"
      accessibilityLabel={label}
      onAccessibilityTap={() => onScratch(100)}
      onStartShouldSetResponder={() => true}
      onResponderTerminationRequest={() => false}
      onResponderGrant={(event) => scratch(event, true)}
      onResponderMove={(event) => scratch(event, false)}
      style={[style, { width, height }]}>
      {/* The drawing ignores touches, so that they are measured from the corner of the layer around it. */}
      <Svg width={width} height={height} pointerEvents="none">
        <Defs>
          <LinearGradient id="colors" x1="0" y1="0" x2="1" y2="1">
            <Stop offset="0" stopColor={colors[0]} />
            <Stop offset="1" stopColor={colors[1]} />
          </LinearGradient>
          <Mask id="left">
            <Rect width={width} height={height} fill="white" />
            <Path d={trace} stroke="black" strokeWidth={BRUSH} strokeLinecap="round" strokeLinejoin="round" fill="none" />
          </Mask>
        </Defs>
        <G mask="url(#left)">
          <Rect width={width} height={height} fill="url(#colors)" />
          <Path d={ink} fill={inkColor} />
          {!!picture && <Image href={{ uri: picture }} width={width} height={height} preserveAspectRatio="none" />}
        </G>
      </Svg>
    </View>
  );
}
