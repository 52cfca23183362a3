/*
 * Shows the shopper's own wishlist as a grid with a bin on each card, and a bar for sharing it.
 * Loading syncs the list, asks for stock levels and notes whether there is a token, but the
 * products themselves are read from the store. A removal therefore updates the grid without
 * another load, while the sold-out ids stay as the last load found them. Sharing is offered only
 * to a logged-in shopper with at least one priced product.
 */
import { useEffect } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { GOOGLE_EVENT, MO_ENGAGE_EVENT, sendGenericEvent } from '@/analytics/events';
import { addPageOpenAnalytics } from '@/analytics/reports';
import { fetchToken } from '@/api/identity';
import { AppText } from '@/components/AppText';
import { ScreenNotice, useAction, useLoaded } from '@/components/async';
import { EmptyBlock, emptyPictures } from '@/components/display';
import { NewHeader } from '@/components/headers';
import { ProductGridSkeleton } from '@/components/spinners';
import { Spinner } from '@/components/spinners/Spinner';
import { SvgImage } from '@/components/SvgImage';
import { useCtaStyle } from '@/config/ctaStatics';
import { useStatics } from '@/config/homeStatics';
import { hasPrice } from '@/features/cards';
import { stockLevels } from '@/features/cards/stockLevels';
import { getShareIconSvg } from '@/icons/library/contact';
import { useGo } from '@/navigation/go';
import type { ProductMini } from '@/records';
import { loadWishlist } from '@/shopper/sync';
import { deleteWishlistContent, wishlistContent } from '@/shopper/wishlist';
import { useAppSelector } from '@/store';
import { PALE_PINK, PINK } from '@/utils/colors';
import { getGradientColors } from '@/utils/lists';
import { texts } from '@/utils/texts';
import { showAlert } from '@/utils/toast';
import { shareWishlist } from './shareWishlist';
import { WishGrid } from './WishGrid';

async function load() {
  // The sync has to finish before the content is read on the next line, otherwise stock would be
  // asked for the list as it was before.
  const isFresh = await loadWishlist();
  const levels = await stockLevels((await wishlistContent()).filter(hasPrice));
  // Only a known level below 1 counts as sold out. With levels of undefined, 0 and 3, just the
  // second product is listed, and if no levels came back at all, every product is treated as in
  // stock.
  const soldOut = (levels ?? []).filter(({ left }) => left !== undefined && left < 1).map(({ product }) => product.id);
  return { isFresh, soldOut, loggedIn: !!(await fetchToken()) };
}

/**
 * The event is sent before the deletion is tried, so it counts requests to remove and not
 * completed removals. A deletion that does not succeed is reported to the shopper by an alert.
 */
async function remove({ id, title, price }: ProductMini) {
  sendGenericEvent([GOOGLE_EVENT, MO_ENGAGE_EVENT], 'RemoveFromWishlist', {
    id,
    name: title,
    currency: 'inr',
    price,
    actions: 'delete',
    page: 'NewWish',
  });
  if (!(await deleteWishlistContent(id))) showAlert(texts.eachwishelement_error);
}

function NoWishes({ loggedIn }: { loggedIn: boolean }) {
  const go = useGo();
  // The style may be absent, and the empty object lets the destructuring work then, leaving each
  // value undefined.
  const { linearGradient, fontColor, fontSize, start, end, ctaImage } = useCtaStyle('empty_wishlist_start_Browsing') ?? {};
  return (
    <EmptyBlock
      {...{ fontColor, fontSize, start, end, ctaImage }}
      gradientColors={getGradientColors(linearGradient, PINK)}
      src={emptyPictures.wishlist}
      title="Your wishlist is empty!"
      subtitle="Explore more and shortlist some items."
      marginTop={40}
      buttonText={loggedIn ? 'Start Browsing' : 'Login'}
      onPress={() => go.to(loggedIn ? 'Home' : 'GuestLoginScreen')}
    />
  );
}

function ShareBar() {
  const picture = useStatics().wish_list_share_image;
  // While the share is being prepared, isBusy replaces the icon with a spinner and is announced
  // through aria-busy. The picture address may be missing, in which case the wishlist is shared
  // without one.
  const share = useAction(() => shareWishlist(picture));
  return (
    <View style={styles.bar}>
      <AppText font="demi" style={styles.words}>
        Share your wishlist with your friends
      </AppText>
      <Pressable role="button" aria-busy={share.isBusy} onPress={() => share.run()} testID="wishlist_share_button" style={styles.share}>
        {share.isBusy ? <Spinner size={19} color="white" /> : <SvgImage svg={getShareIconSvg()} width={19} height={19} />}
        <AppText font="demi" color="white">
          Share
        </AppText>
      </Pressable>
    </View>
  );
}

/** The shopper's wishlist. It renders the same stored list as the hearts and the badge, so a change shows at once. */
export default function NewWish() {
  const products = useAppSelector(({ cart }) => cart.wishlistItems);
  // Phone, then email, then an empty string identifies the shopper. This is the key of the load
  // below, so it changes when a different shopper signs in.
  const shopper = useAppSelector(({ settings }) => settings.userProfile?.phone ?? settings.userProfile?.email ?? '');
  const loaded = useLoaded(shopper, load);
  useEffect(() => addPageOpenAnalytics('NewWish'), []);

  // An empty grid has two meanings, told apart by isFresh: after a successful sync the wishlist
  // really has nothing to show, otherwise the list may merely not have arrived and a retry is
  // offered. The grid also counts as empty when none of its products has a price.
  return (
    <SafeAreaView style={styles.page}>
      <NewHeader page="Wishlist" showBack titleText="Your Wishlisted Products" showCart={loaded.status !== 'loading'} />
      {loaded.status === 'ready' ? (
        <>
          <WishGrid
            page="CollectionPage"
            products={products}
            soldOut={loaded.data.soldOut}
            onRemove={remove}
            empty={loaded.data.isFresh ? <NoWishes loggedIn={loaded.data.loggedIn} /> : <ScreenNotice status="failed" retry={loaded.retry} />}
          />
          {loaded.data.loggedIn && products.some(hasPrice) && <ShareBar />}
        </>
      ) : (
        <ScreenNotice {...loaded}>
          <ProductGridSkeleton />
        </ScreenNotice>
      )}
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  bar: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 12, paddingHorizontal: 16, backgroundColor: PALE_PINK },
  words: { flex: 1 },
  share: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingVertical: 10, paddingHorizontal: 16, borderRadius: 6, backgroundColor: PINK },
});
