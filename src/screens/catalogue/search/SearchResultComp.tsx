import { StyleSheet, View } from 'react-native';
import { ListEnd, type ListEndProps } from '@/components/async';
import { Spinner } from '@/components/spinners/Spinner';
import { RowList } from '@/platform/RowList';
import type { ProductMini } from '@/records';
import { PINK } from '@/utils/colors';
import { getDynamicHeight } from '@/utils/sizing';
import { listingRows, type ListingRow } from '../listingRows';
import { COLUMNS, ProductRow } from '../ProductRow';
import type { SearchScreen } from './useSearchPage';

type SearchResultCompProps = SearchScreen & {
  results: ProductMini[];
  attributionToken: string;
  /** Other products are loading. */
  isUpdating: boolean;
  end: ListEndProps;
};

export function SearchResultComp({ results, attributionToken, isUpdating, end, route }: SearchResultCompProps) {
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
    <View style={styles.fill} aria-busy={isUpdating}>
      <View style={[styles.fill, isUpdating && styles.outdated]}>
        <RowList
          rows={listingRows({ products: results, columns: COLUMNS })}
          renderRow={renderRow}
          reusable={['products']}
          rowHeight={getDynamicHeight(330)}
          footer={<ListEnd {...end} />}
          onEndNear={end.loadMore}
        />
      </View>
      {isUpdating && <Spinner size="large" color={PINK} style={StyleSheet.absoluteFill} />}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  outdated: { opacity: 0.4, pointerEvents: 'none' },
});
