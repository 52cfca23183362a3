import { useEffect, useState } from 'react';
import { CollectionApi } from '@/api/products';
import { useNewest } from '@/components/async';
import { store } from '@/store';
import type { Id } from '@/records';
import { getAppliedFilters, isPriceGroup, withPriceRange, withValues, type FilterGroup, type PriceRange } from '../filters';
import { isWholeSpan, sliderMax } from './priceRange';

type Edit = {
  /** The owner's list that this began with, as text: the owner may build an equal one anew. */
  source: string;
  /** Whether it took them is for the owner's list to say, when the sheet opens again. */
  isHandedBack: boolean;
  groups: FilterGroup[];
  selected: number;
  range: PriceRange;
  /** The range that the owner handed in. */
  given: PriceRange;
  isPriceMarked: boolean;
  /** How long the last change waits for a next one before products are counted. */
  waitMs: number;
};

const NO_RANGE: PriceRange = [null, null];
const PRICE_WAIT_MS = 1000;

function begin(list: FilterGroup[] | null): Edit {
  const groups = list ?? [];
  const range = groups.find(isPriceGroup)?.applied ?? NO_RANGE;
  const isPriceMarked = range.some((bound) => bound !== null);
  return { source: JSON.stringify(list), isHandedBack: false, groups, selected: 0, range, given: range, isPriceMarked, waitMs: 0 };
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

/** The shopper's working copy of the filters. It outlives the closed sheet, until it is applied or the owner hands in another list. */
export function useFilterModal(filterData: FilterGroup[] | null, collectionId: Id | null, isOpen: boolean) {
  const [edit, setEdit] = useState(() => begin(filterData));
  const [count, setCount] = useState<number | null>(null);
  if (JSON.stringify(filterData) !== edit.source || (isOpen && edit.isHandedBack)) setEdit(begin(filterData));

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
    handBack: () => setEdit({ ...edit, isHandedBack: true }),
    select: (selected: number) => setEdit({ ...edit, selected }),
    tick(value: string, applied: boolean) {
      const changed = groups.map((group, index) => (index === edit.selected && !isPriceGroup(group) ? withValues(group, [value], applied) : group));
      setEdit({ ...edit, groups: changed, waitMs: 0 });
    },
    changePrice: (low: number, high: number) => setEdit({ ...edit, range: [low, high], waitMs: PRICE_WAIT_MS }),
  };
}
