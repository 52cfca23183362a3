/*
 * Builds the signs of four social networks as SVG texts when the module loads, so using them costs
 * no further drawing work.
 */
import { svgText } from '@/icons/picture';
import { box, disc, frame, line, ring, solid } from '@/icons/shapes';

/**
 * The sign is joined after the box because SVG paints in order. Sign coordinates count from 0 to
 * 48, with 24 as the centre.
 */
const tile = (colour: string, sign: string) => svgText({ width: 48, height: 48, body: box([0, 0, 48, 48, 12], colour) + sign });

/** Facebook, Instagram, Twitter and Telegram. */
export const NETWORKS = [
  tile('#1877F2', line('M25 38V18C25 13 28 11.5 33 12M18.5 23H31', 4.5, 'white')),
  tile('#D6336C', frame([12, 12, 24, 24, 7], 2.6, 'white') + ring([24, 24], 5.6, 2.6, 'white') + disc([30.8, 17.2], 1.5, 'white')),
  tile(
    '#1DA1F2',
    solid(
      'M38 16L35 16.6 37 13.8 33.6 15A5.8 5.8 0 0 0 23.8 20.200C19 20 15 18 12.2 14.4 10 19 12 26 18.6 30.6 16 32.5 13 33.2 10 33 22 40 36 32 35.2 19z',
      'white',
    ),
  ),
  tile('#2AABEE', solid('M9.5 23.500L36 13 31.5 35.5 24 30 20 34 19.8 27.8 31.5 17.2 16.5 26z', 'white')),
];
