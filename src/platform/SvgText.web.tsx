import { unstable_createElement } from 'react-native-web';
import type { SvgTextProps } from './SvgText';

const side = (root: string, name: string) => {
  const found = new RegExp(`\\s${name}="([\\d.]+)`).exec(root);
  return found ? Number(found[1]) : undefined;
};

/**
 * Each drawing is an image of its own: gradients and masks of two icons on one page may carry the same ids,
 * and inline they would paint each other.
 */
export function SvgText({ xml, width, height, style }: SvgTextProps) {
  const text = xml.slice(Math.max(0, xml.indexOf('<svg')));
  const root = text.slice(0, text.indexOf('>') + 1);
  return unstable_createElement('img', {
    src: `data:image/svg+xml,${encodeURIComponent(text)}`,
    alt: '',
    draggable: false,
    style: [{ width: width ?? side(root, 'width'), height: height ?? side(root, 'height'), flexShrink: 0, userSelect: 'none' }, style],
  });
}
