import { startTransition, useEffect, useEffectEvent, useImperativeHandle, useRef, useState, type ReactElement } from 'react';
import { PullToRefresh } from './PullToRefresh';
import type { ListedRow, RowListProps } from './RowList';
import { heightOf, rowsWithin, stepTowards, type Slice } from './rowWindow';

/** Rows are rendered up to this many window heights above and below the window. */
const MARGIN = 1.5;
/** The distance to the end at which `onEndNear` is called, in window heights. */
const END_IS_NEAR = 3;

/** Otherwise the list would be as high as its rows, and nothing would scroll. */
const FILL = { flex: 1 };
const SCROLLER = {
  position: 'relative',
  height: '100%',
  overflowX: 'hidden',
  overflowY: 'auto',
  overscrollBehaviorY: 'contain',
  scrollbarWidth: 'none',
  outline: 'none',
} as const;
const COLUMN = { display: 'flex', flexDirection: 'column' } as const;
/** Without a box of its own, as that would move whenever a row is added above, and browsers would count it as a layout shift. */
const ROWS = { display: 'contents' } as const;
/** Lets the browser lay out each row separately, as nothing in a row affects the others. */
const ROW = { ...COLUMN, contain: 'layout style' } as const;

type RowBoxProps<Row> = { row: Row; renderRow: (row: Row) => ReactElement | null };

/** A component of its own, so that a row is rendered again only if it has changed. */
const RowBox = <Row extends ListedRow>({ row, renderRow }: RowBoxProps<Row>) => <div style={ROW}>{renderRow(row)}</div>;

/** Gives the list the focus if a removed row had it: the arrow keys scroll only what has the focus. */
function takeLostFocus(box: HTMLElement): void {
  if (document.activeElement === document.body) box.focus({ preventScroll: true });
}

/**
 * The list that phones use is too slow for browsers on weak devices. Here the rows near the window are ordinary elements,
 * between two empty boxes that are as high as all the other rows.
 */
export function RowList<Row extends ListedRow>(props: RowListProps<Row>) {
  const { ref, rows, renderRow, header, footer, rowHeight, onRefresh, refreshing = false, style } = props;
  const scroller = useRef<HTMLDivElement>(null);
  /** The empty box instead of all rows above the rendered ones. */
  const gap = useRef<HTMLDivElement>(null);
  const body = useRef<HTMLDivElement>(null);
  const measured = useRef(new Map<string, number>());
  const reported = useRef({ seen: '', length: 0, nearness: 0 });
  const isRendering = useRef(false);
  // The list has its full height from the first frame on, so that the shopper can scroll before the second row is rendered.
  const [rendered, setRendered] = useState({ first: 0, last: 1, above: 0, below: rows.slice(1).length * rowHeight });

  const measure = () => {
    Array.from(body.current?.children ?? []).forEach((place, index) => {
      const row = rows[rendered.first + index];
      if (row) measured.current.set(row.key, (place as HTMLElement).offsetHeight);
    });
    return rows.map(({ key }) => measured.current.get(key) ?? rowHeight);
  };

  const report = (visible: Slice, windowsLeft: number) => {
    const seen = `${visible.first} ${visible.last} ${rows.length}`;
    // `onEndNear` is called again at the very end, in case the next page failed to load before.
    const nearness = windowsLeft < 0.5 ? 2 : windowsLeft < END_IS_NEAR ? 1 : 0;
    const before = reported.current;
    reported.current = { seen, length: rows.length, nearness };
    if (seen !== before.seen) props.onSeen?.(rows.slice(visible.first, visible.last));
    if (nearness > (rows.length === before.length ? before.nearness : 0)) props.onEndNear?.();
  };

  const follow = useEffectEvent(() => {
    const box = scroller.current;
    // Under another screen the list has no size. Then nothing changes.
    if (!box?.clientHeight || !gap.current) return;
    takeLostFocus(box);
    const window = box.clientHeight;
    const top = box.scrollTop - gap.current.offsetTop;
    const heights = measure();
    const visible = rowsWithin(heights, top, top + window);
    report(visible, (heightOf(heights) - top) / window - 1);

    // One step at a time, each rendered as a transition, so that scrolling never waits for a row.
    if (isRendering.current) return;
    const wanted = rowsWithin(heights, top - window * MARGIN, top + window * (1 + MARGIN));
    const { first, last } = stepTowards(rendered, wanted, visible);
    const [above, below] = [heightOf(heights.slice(0, first)), heightOf(heights.slice(last))];
    if (first === rendered.first && last === rendered.last && above === rendered.above && below === rendered.below) return;
    isRendering.current = true;
    startTransition(() => setRendered({ first, last, above, below }));
  });

  const reportScroll = useEffectEvent(() => props.onScroll?.(scroller.current?.scrollTop ?? 0));

  useEffect(() => {
    const box = scroller.current;
    const onScroll = () => {
      follow();
      reportScroll();
    };
    const size = new ResizeObserver(follow);
    if (box) size.observe(box);
    box?.addEventListener('scroll', onScroll, { passive: true });
    return () => {
      size.disconnect();
      box?.removeEventListener('scroll', onScroll);
    };
  }, []);

  useEffect(() => {
    isRendering.current = false;
    const next = requestAnimationFrame(follow);
    return () => cancelAnimationFrame(next);
  }, [rendered, rows]);

  useImperativeHandle(ref, () => ({
    centre(key) {
      const box = scroller.current;
      const index = rows.findIndex((row) => row.key === key);
      if (!box || !gap.current || index < 0) return;
      const heights = measure();
      const top = gap.current.offsetTop + heightOf(heights.slice(0, index));
      box.scrollTo({ top: top - (box.clientHeight - heights[index]) / 2, behavior: 'smooth' });
    },
  }));

  const list = (
    <div ref={scroller} tabIndex={-1} style={SCROLLER}>
      <div style={COLUMN}>{header}</div>
      <div ref={gap} style={{ height: rendered.above }} />
      <div ref={body} style={ROWS}>
        {rows.slice(rendered.first, rendered.last).map((row) => (
          <RowBox key={row.key} row={row} renderRow={renderRow} />
        ))}
      </div>
      <div style={{ height: rendered.below }} />
      <div style={COLUMN}>{footer}</div>
    </div>
  );
  return (
    <PullToRefresh refreshing={refreshing} onRefresh={onRefresh} style={[FILL, style]}>
      {list}
    </PullToRefresh>
  );
}
