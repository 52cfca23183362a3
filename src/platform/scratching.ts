import type { ComponentProps } from 'react';
import type { View } from 'react-native';

export type ScratchLayerProps = {
  width: number;
  height: number;
  /** From the upper left to the lower right corner. */
  colors: readonly [string, string];
  /** An SVG path over the colours, drawn in `inkColor`. */
  ink: string;
  inkColor: string;
  /** The address of a picture that covers colours and ink once it has loaded. */
  picture?: string;
  /** The name for screen readers. With these, and with a keyboard, one press scratches off everything. */
  label: string;
  /** Called after each move with how much is scratched off, in percent. */
  onScratch: (percent: number) => void;
  style?: ComponentProps<typeof View>['style'];
};

export type Point = [x: number, y: number];

export const BRUSH = 50;
const CELL = 10;

/** Measures how much a brush has scratched off, by dividing the layer into small cells. */
export function scratchCount(width: number, height: number) {
  const columns = Math.ceil(width / CELL);
  const rows = Math.ceil(height / CELL);
  const passed = new Set<number>();

  const dab = ([x, y]: Point) => {
    for (let row = Math.max(0, Math.floor((y - BRUSH / 2) / CELL)); row < rows && row * CELL < y + BRUSH / 2; row++) {
      for (let column = Math.max(0, Math.floor((x - BRUSH / 2) / CELL)); column < columns && column * CELL < x + BRUSH / 2; column++) {
        const middle = [(column + 0.5) * CELL, (row + 0.5) * CELL];
        if (Math.hypot(middle[0] - x, middle[1] - y) <= BRUSH / 2) passed.add(row * columns + column);
      }
    }
  };

  /** Scratches along a line, and returns how much is scratched off by now, in percent. */
  return ([fromX, fromY]: Point, [toX, toY]: Point): number => {
    const steps = Math.max(1, Math.ceil(Math.hypot(toX - fromX, toY - fromY) / CELL));
    for (let step = 0; step <= steps; step++) dab([fromX + ((toX - fromX) * step) / steps, fromY + ((toY - fromY) * step) / steps]);
    return (passed.size * 100) / (columns * rows);
  };
}
