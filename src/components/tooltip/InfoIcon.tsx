import type { StyleProp, ViewStyle } from 'react-native';
import { svgText } from '@/icons/picture';
import { line, ring } from '@/icons/shapes';
import { WINE } from '@/utils/colors';
import { SvgImage } from '../SvgImage';

type InfoIconProps = {
  /** Sizes from the design, scaled to the screen. */
  width: number;
  height: number;
  style?: StyleProp<ViewStyle>;
  color?: string;
};

/** An exclamation mark in a circle; upside down it is an "i". */
export function InfoIcon({ width, height, style, color = WINE }: InfoIconProps) {
  const body = ring([10.5, 10], 8.33, 1.625, color) + line('M10.5 6.67V10M10.5 13.33V13.34', 1.625, color);
  return <SvgImage svg={svgText({ width: 21, height: 20, body })} width={width} height={height} style={style} />;
}
