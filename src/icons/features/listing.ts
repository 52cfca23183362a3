/*
 * Draws the filter and sort signs in black at sizes scaled to the screen.
 */
import { line } from '../shapes';
import { scaled, scaledSquareOr, type Square } from './boxes';
import { featureIcon } from './featureIcon';

export const FilterIcon = featureIcon({
  box: scaledSquareOr(24),
  picture: { width: 20, height: 19, body: line('M1 1.5h18l-7.2 8.3v5.9l-3.6 1.8V9.8Z', 2, 'black') },
});

export const SortIcon = featureIcon({
  // As high as wide on every screen.
  box: ({ size = 18 }: Partial<Square>) => {
    // The scaled height is dropped, since the two directions can scale differently: 24 by 24 may
    // come out as 20 by 21.
    const { width } = scaled({ width: size, height: size });
    return { width, height: width };
  },
  picture: { width: 21, height: 19, body: line('M6 17.5v-16M1.5 6L6 1.5 10.5 6M15 1.5v16M10.5 13l4.5 4.5L19.5 13', 1.8, 'black') },
});
