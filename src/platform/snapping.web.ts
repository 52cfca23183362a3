import type { ViewStyle } from 'react-native';
import type { Snapping } from './snapping';

const PIECE = { scrollSnapAlign: 'start' } as ViewStyle;

/** The browser snaps by itself, whether a finger, a wheel, a trackpad or a key moved the row. */
export const snapping = (_step: number, inset: number): Snapping => ({
  row: {},
  rowStyle: { scrollSnapType: 'x mandatory', scrollPaddingLeft: inset } as ViewStyle,
  pieceStyle: PIECE,
});

export const onePageAtATime = { scrollSnapAlign: 'start', scrollSnapStop: 'always' } as ViewStyle;
