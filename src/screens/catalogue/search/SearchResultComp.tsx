import { StyleSheet, View } from 'react-native';
import { Spinner } from '@/components/loaders/Spinner';
import { RowList } from '@/platform/RowList';
import type { ProductMini } from '@/store/models';
import { PINK } from '@/utils/colors';
import { getDynamicHeight } from '@/utils/sizing';
import { AllInButton } from '../AllInButton';
import { listingRows, type ListingRow } from '../listingRows';
import { COLUMNS, ProductRow } from '../ProductRow';
import type { SearchScreen } from './useSearchPage';

type SearchResultCompProps = SearchScreen & {
  results: ProductMini[];
  attributionToken: string;
  /** Other products are on their way. */
  isUpdating: boolean;
  onEndReached: () => void;
  /** A further page is on its way. */
  loadingMore: boolean;
  /** No further page is left. */
  isLast: boolean;
};

/** The button only comes into sight when a page failed: the next one is asked for long before. */
const End = ({ loadingMore, isLast, onEndReached }: Pick<SearchResultCompProps, 'loadingMore' | 'isLast' | 'onEndReached'>) => (
  <View style={styles.end}>
    {loadingMore && <Spinner size="small" color="black" />}
    {!loadingMore && !isLast && (
      <AllInButton title="Show more" onPress={onEndReached} color={PINK} borderColor={PINK} borderWidth={1} borderRadius={6} width="60%" paddingVertical={13} />
    )}
  </View>
);

export function SearchResultComp({ results, attributionToken, isUpdating, onEndReached, loadingMore, isLast, route }: SearchResultCompProps) {
  const drawRow = (row: ListingRow) =>
    row.kind === 'products' ? (
      <ProductRow
        products={row.products}
        position={row.position}
        title="search collection"
        attributionToken={attributionToken}
        route={route}
      />
    ) : null;
  return (
    <View style={styles.fill} aria-busy={isUpdating}>
      <View style={[styles.fill, isUpdating && styles.outdated]}>
        <RowList
          rows={listingRows({ products: results, columns: COLUMNS })}
          drawRow={drawRow}
          rowHeight={getDynamicHeight(330)}
          footer={<End loadingMore={loadingMore} isLast={isLast} onEndReached={onEndReached} />}
          onEndNear={onEndReached}
          style={styles.fill}
        />
      </View>
      {isUpdating && <Spinner size="large" color={PINK} style={StyleSheet.absoluteFill} />}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  outdated: { opacity: 0.4, pointerEvents: 'none' },
  end: { minHeight: getDynamicHeight(70), alignItems: 'center', justifyContent: 'center' },
});
