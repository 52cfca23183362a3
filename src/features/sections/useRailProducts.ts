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
  /** Leaves out what is not in stock. */
  hideOos: boolean;
  /** What the server sent of this rail. When it is sent anew, the products are asked for anew; until they come, the former ones stay. */
  section: unknown;
};

type State = {
  /** Stands in the given list's place; null while there is no such answer. */
  fetched: ProductMini[] | null;
  isLoading: boolean;
  /** The chip of the products on screen, and the one whose products are loading. */
  filter?: QuickFilterOption;
  wanted?: QuickFilterOption;
};

/** At the prices that the app sells them for. */
const list = (products: unknown): ProductMini[] => records<ProductMini>(products).filter(({ id }) => id).map(withAppPrice);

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

/** What a rail shows. Of several requests only the newest one counts. */
export function useRailProducts(source: Source) {
  const [state, change] = useReducer(merge, { fetched: null, isLoading: source.isCollection });
  const begin = useNewest();

  const filter = state.isLoading ? state.wanted : state.filter;

  const show = (request: Promise<ProductMini[]>, wanted?: QuickFilterOption, onFailure?: (error: unknown) => void) => {
    const isNewest = begin();
    request.then(
      (products) => {
        // Cards are drawn between frames: the shopper may be scrolling.
        if (isNewest()) startTransition(() => change({ isLoading: false, filter: wanted, ...(products.length > 0 && { fetched: products }) }));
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
      // What a chip brought is older than the list that has just come.
      begin();
      change({ fetched: null, isLoading: false, filter: undefined });
    }
  });
  useEffect(() => start(), [source.section]);

  const choose = (wanted?: QuickFilterOption) => {
    change({ wanted, isLoading: true });
    show(fetchFirst(source, wanted), wanted, (error) => showAlert(messageOf(error)));
  };
  const products = state.fetched ?? (source.isCollection || source.hideOos ? [] : list(source.data));
  return { products, isLoading: state.isLoading, filter, choose };
}
