import type { StyleProp, ViewStyle } from 'react-native';
import { parse, SvgAst, type JsxAST, type SvgProps } from 'react-native-svg';

export type SvgTextProps = {
  /** A whole SVG document; whatever stands before its root element is skipped. */
  xml: string;
  /** In layout units; a side that is left out keeps the picture's own. */
  width?: number;
  height?: number;
  style?: StyleProp<ViewStyle>;
  svgProps?: SvgProps;
};

/** A list draws the same few icons hundreds of times: each is read once. */
const drawings = new Map<string, JsxAST | null>();

function read(xml: string): JsxAST | null {
  try {
    return parse(xml.slice(Math.max(0, xml.indexOf('<svg'))));
  } catch {
    return null;
  }
}

function drawing(xml: string): JsxAST | null {
  const known = drawings.get(xml);
  if (known !== undefined) return known;
  const made = read(xml);
  drawings.set(xml, made);
  return made;
}

export function SvgText({ xml, width, height, style, svgProps }: SvgTextProps) {
  const sides = { ...(width == null ? null : { width }), ...(height == null ? null : { height }) };
  return <SvgAst ast={drawing(xml)} override={{ ...svgProps, ...sides, style }} />;
}
