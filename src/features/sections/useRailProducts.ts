import { startTransition, useEffect, useEffectEvent, useReducer } from 'react';
import { messageOf } from '@/api/answers';
import { CollectionApi } from '@/api/products';
import { useNewest } from '@/components/async';
import { withAppPrice } from '@/features/cards';
import type { Id, ProductMini } from '@/records';
import { showAlert } from '@/utils/toast';
import { records } from './sectionStyles';
import { filterInStockProducts } from './stock';
import type { QuickFilterOption } from './types';

const MOST_PRODUCTS = 10;

type Source = {
  /** Shown as it is, unless the rail shows a collection. */
  data?: ProductMini[] | null;
  isCollection: boolean;
  collectionId?: Id | null;
  sortBy?: string;
  /** Hides pieces that are out of stock. */
  hideOos: boolean;
  /** The section from the server. When it changes, the products are loaded again, and the earlier ones stay until then. */
  section: unknown;
};

type State = {
  /** Shown in place of `data`; null until something was loaded. */
  fetched: ProductMini[] | null;
  isLoading: boolean;
  /** The filter of the products on screen, and the one whose products are loading. */
  filter?: QuickFilterOption;
  nextFilter?: QuickFilterOption;
};

/** The valid products, with the app's own prices. */
const list = (products: unknown): ProductMini[] =>
  records<ProductMini>(products)
    .filter(({ id }) => id)
    .map(withAppPrice);

async function fetchFirst({ collectionId, sortBy, hideOos }: Source, filter?: QuickFilterOption): Promise<ProductMini[]> {
  if (!collectionId) return [];
  const place = { collection_id: collectionId, page: 1 };
  const { data: answer } = filter?.filter
    ? await CollectionApi.fetchCollectionProductsWithFilter({ ...filter.filter, ...place })
    : await CollectionApi.fetchCollectionProducts({ ...place, sort_by: sortBy || 'default' });
  const products = list(answer.data).slice(0, MOST_PRODUCTS);
  return hideOos ? filterInStockProducts(products) : products;
}

const merge = (state: State, changes: Partial<State>): State => ({ ...state, ...changes });

/** The products of a rail. Only the answer to the newest request counts. */
export function useRailProducts(source: Source) {
  const [state, change] = useReducer(merge, { fetched: null, isLoading: source.isCollection });
  const begin = useNewest();

  const filter = state.isLoading ? state.nextFilter : state.filter;

  const show = (request: Promise<ProductMini[]>, nextFilter?: QuickFilterOption, onFailure?: (error: unknown) => void) => {
    const isNewest = begin();
    request.then(
      (products) => {
        // Rendered with low priority, as the shopper may be scrolling.
        if (isNewest()) startTransition(() => change({ isLoading: false, filter: nextFilter, ...(products.length > 0 && { fetched: products }) }));
      },
      (error: unknown) => {
        if (!isNewest()) return;
        change({ isLoading: false });
        onFailure?.(error);
      },
    );
  };

  const start = useEffectEvent(() => {
    if (source.isCollection || filter) show(fetchFirst(source, filter), filter);
    else if (source.hideOos) show(filterInStockProducts(list(source.data)));
    else if (state.fetched || state.isLoading) {
      // The new list replaces the products of a filter.
      begin();
      change({ fetched: null, isLoading: false, filter: undefined });
    }
  });
  useEffect(() => start(), [source.section]);

  const choose = (nextFilter?: QuickFilterOption) => {
    change({ nextFilter, isLoading: true });
    show(fetchFirst(source, nextFilter), nextFilter, (error) => showAlert(messageOf(error)));
  };
  const products = state.fetched ?? (source.isCollection || source.hideOos ? [] : list(source.data));
  return { products, isLoading: state.isLoading, filter, choose };
}
