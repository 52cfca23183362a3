import { useEffect, useState } from 'react';
import { afterPaint } from '@/utils/afterPaint';

const IN_WINDOW = 3;
const EACH_FRAME = 9;

/** How many rows of a long cart to render: first those that fill the window, then more with each frame until all are there. */
export function useRenderedRows(count: number): number {
  const [rendered, setRendered] = useState(IN_WINDOW);
  useEffect(() => {
    if (count === 0 || rendered === Infinity) return;
    return afterPaint(() => setRendered(rendered + EACH_FRAME >= count ? Infinity : rendered + EACH_FRAME));
  }, [count, rendered]);
  return rendered;
}
