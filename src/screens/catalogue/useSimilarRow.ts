import { useEffect, useState, type RefObject } from 'react';
import type { RowListHandle } from '@/platform/RowList';
import type { Id } from '@/records';

const MOST_TIMES = 3;
/** How long the new row takes to get its height. */
const SCROLL_AFTER_MS = 1000;

/** Shows similar products under the one last put into the cart, up to three times in a visit. A newly loaded list has none. */
export function useSimilarRow(list: RefObject<RowListHandle | null>, version: number) {
  const [row, setRow] = useState({ productId: null as Id | null, version, count: 0 });

  useEffect(() => {
    if (row.productId === null) return;
    const timer = setTimeout(() => list.current?.centre(`similar ${row.productId}`), SCROLL_AFTER_MS);
    return () => clearTimeout(timer);
  }, [row, list]);

  return {
    similarTo: row.version === version ? row.productId : null,
    showSimilarTo: ({ id }: { id: Id }) => setRow((now) => (now.count < MOST_TIMES ? { productId: id, version, count: now.count + 1 } : now)),
    /** Called if there are no similar products. */
    hideSimilar: () => setRow((now) => ({ ...now, productId: null })),
  };
}
