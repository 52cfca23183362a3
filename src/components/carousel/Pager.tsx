import { useEffect, useRef, useState, type ReactNode, type Ref } from 'react';
import type { DimensionValue } from 'react-native';
import { PageStrip, type PageStripHandle } from '@/platform/PageStrip';

export type PagerHandle = PageStripHandle;

type PagerProps = {
  ref?: Ref<PagerHandle>;
  height: DimensionValue;
  /** The page shown first. Later changes have no effect. */
  start?: number;
  isLocked?: boolean;
  label?: string;
  /** `onPage` is called only after a page has stayed in view for this many milliseconds, so not for pages that are swiped past. */
  restMs?: number;
  onPage: (page: number) => void;
  children: ReactNode[];
};

/** Pages as wide as their container, swiped one at a time. `onPage` is called with the page that is nearest. */
export function Pager({ ref, height, start = 0, isLocked, label, restMs = 0, onPage, children }: PagerProps) {
  const [first] = useState(start);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const follow = (position: number) => {
    // A hidden strip has no width to calculate its position with.
    if (!Number.isFinite(position)) return;
    const page = Math.min(children.length - 1, Math.max(0, Math.round(position)));
    clearTimeout(timer.current);
    if (restMs) timer.current = setTimeout(() => onPage(page), restMs);
    else onPage(page);
  };
  return (
    <PageStrip ref={ref} height={height} count={children.length} start={first} isLocked={isLocked} label={label} onMove={follow}>
      {children}
    </PageStrip>
  );
}
