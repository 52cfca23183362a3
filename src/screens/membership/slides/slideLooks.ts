import { StyleSheet, type ImageStyle, type TextStyle } from 'react-native';
import { responsiveHeight, responsiveWidth } from '@/utils/sizing';
import type { ZennoSlide } from './slideCache';

const scaled = (percent: unknown, scale: (percent: number) => number) => (typeof percent === 'number' ? scale(percent) : undefined);

/** Not in use. The size and position of a slide's picture. */
export function getStyles(bg: ZennoSlide['bg']): ImageStyle {
  const { relative_height: height = 100, relative_width: width = 100, top, bottom, left, right } = bg ?? {};
  if (height === 100 || width === 100) return StyleSheet.absoluteFill;
  return {
    position: 'absolute',
    height: responsiveHeight(height),
    width: responsiveWidth(width),
    top: scaled(top, responsiveHeight),
    bottom: scaled(bottom, responsiveHeight),
    left: scaled(left, responsiveWidth),
    right: scaled(right, responsiveWidth),
  };
}

/** Not in use. */
export const getTitleStyles = ({ color, font_size, top }: NonNullable<ZennoSlide['title']>): TextStyle => ({
  position: 'absolute',
  left: 0,
  right: 0,
  paddingTop: Number(top) || 0,
  paddingHorizontal: responsiveWidth(5),
  fontFamily: 'reg',
  fontSize: Number(font_size) || 16,
  color: color || 'black',
  textAlign: 'center',
});

/** Not in use. Splits a title around its bold part. There is only one such part, and the title ends at the next tag after it. */
export function titleRuns(text: string): [before: string, bold: string, after: string] {
  const start = text.indexOf('<b>');
  if (start < 0) return [text, '', ''];
  const [bold, tag, after] = text.slice(start + '<b>'.length).split(/(<\/?b>)/);
  return [text.slice(0, start).replaceAll('</b>', ''), bold, tag === '</b>' ? after : ''];
}
