/*
 * Shows a wishlist that someone shared, found by the name in the route. Loading takes two requests
 * in sequence, first for the product ids and the owner, then for the products with those ids. No
 * onRemove is given to the grid, so its cards keep the heart instead of a bin.
 */
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { addPageOpenAnalytics } from '@/analytics/reports';
import { accepted, dataOf } from '@/api/answers';
import { CartApi } from '@/api/cart';
import { ProductApi } from '@/api/products';
import { ScreenNotice, useLoaded } from '@/components/async';
import { EmptyBlock, emptyPictures } from '@/components/display';
import { NewHeader } from '@/components/headers';
import { ProductGridSkeleton } from '@/components/spinners';
import type { ScreenProps } from '@/navigation/routes';
import type { ProductMini } from '@/records';
import { WishGrid } from './WishGrid';

async function load(name: string): Promise<{ owner?: string | null; products: ProductMini[] }> {
  // Without a name no request is made, and the screen shows the empty wishlist rather than an
  // error.
  if (!name) return { products: [] };
  // The owner's name arrives in the answer's message field, next to the ids in data.
  const { data: ids, message: owner } = await accepted(CartApi.fetchShareableWishlist(name));
  // An answer without ids skips the second request. The owner is dropped too, so the title is then
  // plain 'Wishlist'.
  if (!Array.isArray(ids) || !ids.length) return { products: [] };
  return { owner, products: await dataOf(ProductApi.fetchMultipleProductMini({ product_ids: ids })) };
}

/** Somebody else's wishlist, opened by its link. The hearts show the visitor's own wishlist. */
export default function SharedWishList({ route }: ScreenProps<'SharedWishList'>) {
  const name = route.params?.data?.name ?? '';
  const loaded = useLoaded(name, () => load(name));
  const owner = loaded.data?.owner;
  useEffect(() => addPageOpenAnalytics('ShareWishlistPage'), []);

  return (
    <SafeAreaView style={styles.page}>
      <NewHeader page="SharedWishListPage" showBack showCart titleText={owner ? `${owner}'s Wishlist` : 'Wishlist'} />
      {loaded.status === 'ready' ? (
        <WishGrid
          page="SharedWishListPage"
          products={loaded.data.products}
          empty={<EmptyBlock src={emptyPictures.wishlist} title="This wishlist is empty" marginTop={40} hideButton />}
        />
      ) : (
        <ScreenNotice {...loaded}>
          <ProductGridSkeleton />
        </ScreenNotice>
      )}
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: 'white' } });
