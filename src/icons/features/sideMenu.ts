/*
 * Draws a gift bow, an avatar placeholder and a store pin for featureIcon, each as one SVG string
 * whose later parts paint over earlier ones.
 */
import { disc, line, ring, solid } from '../shapes';
import { scaled, scaledSquareOr } from './boxes';
import { featureIcon } from './featureIcon';

export const GiftBowIcon = featureIcon({
  box: scaledSquareOr(14),
  picture: {
    width: 9,
    height: 8,
    body: line(
      'M4.5 5C3.9 2.6 2.9 1 1.8 1.2S.3 3.4 1.3 4.2 3.4 5 4.5 5C5.1 2.6 6.1 1 7.2 1.2s1.5 2.2.5 3S5.6 5 4.5 5L3 7.2M4.5 5L6 7.2',
      1.14286,
      '#E9718B',
    ),
  },
});

export const AvatarPlaceholderIcon = featureIcon({
  box: scaled,
  picture: {
    width: 55,
    height: 54,
    body:
      disc([27.5, 27], 27, 'white') +
      disc([27.5, 20.5], 7.5, '#E9708A') +
      solid('M13.5 39.5c1-5.6 6.6-9 14-9s13 3.4 14 9a1.3 1.3 0 0 1-1.3 1.5H14.8a1.3 1.3 0 0 1-1.3-1.5Z', '#E9708A'),
  },
});

/**
 * The pin's head is an arc of radius 8 around [12, 10], so the ring must keep that centre to sit
 * in the middle.
 */
export const StorePinIcon = featureIcon({
  box: scaled,
  picture: { width: 24, height: 24, body: line('M12 22C7 17.6 4 14 4 10a8 8 0 0 1 16 0c0 4-3 7.6-8 12Z', 1.6) + ring([12, 10], 2.8, 1.6) },
});
