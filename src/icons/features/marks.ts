/*
 * Draws locks, ticks and arrows as small marks. `color` recolours `SecureLockIcon` and `clr`
 * recolours `RingTickIcon`; the rest have fixed colours.
 */
import { disc, line } from '../shapes';
import { exactOr, scaled, scaledSquareOr } from './boxes';
import { featureIcon } from './featureIcon';
import { INK, ringTick, SLATE } from './motifs';

export const SecureLockIcon = featureIcon({
  box: scaled,
  tint: 'color',
  picture: {
    width: 25,
    height: 24,
    body: line('M6.65 9.45h11.2a1 1 0 0 1 1 1v9.2a1 1 0 0 1-1 1H6.65a1 1 0 0 1-1-1v-9.2a1 1 0 0 1 1-1ZM9 9.45V6.1a3.25 3.25 0 0 1 6.5 0v3.35', 1.3),
  },
});

export const ChevronRightWhiteIcon = featureIcon({
  box: scaled,
  picture: { width: 24, height: 25, body: line('M9 6.3l6 6-6 6', 2, 'white') },
});

/**
 * The disc has to come first, or it would cover the white tick.
 */
export const TickDiscIcon = featureIcon({
  box: scaled,
  picture: {
    width: 18,
    height: 18,
    body: disc([8.6744, 9.39484], 8.41358, INK, `stroke="${INK}" stroke-width="0.358025"`) + line(ringTick([8.8, 9.2], 3.5), 0.686214, 'white'),
  },
});

export const LockIcon = featureIcon({
  box: scaled,
  picture: {
    width: 24,
    height: 24,
    body: line('M5 11h14a2 2 0 0 1 2 2v7a2 2 0 0 1-2 2H5a2 2 0 0 1-2-2v-7a2 2 0 0 1 2-2ZM7 11V7a5 5 0 0 1 10 0v4', 2, SLATE),
  },
});

/**
 * With radius 7.5 about (9, 9.5), the tick runs from (16.5, 3.5) down to (9, 11) and up to (6.75,
 * 8.75).
 */
export const RingTickIcon = featureIcon({
  box: scaledSquareOr(18),
  tint: 'clr',
  picture: { width: 18, height: 19, body: line(ringTick([9, 9.5], 7.5), 2) },
});

/**
 * A side that is missing or 0 becomes 19.795 by itself, so giving one side doesn't keep the
 * proportions.
 */
export const ShareArrowIcon = featureIcon({
  box: exactOr(19.795),
  picture: {
    width: 19,
    height: 19,
    body: line('M11.2 3.2l6 5.9-6 5.9v-3.5C6.9 11.3 3.9 12.6 1.8 15.8 2.3 10.6 5.3 7.2 11.2 6.7Z', 1.2, 'black'),
  },
});
