/*
 * Draws outline icons, each as a single line in a fixed colour, so a caller decides the size but
 * not the colour.
 */
import { line } from '../shapes';
import { scaled, scaledSquareOr } from './boxes';
import { featureIcon } from './featureIcon';
import { INK, ringTick, SLATE } from './motifs';

export const RingTickOutlineIcon = featureIcon({
  box: scaled,
  picture: { width: 24, height: 24, body: line(ringTick([12, 12], 10), 2, INK) },
});

/**
 * The shackle's right end stops at y 9, well above the body's top edge at 15; joining them would
 * make the lock look closed.
 */
export const UnlockIcon = featureIcon({
  box: scaled,
  picture: {
    width: 32,
    height: 32,
    body: line('M9 15h14a2 2 0 0 1 2 2v7a2 2 0 0 1-2 2H9a2 2 0 0 1-2-2v-7a2 2 0 0 1 2-2ZM11 15v-4a5 5 0 0 1 9.58-2', 2, SLATE),
  },
});

export const ArrowRightIcon = featureIcon({
  box: scaled,
  picture: {
    width: 12,
    height: 10,
    body: line('M1 4.69h9.8M7.1.99l3.7 3.7-3.7 3.7', 1.25, SLATE),
  },
});

/**
 * Without a size the square is 16 before scaling, but a given 0 stays 0.
 */
export const PlusBoxIcon = featureIcon({
  box: scaledSquareOr(16),
  picture: {
    width: 24,
    height: 25,
    body: line('M5 3.55h14a2 2 0 0 1 2 2v14a2 2 0 0 1-2 2H5a2 2 0 0 1-2-2v-14a2 2 0 0 1 2-2ZM12 8.55v8M8 12.55h8', 2, SLATE),
  },
});
