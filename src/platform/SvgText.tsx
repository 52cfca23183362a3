import type { StyleProp, ViewStyle } from 'react-native';
import { parse, SvgAst, type JsxAST, type SvgProps } from 'react-native-svg';

export type SvgTextProps = {
  /** A whole SVG document. Anything before its root element is skipped. */
  xml: string;
  /** Sizes in layout units. Without one, the picture's own is used. */
  width?: number;
  height?: number;
  style?: StyleProp<ViewStyle>;
  svgProps?: SvgProps;
};

/** Each icon is parsed only once, as a list shows the same few hundreds of times. */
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
