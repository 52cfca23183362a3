import { useEffect, useState, type RefObject } from 'react';
import type { RowListHandle } from '@/platform/RowList';
import type { Id } from '@/records';

const MOST = 3;
/** By then the new row has its height. */
const SCROLL_AFTER_MS = 1000;

/** Under which piece similar ones are offered: the last one put into the cart, three times in a visit. A new list has none. */
export function useSimilarRow(list: RefObject<RowListHandle | null>, version: number) {
  const [row, setRow] = useState({ productId: null as Id | null, version, count: 0 });

  useEffect(() => {
    if (row.productId === null) return;
    const timer = setTimeout(() => list.current?.centre(`similar ${row.productId}`), SCROLL_AFTER_MS);
    return () => clearTimeout(timer);
  }, [row, list]);

  return {
    similarTo: row.version === version ? row.productId : null,
    offer: ({ id }: { id: Id }) => setRow((now) => (now.count < MOST ? { productId: id, version, count: now.count + 1 } : now)),
    /** Nothing is like the piece. */
    drop: () => setRow((now) => ({ ...now, productId: null })),
  };
}
