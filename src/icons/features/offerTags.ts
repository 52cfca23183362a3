/*
 * Builds three icons for prizes and offers when the module loads, by handing featureIcon a drawing
 * and the sizing rule they share. A drawing's body is an SVG string, and pieces joined later paint
 * over earlier ones, so in the tag and the badge the green shape has to come before its white
 * marks.
 */
import { disc, line, seal, solid } from '../shapes';
import { exactSquareOrScaled } from './boxes';
import { featureIcon } from './featureIcon';
import { GREEN, percent } from './motifs';

const box = exactSquareOrScaled(14);

export const TrophyIcon = featureIcon({
  box,
  picture: {
    width: 20,
    height: 21,
    body: solid(
      'M5.2 3h9.6a.6.6 0 0 1 .6.6v.8h3.1a.7.7 0 0 1 .7.7c0 3.5-1.7 5.8-4.6 6.1a5.4 5.4 0 0 1-3.4 2.2v2.2h2.3a1 1 0 0 1 1 1v.8a.6.6 0 0 1-.6.6H6.1a.6.6 0 0 1-.6-.6v-.8a1 1 0 0 1 1-1h2.3v-2.2a5.4 5.4 0 0 1-3.4-2.2C2.5 10.9.8 8.6.8 5.1a.7.7 0 0 1 .7-.7h3.1v-.8a.6.6 0 0 1 .6-.6ZM2.25 5.85c.25 2 1.1 3.3 2.6 3.75a9 9 0 0 1-.25-2V5.85ZM17.75 5.85H15.4V7.6a9 9 0 0 1-.25 2c1.5-.45 2.35-1.75 2.6-3.75Z',
      GREEN,
    ),
  },
});

/**
 * Used twice below, filled and then stroked, so the white border follows the green edge exactly.
 */
const tag =
  'M9.1 1.2h6.2a1.5 1.5 0 0 1 1.5 1.5v6.2a1.5 1.5 0 0 1-.44 1.06l-6.5 6.5a1.5 1.5 0 0 1-2.12 0l-6.2-6.2a1.5 1.5 0 0 1 0-2.12l6.5-6.5a1.5 1.5 0 0 1 1.06-.44Z';

export const OfferTagGreenIcon = featureIcon({
  box,
  picture: { width: 18, height: 18, body: solid(tag, GREEN) + line(tag, 0.4, 'white') + disc([13.4, 4.6], 1, 'white') },
});

/**
 * Seal and percent sign share the centre [10, 10.5], the middle of the 20 by 21 drawing; move them
 * together.
 */
export const PercentBadgeGreenIcon = featureIcon({
  box,
  picture: {
    width: 20,
    height: 21,
    body: solid(seal([10, 10.5], 9.2, 8, 10), GREEN) + line(percent([10, 10.5], 2.5, 1), 1, 'white'),
  },
});
