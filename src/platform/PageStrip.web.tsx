/*
 * Lays the pages side by side in a scrolling box that snaps to them. The input handlers scroll
 * nothing themselves: they ask for more pages and report a drag, and the browser does the moving.
 * The scroll handler turns the offset into a position in pages, whether the shopper or `show`
 * caused the movement.
 */
import { useImperativeHandle, useLayoutEffect, useRef } from 'react';
import type { PageStripProps } from './PageStrip';

const STRIP = {
  display: 'flex',
  width: '100%',
  overflowX: 'auto',
  overflowY: 'hidden',
  scrollSnapType: 'x mandatory',
  // A swipe past the last page neither scrolls the page around the strip nor goes back in the browser's history.
  overscrollBehaviorX: 'contain',
  scrollbarWidth: 'none',
} as const;
const PAGE = { position: 'relative', flex: '0 0 100%', scrollSnapAlign: 'start', scrollSnapStop: 'always' } as const;

/** Uses the browser's scroll snapping, as a scroll view in each card would make a list too slow. */
export function PageStrip({ ref, height, count, start = 0, isLocked = false, label, children, onReach, onDragStart, onMove }: PageStripProps) {
  const strip = useRef<HTMLDivElement>(null);
  const touched = useRef([0, 0]);
  useImperativeHandle(ref, () => ({
    show(page, animated) {
      const left = page * (strip.current?.clientWidth ?? 0);
      strip.current?.scrollTo({ left, behavior: animated ? 'smooth' : 'instant' });
    },
    async isSeen() {
      const box = strip.current?.getBoundingClientRect();
      return !!box?.width && box.left < innerWidth && box.right > 0 && box.top < innerHeight && box.bottom > 0;
    },
  }));
  // Runs before the browser paints, so the strip doesn't flash its first page. The space kept for
  // missing pages makes this offset reachable.
  useLayoutEffect(() => {
    if (start) strip.current?.scrollTo({ left: start * strip.current.clientWidth, behavior: 'instant' });
  }, [start]);
  // With five pages and two rendered, the filler is 300% wide, which keeps the scroll range at
  // five widths.
  const missing = count - children.length;
  return (
    <div
      ref={strip}
      role={label && 'group'}
      aria-label={label}
      tabIndex={label ? 0 : -1}
      data-page-strip
      onKeyDown={({ key }) => {
        if (key !== 'ArrowLeft' && key !== 'ArrowRight') return;
        onReach?.();
        onDragStart?.();
      }}
      onPointerDown={({ clientX, clientY }) => {
        touched.current = [clientX, clientY];
        onReach?.();
      }}
      onPointerMove={({ pointerType, buttons }) => pointerType === 'mouse' && buttons === 1 && onDragStart?.()}
      onTouchMove={({ touches }) => {
        const { clientX, clientY } = touches[0];
        const [x, y] = touched.current;
        // Only a mostly sideways move is a drag: from (100, 100) to (120, 105) it is 20 against 5.
        // A steeper one belongs to the page around the strip.
        if (Math.abs(clientX - x) > Math.abs(clientY - y)) onDragStart?.();
      }}
      onWheel={({ deltaX, shiftKey }) => {
        // Shift turns a vertical wheel sideways, and `deltaX` can still be 0 then.
        if (!deltaX && !shiftKey) return;
        onReach?.();
        onDragStart?.();
      }}
      onScroll={({ currentTarget }) => onMove?.(currentTarget.scrollLeft / currentTarget.clientWidth)}
      style={{ ...STRIP, ...(isLocked && { overflowX: 'hidden' }), height: height as number }}>
      {children.map((page, index) => (
        <div key={index} style={PAGE}>
          {page}
        </div>
      ))}
      {missing > 0 && <div style={{ flex: `0 0 ${100 * missing}%` }} />}
    </div>
  );
}
