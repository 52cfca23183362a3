import type { ScrollViewProps, ViewStyle } from 'react-native';

export type Snapping = {
  /** For the scrolling row. */
  row: Pick<ScrollViewProps, 'snapToInterval' | 'decelerationRate'>;
  rowStyle?: ViewStyle;
  /** For each item in the row. */
  pieceStyle?: ViewStyle;
};

/** Makes a row of equally wide items stop with one of them at its start. `inset` is the space before the first. */
export const snapping = (step: number, _inset: number): Snapping => ({ row: { snapToInterval: step, decelerationRate: 'fast' } });

/** A style for the pages of a paged row, so that even a quick swipe turns only one page. Phones do that by themselves. */
export const onePageAtATime: ViewStyle | undefined = undefined;
