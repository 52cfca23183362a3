import { useEffect, useState } from 'react';
import { afterPaint } from '@/utils/afterPaint';

const IN_WINDOW = 3;
const EACH_FRAME = 9;

/** How many of a long cart's rows to draw: first those that fill the window, then more with each frame, and in the end all. */
export function useDrawnRows(count: number): number {
  const [drawn, draw] = useState(IN_WINDOW);
  useEffect(() => {
    if (count === 0 || drawn === Infinity) return;
    return afterPaint(() => draw(drawn + EACH_FRAME >= count ? Infinity : drawn + EACH_FRAME));
  }, [count, drawn]);
  return drawn;
}
