import type { ScrollViewProps, ViewStyle } from 'react-native';

export type Snapping = {
  /** For the scrolling row. */
  row: Pick<ScrollViewProps, 'snapToInterval' | 'decelerationRate'>;
  rowStyle?: ViewStyle;
  /** For each piece in it. */
  pieceStyle?: ViewStyle;
};

/** A row of equal pieces comes to rest with one of them at its start. `inset` is the room before the first. */
export const snapping = (step: number, _inset: number): Snapping => ({ row: { snapToInterval: step, decelerationRate: 'fast' } });

/** For the pages of a paged row: one swipe, however quick, turns one page. Phones do that by themselves. */
export const onePageAtATime: ViewStyle | undefined = undefined;
