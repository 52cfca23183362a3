import { retail } from '@/analytics/retail';
import { SharingApi } from '@/api/sharing';
import type { ProductMini } from '@/records';
import { store } from '@/store';
import type { SortOption } from '../CollectionSort';
import type { FilterGroup } from '../filters';
import { parseFacets } from './facets';
import { getSearchResults, handleOf } from './searchResults';

type SearchRequest = { text: string; groups: FilterGroup[] | null; sort: SortOption };

export type SearchPage = {
  items: ProductMini[];
  /** The search found no more. A page may also be empty because the shop no longer sells what was found. */
  isLast: boolean;
  /** The filters to choose from, and those that this request had chosen. */
  groups: FilterGroup[];
  /** The number of results on all pages. */
  total: number;
  /** The retail service's id of the search, for later reports about its products. */
  token: string;
  /** Sent to the retail service once the page is shown. */
  report: Parameters<typeof retail.search>[0] | null;
};

/** Loads one page of a search: the retail service finds the products, the backend has their details. */
export async function loadSearchResults({ text, groups, sort }: SearchRequest, page: number): Promise<SearchPage> {
  const customerId = store.getState().settings.userProfile?.shopify_id ?? null;
  const answer = await getSearchResults(text, page, groups, sort, customerId);
  if (answer.error !== undefined) throw new Error(answer.error);

  const { products, facets, total = 0, token = '', filter_text: filter } = answer;
  const handles = Array.isArray(products) ? products.map((address) => handleOf(String(address))) : [];
  if (handles.length === 0) return { items: [], isLast: true, groups: groups ?? [], total: 0, token, report: null };

  const { data: found } = await SharingApi.getMultipleProductsFromHandle({ handles, is_search: true });
  if (!Array.isArray(found.data)) throw new Error('No products');
  const report = { ids: found.data.flatMap((product) => product?.id ?? []), searchQuery: text, offset: page, attribution_token: token, filter };
  // An empty page is skipped and never shown, so it is reported here.
  if (found.data.length === 0) retail.search(report);
  return {
    items: found.data,
    isLast: false,
    groups: Array.isArray(facets) ? parseFacets(facets, groups) : (groups ?? parseFacets([], null)),
    total,
    token,
    report: found.data.length > 0 ? report : null,
  };
}
