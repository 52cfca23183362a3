import { useEffect, useState } from 'react';
import { afterPaint, whenIdle } from '@/utils/afterPaint';

const IN_WINDOW = 3;
const SOON = 6;

/**
 * How many rows of a long cart to render: first those that fill the window, after the first paint a few more, and the others once
 * the device is idle, as the shopper can't have scrolled that far yet. `renderAll` doesn't wait for that.
 */
export function useRenderedRows(count: number) {
  const [rendered, setRendered] = useState(IN_WINDOW);
  useEffect(() => {
    if (count === 0 || rendered === Infinity) return;
    if (rendered === IN_WINDOW) return afterPaint(() => setRendered(count > SOON ? SOON : Infinity));
    return whenIdle(() => setRendered(Infinity));
  }, [count, rendered]);
  return { rendered, renderAll: () => setRendered(Infinity) };
}
