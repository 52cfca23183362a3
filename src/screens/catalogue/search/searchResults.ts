import { getVisitorId } from '@/api/identity';
import { ProductApi } from '@/api/products';
import type { Id } from '@/records';
import type { SortOption } from '../CollectionSort';
import { getAppliedSearchFilters, type FilterGroup } from '../filters';
import type { Facet } from './facets';

/** The answer of the retail search, with the filter that was sent. */
export type RetailSearchAnswer = {
  /** The addresses of the products' pages, best match first. */
  products?: string[];
  facets?: Facet[];
  total?: number;
  token?: string;
  filter_text?: string;
  error?: undefined;
};

export const RELEVANCE: SortOption = { value: 'relevance', title: 'Relevance' };
export const SEARCH_SORTS: SortOption[] = [
  RELEVANCE,
  { value: 'price', title: 'Price, low to high' },
  { value: 'price desc', title: 'Price, high to low' },
];

/** One page of results, counted from 0. Never rejects: a failure comes as `error`. */
export async function getSearchResults(
  query: string,
  page: number,
  groups: FilterGroup[] | null,
  sort: SortOption | null,
  customerId: Id | null,
): Promise<RetailSearchAnswer | { error: string }> {
  if (!query) return { error: 'Please enter a search term' };
  const filter = getAppliedSearchFilters(groups ?? []);
  try {
    const { data: answer } = await ProductApi.getRetailSearchProducts({
      query,
      page,
      id: await getVisitorId(),
      ...(sort?.value && sort.value !== RELEVANCE.value && { order: sort.value }),
      ...(customerId && { customerId }),
      ...(filter && { filter }),
    });
    return answer ? { ...(answer as RetailSearchAnswer), ...(filter && { filter_text: filter }) } : {};
  } catch {
    return { error: 'Oops! Something went wrong' };
  }
}

/** The last part of a product's page address, without its query. */
export const handleOf = (address: string): string => address.split('?')[0].split('/').pop() ?? '';
