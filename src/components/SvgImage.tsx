/*
 * Draws an SVG given as text at its design size, scaled to the screen, and hands the style and
 * further SVG props on as they are.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import type { SvgProps } from 'react-native-svg';
import { SvgText } from '@/platform/SvgText';
import { getDynamicHeight, getDynamicWidth } from '@/utils/sizing';

type SvgImageProps = {
  svg: string;
  /** Sizes from the design, scaled to the screen. */
  width: number;
  height: number;
  style?: StyleProp<ViewStyle>;
  svgProps?: SvgProps;
};

export function SvgImage({ svg, width, height, style, svgProps }: SvgImageProps) {
  // Width and height go through separate scaling functions, so the two factors need not be equal.
  return <SvgText xml={svg} width={getDynamicWidth(width)} height={getDynamicHeight(height)} style={style} svgProps={svgProps} />;
}
