/*
 * Wraps a ready-made bitmap in an SVG, 14 units square.
 */
import { icon } from '../picture';
import { brownCoin } from './pixels/brownCoin';

export const getRuvoCoinBrownIcon = icon({
  width: 14,
  height: 14,
  body: `<image width="14" height="14" xlink:href="${brownCoin}"/>`,
});
