/*
 * Builds one picture of a scratch card with a gift in front of its left side. The body is a list
 * of layers from back to front, so the order of its entries decides what covers what.
 */
import { lettering } from '../lettering';
import { icon } from '../picture';
import { box, clipped, disc, line, ring, solid, sparkle } from '../shapes';
import { gift } from './pixels/gift';

/**
 * The dots, waves and sparkles stay above y 12.9 or below 19.5, clear of the white band with the
 * text. The gift is a square image 46.7 to a side, and the clip cuts about 5.4 off its bottom. It
 * is painted last and reaches over the start of the text at 38.53, which can show only where the
 * image is transparent.
 */
export const getGiftAndScratchCardXml = icon({
  width: 62,
  height: 42,
  body: [
    `<filter id="shadow" x="30" y="-2" width="34" height="38" filterUnits="userSpaceOnUse"><feDropShadow dx="0" dy="0.757422" stdDeviation="0.378711" flood-color="black" flood-opacity="0.25"/></filter>`,
    box([33.2051, 0.402344, 27.8353, 31.8117, 1.51484], '#6F70B5', 'filter="url(#shadow)"'),
    [
      [37, 4, 0.5],
      [52.5, 3, 0.4],
      [58.5, 9.5, 0.5],
      [42, 10, 0.4],
      [57.5, 22, 0.5],
      [50.5, 29, 0.4],
      [47.8, 21.5, 0.5],
    ]
      .map(([x, y, r]) => disc([x, y], r, 'white', 'fill-opacity="0.6"'))
      .join(''),
    ring([46.5, 4.8], 1, 0.4, 'white', 'stroke-opacity="0.5"') + ring([54, 26.5], 1.1, 0.4, 'white', 'stroke-opacity="0.5"'),
    line('M40 7.5q.8-1 1.6 0t1.6 0 1.6 0M52 7.8q.8-1 1.6 0t1.6 0M49 24.8q.8-1 1.6 0t1.6 0', 0.4, 'white', 'stroke-opacity="0.5"'),
    solid(sparkle([56.6, 4.9], 1.6) + sparkle([58, 28.8], 1.4) + sparkle([49.5, 10.2], 1.1), 'white', 'fill-opacity="0.6"'),
    box([33.2051, 12.9004, 27.8353, 6.62744], 'white'),
    lettering({ text: 'Tap to scratch', left: 38.53, right: 56.47, baseline: 16.877, height: 2, weight: 0.28, colour: 'black' }),
    clipped('gift', box([0, 0.335938, 46.6982, 41.3299]), `<image y="0.335938" width="46.6982" height="46.6982" xlink:href="${gift}"/>`),
  ].join(''),
});
