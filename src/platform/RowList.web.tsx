import { startTransition, useEffect, useEffectEvent, useImperativeHandle, useRef, useState, type ReactElement } from 'react';
import { PullToRefresh } from './PullToRefresh';
import type { ListedRow, RowListProps } from './RowList';
import { heightOf, rowsWithin, stepTowards, type Slice } from './rowWindow';

/** Rows exist this many window heights around the window. */
const MARGIN = 1.5;
/** In window heights. */
const END_IS_NEAR = 3;

/** As high as its rows, the list would have nothing to scroll. */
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
/** No box of its own: that would move with each row, and count as a jump of the page. */
const ROWS = { display: 'contents' } as const;
/** Nothing in a row moves the others, so the browser lays each out for itself. */
const ROW = { ...COLUMN, contain: 'layout style' } as const;

type PlaceProps<Row> = { row: Row; renderRow: (row: Row) => ReactElement | null };

/** Draws its row again only when the row has changed. */
const Place = <Row extends ListedRow>({ row, renderRow }: PlaceProps<Row>) => <div style={ROW}>{renderRow(row)}</div>;

/** The arrow keys scroll what has the focus, and a row that is gone leaves it to nobody. */
function takeLostFocus(box: HTMLElement): void {
  if (document.activeElement === document.body) box.focus({ preventScroll: true });
}

/**
 * The phones' list keeps a slow browser busy for longer than a frame. Here the rows near the window stand in the normal
 * flow of the page, between two gaps for all the others.
 */
export function RowList<Row extends ListedRow>(props: RowListProps<Row>) {
  const { ref, rows, renderRow, header, footer, rowHeight, onRefresh, refreshing = false, style } = props;
  const scroller = useRef<HTMLDivElement>(null);
  /** Stands for all rows above the drawn ones. */
  const gap = useRef<HTMLDivElement>(null);
  const body = useRef<HTMLDivElement>(null);
  const measured = useRef(new Map<string, number>());
  const told = useRef({ seen: '', length: 0, nearness: 0 });
  const isRendering = useRef(false);
  // Long from its first frame: a list of one row would swallow the scroll of a shopper who doesn't wait for the second.
  const [rendered, setRendered] = useState({ first: 0, last: 1, above: 0, below: rows.slice(1).length * rowHeight });

  const measure = () => {
    Array.from(body.current?.children ?? []).forEach((place, index) => {
      const row = rows[rendered.first + index];
      if (row) measured.current.set(row.key, (place as HTMLElement).offsetHeight);
    });
    return rows.map(({ key }) => measured.current.get(key) ?? rowHeight);
  };

  const tell = (visible: Slice, windowsLeft: number) => {
    const seen = `${visible.first} ${visible.last} ${rows.length}`;
    // Asked again at the very end, where a shopper waits for a page that failed to come.
    const nearness = windowsLeft < 0.5 ? 2 : windowsLeft < END_IS_NEAR ? 1 : 0;
    const before = told.current;
    told.current = { seen, length: rows.length, nearness };
    if (seen !== before.seen) props.onSeen?.(rows.slice(visible.first, visible.last));
    if (nearness > (rows.length === before.length ? before.nearness : 0)) props.onEndNear?.();
  };

  const follow = useEffectEvent(() => {
    const box = scroller.current;
    // A screen under another one has no size. It stays as it is.
    if (!box?.clientHeight || !gap.current) return;
    takeLostFocus(box);
    const window = box.clientHeight;
    const top = box.scrollTop - gap.current.offsetTop;
    const heights = measure();
    const visible = rowsWithin(heights, top, top + window);
    tell(visible, (heightOf(heights) - top) / window - 1);

    // One step after the other, each drawn between the frames: the scrolling never waits for a row.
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
    const report = () => {
      follow();
      reportScroll();
    };
    const size = new ResizeObserver(follow);
    if (box) size.observe(box);
    box?.addEventListener('scroll', report, { passive: true });
    return () => {
      size.disconnect();
      box?.removeEventListener('scroll', report);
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
          <Place key={row.key} row={row} renderRow={renderRow} />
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
