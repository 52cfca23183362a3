import { useEffect, useState } from 'react';
import { CollectionApi } from '@/api/products';
import { store } from '@/store';
import type { Id } from '@/store/models';
import { getAppliedFilters, isPriceGroup, withPriceRange, withValues, type FilterGroup, type PriceRange } from '../filters';
import { isWholeSpan, sliderMax } from './priceRange';

type Edit = {
  /** The owner's list that this began with. */
  source: FilterGroup[] | null;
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
const NOTHING: Edit = { source: null, groups: [], selected: 0, range: NO_RANGE, given: NO_RANGE, isPriceMarked: false, waitMs: 0 };
const PRICE_WAIT_MS = 1000;

function begin(source: FilterGroup[]): Edit {
  const range = source.find(isPriceGroup)?.applied ?? NO_RANGE;
  return { ...NOTHING, source, groups: source, range, given: range, isPriceMarked: range.some((bound) => bound !== null) };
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

/** The shopper's working copy of the filters. It outlives the hidden sheet, until the owner hands in another list. */
export function useFilterModal(filterData: FilterGroup[] | null, collectionId: Id | null) {
  const [edit, setEdit] = useState(NOTHING);
  const [count, setCount] = useState<number | null>(null);
  if (filterData?.length && filterData !== edit.source) setEdit(begin(filterData));

  const { groups, range, given, waitMs } = edit;
  const max = sliderMax(groups);
  useEffect(() => {
    let isCurrent = true;
    const timer = setTimeout(async () => {
      if (range !== given) setEdit((now) => ({ ...now, isPriceMarked: !isWholeSpan(range, max) }));
      const found = collectionId && groups.length ? await countProducts(collectionId, groups, range) : null;
      if (isCurrent) setCount(found);
    }, waitMs);
    return () => {
      isCurrent = false;
      clearTimeout(timer);
    };
  }, [groups, range, given, waitMs, max, collectionId]);

  return {
    ...edit,
    count,
    max,
    select: (selected: number) => setEdit({ ...edit, selected }),
    tick(value: string, applied: boolean) {
      const changed = groups.map((group, index) => (index === edit.selected && !isPriceGroup(group) ? withValues(group, [value], applied) : group));
      setEdit({ ...edit, groups: changed, waitMs: 0 });
    },
    changePrice: (low: number, high: number) => setEdit({ ...edit, range: [low, high], waitMs: PRICE_WAIT_MS }),
  };
}
