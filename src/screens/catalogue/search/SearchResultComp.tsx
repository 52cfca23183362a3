/*
 * Groups the found products into rows of COLUMNS and lets RowList draw them through renderRow.
 * Coming near the end of the list calls end.loadMore, and the same end object feeds the footer, so
 * both work from one state.
 */
import { ListEnd, type ListEndProps } from '@/components/async';
import { RowList } from '@/platform/RowList';
import type { ProductMini } from '@/records';
import { getDynamicHeight } from '@/utils/sizing';
import { listingRows, type ListingRow } from '../listingRows';
import { COLUMNS, ProductRow } from '../ProductRow';
import type { SearchScreen } from './useSearchPage';

type SearchResultCompProps = SearchScreen & {
  results: ProductMini[];
  attributionToken: string;
  end: ListEndProps;
};

export function SearchResultComp({ results, attributionToken, end, route }: SearchResultCompProps) {
  // The check narrows the row's type, so that its products and position can be read; a row of
  // another kind draws nothing.
  const renderRow = (row: ListingRow) =>
    row.kind === 'products' ? (
      <ProductRow
        products={row.products}
        position={row.position}
        title="search collection"
        hideSaleEnd
        attributionToken={attributionToken}
        route={route}
      />
    ) : null;
  return (
    <RowList
      rows={listingRows({ products: results, columns: COLUMNS })}
      renderRow={renderRow}
      reusable={['products']}
      rowHeight={getDynamicHeight(330)}
      footer={<ListEnd {...end} />}
      onEndNear={end.loadMore}
    />
  );
}
