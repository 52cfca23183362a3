import type { StyleProp, ViewStyle } from 'react-native';
import { SvgXml, type SvgProps } from 'react-native-svg';

export type SvgTextProps = {
  /** A whole SVG document; whatever stands before its root element is skipped. */
  xml: string;
  /** In layout units; a side that is left out keeps the picture's own. */
  width?: number;
  height?: number;
  style?: StyleProp<ViewStyle>;
  svgProps?: SvgProps;
};

export function SvgText({ xml, width, height, style, svgProps }: SvgTextProps) {
  const sides = { ...(width == null ? null : { width }), ...(height == null ? null : { height }) };
  return <SvgXml {...svgProps} {...sides} xml={xml.slice(Math.max(0, xml.indexOf('<svg')))} style={style} />;
}
