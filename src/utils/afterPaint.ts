/** Runs what the first look doesn't need once the screen that was just drawn can be seen. Gives the way to call it off. */
export function afterPaint(work: () => void): () => void {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const frame = requestAnimationFrame(() => (timer = setTimeout(work)));
  return () => {
    cancelAnimationFrame(frame);
    clearTimeout(timer);
  };
}

const LONGEST_WAIT_MS = 2000;

/** Runs what nobody waits for once nothing is left to draw, or after a while on a device that never rests. */
export function whenIdle(work: () => void): () => void {
  // Safari can't tell.
  if (typeof requestIdleCallback !== 'function') return afterPaint(work);
  const request = requestIdleCallback(work, { timeout: LONGEST_WAIT_MS });
  return () => cancelIdleCallback(request);
}
