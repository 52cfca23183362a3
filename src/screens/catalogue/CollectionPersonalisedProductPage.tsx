/*
 * Shows a fixed list of products in rows, with pull to refresh and no filters or paging. Loading
 * the rows also starts a check of the shopper's membership, whose result takes another path: it
 * goes to the store, and the page reads it back through a selector. The products and the flag can
 * therefore arrive in either order, and the rows are drawn again when the flag changes.
 */
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { addPageOpenAnalytics } from '@/analytics/reports';
import { dataOf } from '@/api/answers';
import { CollectionApi } from '@/api/products';
import { ScreenNotice, useLoaded } from '@/components/async';
import { NewHeader } from '@/components/headers';
import { ProductGridSkeleton } from '@/components/spinners';
import type { ScreenProps } from '@/navigation/routes';
import { RowList } from '@/platform/RowList';
import { fetchProfile } from '@/shopper/profile';
import { store, useAppSelector } from '@/store';
import { setIsZennoMemberAction } from '@/store/actions';
import { responsiveWidth } from '@/utils/sizing';
import { NoMatches } from './listingParts';
import { inRows, ProductRow } from './ProductRow';

/**
 * Only ever switches the flag on. A missing profile or any value but true leaves the store as it
 * was.
 */
async function noteMembership(): Promise<void> {
  if ((await fetchProfile())?.is_tuli_member === true) store.dispatch(setIsZennoMemberAction(true));
}

/**
 * The membership check is not awaited, so a slow profile does not hold up the products, and its
 * rejection is swallowed, so a failed one does not fail the page. Empty entries are dropped before
 * the rows are built, so that they take no place in a row.
 */
async function loadRows() {
  noteMembership().catch(() => undefined);
  return inRows((await dataOf(CollectionApi.personalisedProducts(), [])).filter((product) => !!product));
}

/** All products that can be engraved. The caller decides the page's title. */
export default function CollectionPersonalisedProductPage({ route }: ScreenProps<'CollectionPersonalisedProductPage'>) {
  const title = route.params?.data?.displayTitle ?? '';
  const isZennoMember = useAppSelector(({ settings }) => !!settings.isZennoMember);
  const loaded = useLoaded('personalised', loadRows);
  useEffect(() => addPageOpenAnalytics('CollectionPersonalisedProductPage'), []);

  // An empty answer counts as ready, so it gets its own notice, apart from loading and failure.
  // The check for ready must come first, as `data` is read only after it.
  return (
    <SafeAreaView style={styles.screen}>
      <NewHeader page="PersonalisedCollectionPage" showBack showCart showWish titleText={title} />
      {loaded.status !== 'ready' ? (
        <ScreenNotice {...loaded}>
          <ProductGridSkeleton />
        </ScreenNotice>
      ) : loaded.data.length === 0 ? (
        <NoMatches />
      ) : (
        <RowList
          rows={loaded.data}
          renderRow={({ products, position }) => (
            <ProductRow products={products} position={position} title={title} route={route} isZennoMember={isZennoMember} />
          )}
          rowHeight={responsiveWidth(85)}
          refreshing={loaded.isReloading}
          onRefresh={loaded.reload}
        />
      )}
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, overflow: 'hidden', backgroundColor: 'white' } });
