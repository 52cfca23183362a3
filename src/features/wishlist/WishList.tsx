/*
 * Shows the wishlist as a scrolling column of cards, or a picture with a title when it is empty.
 * The pieces come in through props and a removal goes out to `deleteWishlistContent`, so nothing
 * here holds a copy that could differ from the store.
 */
import { FlatList, StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { emptyPictures } from '@/components/display';
import { SvgText } from '@/platform/SvgText';
import type { Id, ProductMini } from '@/records';
import { deleteWishlistContent } from '@/shopper/wishlist';
import { EachWishElement } from './EachWishElement';

export const EmptyWishlist = ({ title = 'Your Wishlist Is Empty ' }: { title?: string }) => (
  <View style={styles.empty}>
    <SvgText xml={emptyPictures.wishlist} width={150} height={150} style={styles.picture} />
    <AppText font="bold" size={16}>
      {title}
    </AppText>
  </View>
);

type WishListProps = {
  /** The list from the store. A removed piece disappears when the store has changed. */
  wishListItems: ProductMini[];
  /**
   * Compared with `includes`, so the ids must have the same type as those of the pieces: "12"
   * doesn't match 12. Without this list, no piece is marked as sold out beforehand.
   */
  outOfStockItems?: Id[];
  /**
   * The vertical gap between two cards.
   */
  separatorWidth?: number;
};

/** The wishlist, one card below the other. */
export const WishList = ({ wishListItems, outOfStockItems, separatorWidth = 12 }: WishListProps) => (
  <FlatList
    data={wishListItems}
    keyExtractor={({ id }) => String(id)}
    renderItem={({ item, index }) => (
      <EachWishElement
        item={item}
        index={index}
        isOutOfStock={outOfStockItems?.includes(item.id)}
        removeFromWish={() => deleteWishlistContent(item.id)}
      />
    )}
    initialNumToRender={3}
    ListEmptyComponent={<EmptyWishlist />}
    style={styles.list}
    contentContainerStyle={{ gap: separatorWidth }}
  />
);

const styles = StyleSheet.create({
  list: { backgroundColor: 'white' },
  empty: { alignItems: 'center', gap: 16, padding: 32 },
  picture: { opacity: 0.8 },
});
