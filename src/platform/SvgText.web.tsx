import { StyleSheet, type ViewStyle } from 'react-native';
import { unstable_createElement } from 'react-native-web';
import type { SvgTextProps } from './SvgText';

const side = (root: string, name: string) => {
  const found = new RegExp(`\\s${name}="([\\d.]+)`).exec(root);
  return found ? Number(found[1]) : undefined;
};

function read(xml: string): ViewStyle {
  const text = xml.slice(Math.max(0, xml.indexOf('<svg')));
  const root = text.slice(0, text.indexOf('>') + 1);
  const backgroundImage = `url("data:image/svg+xml,${encodeURIComponent(text)}")`;
  const drawing = { backgroundImage, backgroundSize: '100% 100%', flexShrink: 0, width: side(root, 'width'), height: side(root, 'height') };
  return StyleSheet.create({ drawing: drawing as ViewStyle }).drawing;
}

/** A list draws the same few icons hundreds of times: each becomes a style once, which costs a fraction of an image element. */
const drawings = new Map<string, ViewStyle>();

function drawing(xml: string): ViewStyle {
  const known = drawings.get(xml) ?? read(xml);
  drawings.set(xml, known);
  return known;
}

/**
 * Each drawing is a picture of its own: gradients and masks of two icons on one page may carry the same ids,
 * and inline they would paint each other.
 */
export function SvgText({ xml, width, height, style }: SvgTextProps) {
  const sides = { ...(width == null ? null : { width }), ...(height == null ? null : { height }) };
  return unstable_createElement('div', { style: [drawing(xml), sides, style] });
}
