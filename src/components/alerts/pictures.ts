/*
 * Builds two SVG pictures, a heart and a gift box, once when the module loads; both take their
 * pink from the shared colors.
 */
import { svgText } from '@/icons/picture';
import { line, solid } from '@/icons/shapes';
import { PINK } from '@/utils/colors';

export const HEART = svgText({
  width: 26,
  height: 22,
  body: solid(
    'M13 21.2C5.4 16.2 1 12 1 7.2 1 3.7 3.7 1 7.1 1c2.4 0 4.6 1.3 5.9 3.4C14.3 2.3 16.5 1 18.9 1 22.3 1 25 3.7 25 7.2c0 4.8-4.4 9-12 14z',
    PINK,
  ),
});

/**
 * SVG paints in document order, so the pale rectangles come first. Placed later, they would cover
 * the ribbon and the inner half of the outlines along their edges.
 */
export const GIFT = svgText({
  width: 50,
  height: 50,
  body: [
    '<rect x="8" y="23" width="34" height="22" rx="3" fill="#FFF0F3"/><rect x="5" y="15" width="40" height="9" rx="2.5" fill="#FFF0F3"/>',
    line(
      'M8 24v18a3 3 0 0 0 3 3h28a3 3 0 0 0 3-3V24M7.5 15h35a2.5 2.5 0 0 1 2.5 2.5v4a2.5 2.5 0 0 1-2.5 2.5h-35A2.5 2.5 0 0 1 5 21.5v-4A2.5 2.5 0 0 1 7.5 15z',
      2,
      PINK,
    ),
    line(
      'M25 15v30M25 15C22 7.5 18.5 4.5 15.5 5.5c-3.5 1.2-3 6 .5 7.8 2.3 1.2 5.5 1.7 9 1.7zM25 15c3-7.5 6.5-10.5 9.5-9.5 3.5 1.2 3 6-.5 7.8-2.3 1.2-5.5 1.7-9 1.7z',
      2,
      PINK,
    ),
  ].join(''),
});
