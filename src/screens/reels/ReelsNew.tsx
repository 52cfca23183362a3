/*
 * Loads the reels page by page and shows them in a pager under a header with wishlist and cart
 * counts. The paged list calls one feed function kept for the life of the screen, and the pager
 * asks for more when its last page is reached. A ticker text is loaded separately and handed to
 * the reel in view. Asking for a reel's products fetches them and opens a sheet over the feed.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { addPageOpenAnalytics } from '@/analytics/reports';
import { dataOf } from '@/api/answers';
import { ReelsApi } from '@/api/sharing';
import { ScreenNotice, useAction, useLoaded, usePagedList } from '@/components/async';
import { CountedIcon } from '@/components/headers/CountedIcon';
import { DefaultFooter } from '@/components/tabBar';
import { useScreenFocus } from '@/components/useScreenFocus';
import { CartIcon, WishlistHeartIcon } from '@/icons/features/header';
import { useGo } from '@/navigation/go';
import type { ScreenProps } from '@/navigation/routes';
import { Picture } from '@/platform/Picture';
import type { Id, ProductMini, Reel } from '@/records';
import { useCartCount, useWishlistCount } from '@/store/selectors';
import { responsiveHeight, responsiveWidth } from '@/utils/sizing';
import { reelFeed, type ReelPage } from './reelFeed';
import { ReelPager } from './ReelPager';
import { ReelsContent } from './ReelsContent';
import { StylesSheet } from './StylesSheet';

/**
 * The counts come from the store, so they change while the feed stays open.
 */
function Header() {
  const go = useGo();
  const wishes = useWishlistCount();
  const lines = useCartCount();
  return (
    <View style={styles.header}>
      <View role="heading" aria-level={1} style={styles.title}>
        <Picture source={require('@/assets/logo.png')} bare contentFit="contain" accessibilityLabel="RUVO Reels" style={styles.logo} />
      </View>
      <CountedIcon kind="Wishlist" count={wishes} testID="reels_wish_icon" onPress={() => go.to('NewWish')}>
        <WishlistHeartIcon width={22} height={22} />
      </CountedIcon>
      <CountedIcon kind="Cart" count={lines} testID="reels_cart_header" onPress={() => go.to('Cart')}>
        <CartIcon width={21} height={21} />
      </CountedIcon>
    </View>
  );
}

/**
 * Gives an empty text if the server doesn't report success or sends no text, so the reel always
 * gets a string.
 */
async function handleGetReelsTickerText(): Promise<string> {
  const { success, data } = await ReelsApi.fetchScrollTextOfReels();
  return (success === true && data) || '';
}

/** The feed of reels. The reel that a link names comes first. */
export default function ReelsNew({ route }: ScreenProps<'Reels'>) {
  const shared = route.params?.data?.shared;
  const inFocus = useScreenFocus();
  // React calls reelFeed once as the initial-state function and keeps the function it returns.
  // That function remembers whether the feed has turned to styles; making a new one on each render
  // would lose this between pages.
  const [fetchReelList] = useState(reelFeed);
  const { list, status, error, items, version, answer } = usePagedList<{ shared?: Id }, ReelPage, Awaited<ReturnType<typeof fetchReelList>>>(
    fetchReelList,
  );
  const ticker = useLoaded('ticker', handleGetReelsTickerText);
  // Null means that the sheet is closed. An empty list is not null, so it opens a sheet without
  // cards.
  const [worn, setWorn] = useState<ProductMini[] | null>(null);
  // The sheet opens only when the products have arrived; if the request throws, worn stays as it
  // was.
  const handleFetchStyleList = useAction(async ({ content_id = '' }: Reel) => setWorn(await dataOf(ReelsApi.fetchProduct(content_id), [])));

  useEffect(() => addPageOpenAnalytics('Reels'), []);
  // Runs again if a new link changes the shared reel while the screen is mounted. Clearing first
  // keeps the pages of the earlier feed from mixing with the new ones.
  useEffect(() => {
    list.clear();
    list.load({ shared });
  }, [list, shared]);

  // Gives false while the screen is out of focus, which unmounts the reel in view. Positions count
  // from 0 but itemIndex from 1, so position 0 becomes 1.
  const renderPage = ({ reel }: ReelPage, position: number) =>
    inFocus && (
      <ReelsContent
        data={reel}
        selected={reel.content_id}
        shopBy={answer?.shopBy ?? 'product'}
        itemIndex={position + 1}
        tickerText={ticker.data ?? ''}
        handleViewStyleButtonPress={() => handleFetchStyleList.run(reel)}
      />
    );

  // The pager is mounted only when there are items. Keying it by version mounts a fresh one when
  // the version changes, which puts the selected page and the scroll offset back to the start.
  return (
    <SafeAreaView edges={['top', 'left', 'right']} style={styles.screen}>
      <Header />
      <View testID="reels_scroll_area" style={styles.feed}>
        {(status === 'loading' || status === 'failed') && <ScreenNotice status={status} error={error} retry={list.refresh} />}
        {items.length > 0 && <ReelPager key={version} pages={items} renderPage={renderPage} onLastPage={list.loadMore} />}
      </View>
      <DefaultFooter pageName="Reels" />
      {worn && <StylesSheet products={worn} onClose={() => setWorn(null)} />}
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: 'white' },
  header: { flexDirection: 'row', alignItems: 'center', paddingLeft: 14, paddingRight: 3 },
  title: { flex: 1 },
  logo: { width: responsiveWidth(20), height: responsiveHeight(6) },
  feed: { flex: 1 },
});
