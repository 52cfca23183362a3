import { StyleSheet, type ViewStyle } from 'react-native';
import { unstable_createElement } from 'react-native-web';
import type { SvgTextProps } from './SvgText';

const side = (root: string, name: string) => {
  const found = new RegExp(`\\s${name}="([\\d.]+)`).exec(root);
  return found ? Number(found[1]) : undefined;
};

/** The browser parses a document for each new drawing. A dozen at once would delay a screen's first paint, so they follow, a few per frame. */
const PER_FRAME = 2;
const waiting: string[] = [];
let rules: CSSStyleSheet | null = null;

const afterFrame = (work: () => void) => requestAnimationFrame(() => setTimeout(work));

function addSome() {
  rules ??= document.head.appendChild(document.createElement('style')).sheet;
  for (const rule of waiting.splice(0, PER_FRAME)) rules?.insertRule(rule, rules.cssRules.length);
  if (waiting.length > 0) afterFrame(addSome);
}

type Drawing = { place: ViewStyle; dataSet: { drawing: number } };

function read(xml: string, number: number): Drawing {
  const text = xml.slice(Math.max(0, xml.indexOf('<svg')));
  const root = text.slice(0, text.indexOf('>') + 1);
  const rule = `[data-drawing="${number}"]{background-image:url("data:image/svg+xml,${encodeURIComponent(text)}")}`;
  if (waiting.push(rule) === 1) afterFrame(addSome);
  const place = { backgroundSize: '100% 100%', flexShrink: 0, width: side(root, 'width'), height: side(root, 'height') };
  return { place: StyleSheet.create({ place: place as ViewStyle }).place, dataSet: { drawing: number } };
}

/** Each icon becomes one CSS rule, as a list shows the same few hundreds of times. That is much cheaper than an image element for each. */
const drawings = new Map<string, Drawing>();

function drawing(xml: string): Drawing {
  const known = drawings.get(xml) ?? read(xml, drawings.size);
  drawings.set(xml, known);
  return known;
}

/**
 * Shows drawings as background pictures. As inline SVG, icons on one page would use each other's gradients and masks,
 * since these may have the same ids.
 */
export function SvgText({ xml, width, height, style }: SvgTextProps) {
  const sides = { ...(width == null ? null : { width }), ...(height == null ? null : { height }) };
  const { place, dataSet } = drawing(xml);
  return unstable_createElement('div', { dataSet, style: [place, sides, style] });
}
