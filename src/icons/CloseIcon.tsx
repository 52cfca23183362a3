/*
 * Draws a cross in the caller's colour; the colour is part of the SVG text, so the text is built
 * again on each render.
 */
import { SvgText } from '@/platform/SvgText';
import { getDynamicWidth } from '@/utils/sizing';
import { svgText } from './picture';
import { cross, line } from './shapes';

type CloseIconProps = {
  clr?: string;
  /** In layout units. */
  size?: number;
};

export function CloseIcon({ clr = '', size = getDynamicWidth(20) }: CloseIconProps) {
  const xml = svgText({ width: 20, height: 20, viewBox: '0 0 24 25', body: line(cross([12, 12.43], 12), 2, clr) });
  return <SvgText xml={xml} width={size} height={size} />;
}
