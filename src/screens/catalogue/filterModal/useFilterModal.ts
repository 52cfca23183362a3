import { useEffect, useState } from 'react';
import { CollectionApi } from '@/api/products';
import { useNewest } from '@/components/async';
import type { Id } from '@/records';
import { store } from '@/store';
import { getAppliedFilters, isPriceGroup, withPriceRange, withValues, type FilterGroup, type PriceRange } from '../filters';
import { isWholeSpan, sliderMax } from './priceRange';

type Edit = {
  /** The parent's filters at the start, as JSON, as the parent may pass an equal list that is a new array. */
  source: string;
  /** The changes were applied. When the sheet opens again, it starts from the parent's filters, whether or not these have changed. */
  isApplied: boolean;
  groups: FilterGroup[];
  selected: number;
  range: PriceRange;
  /** The range in the parent's filters. */
  given: PriceRange;
  isPriceMarked: boolean;
  /** How long to wait for another change before the products are counted. */
  waitMs: number;
};

const NO_RANGE: PriceRange = [null, null];
const PRICE_WAIT_MS = 1000;

function begin(list: FilterGroup[] | null): Edit {
  const groups = list ?? [];
  const range = groups.find(isPriceGroup)?.applied ?? NO_RANGE;
  const isPriceMarked = range.some((bound) => bound !== null);
  return { source: JSON.stringify(list), isApplied: false, groups, selected: 0, range, given: range, isPriceMarked, waitMs: 0 };
}

async function countProducts(collectionId: Id, groups: FilterGroup[], range: PriceRange): Promise<number | null> {
  const filter = getAppliedFilters(withPriceRange(groups, range));
  if (!filter) return null;
  try {
    const { pincode } = store.getState().pincode;
    const body = { ...filter, collection_id: collectionId, pincode: pincode as string };
    const { data: answer } = await CollectionApi.fetchCollectionProductsWithFilterCount(body);
    const count = answer.data?.count;
    return typeof count === 'number' && count > 0 ? count : null;
  } catch {
    return null;
  }
}

/** The shopper's changes to the filters. They outlast closing the sheet, until they are applied or the parent passes other filters. */
export function useFilterModal(filterData: FilterGroup[] | null, collectionId: Id | null, isOpen: boolean) {
  const [edit, setEdit] = useState(() => begin(filterData));
  const [count, setCount] = useState<number | null>(null);
  if (JSON.stringify(filterData) !== edit.source || (isOpen && edit.isApplied)) setEdit(begin(filterData));

  const { groups, range, given, waitMs } = edit;
  const max = sliderMax(groups);
  const beginCount = useNewest();
  useEffect(() => {
    const isNewest = beginCount();
    const timer = setTimeout(async () => {
      if (range !== given) setEdit((now) => ({ ...now, isPriceMarked: !isWholeSpan(range, max) }));
      const found = collectionId && groups.length ? await countProducts(collectionId, groups, range) : null;
      if (isNewest()) setCount(found);
    }, waitMs);
    return () => clearTimeout(timer);
  }, [beginCount, groups, range, given, waitMs, max, collectionId]);

  return {
    ...edit,
    count,
    max,
    markApplied: () => setEdit({ ...edit, isApplied: true }),
    select: (selected: number) => setEdit({ ...edit, selected }),
    tick(value: string, applied: boolean) {
      const changed = groups.map((group, index) => (index === edit.selected && !isPriceGroup(group) ? withValues(group, [value], applied) : group));
      setEdit({ ...edit, groups: changed, waitMs: 0 });
    },
    changePrice: (low: number, high: number) => setEdit({ ...edit, range: [low, high], waitMs: PRICE_WAIT_MS }),
  };
}
