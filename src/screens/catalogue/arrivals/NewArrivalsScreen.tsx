/*
 * Shows a server-made page of offers and, below it in the same scrolling list, a collection of
 * products. The outer component tracks focus and passes it to the search bar and the content. The
 * content reads offers and arrivals from two hooks and shows a skeleton until both can be drawn.
 * After that the offers, any failure notice and the cover go into the list's header, the products
 * into its rows and the button for more into its footer.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { addPageOpenAnalytics } from '@/analytics/reports';
import { AppText } from '@/components/AppText';
import { ScreenNotice } from '@/components/async';
import { ProductGridSkeleton } from '@/components/spinners';
import { DefaultFooter } from '@/components/tabBar';
import { useScreenFocus } from '@/components/useScreenFocus';
import { OfferBar, useOfferBar } from '@/features/offerBar';
import { DynamicHomeContent } from '@/features/sections';
import { SearchComponentDisplay } from '@/features/topBar';
import type { ScreenProps } from '@/navigation/routes';
import { RowList } from '@/platform/RowList';
import { useAppSelector } from '@/store';
import { PINK } from '@/utils/colors';
import { getDynamicHeight } from '@/utils/sizing';
import { AllInButton } from '../AllInButton';
import type { ListingDetails } from '../listingDetails';
import { Cover, NoMatches } from '../listingParts';
import { inRows, ProductRow } from '../ProductRow';
import { useArrivals, useOffers } from './useArrivals';

const WEEKLY_DEAL = 'Weekly Deal';

const ArrivalsHead = ({ cover, count }: Pick<ListingDetails, 'cover' | 'count'>) => (
  <View style={styles.head}>
    <Cover cover={cover} count={count} />
    <AppText role="heading" font="demi" size={20} align="center" style={styles.title}>
      New Arrivals
    </AppText>
  </View>
);

/**
 * Out of focus, this returns the skeleton in place of the list, but the component stays mounted,
 * so its hooks keep their state for the return.
 */
function Content({ route, inFocus }: ScreenProps<'NewArrivalsScreen'> & { inFocus: boolean }) {
  const { id, displayTitle, name, display_name } = route.params?.data ?? {};
  // Empty strings are skipped too, which ?? would not do.
  const title = displayTitle || name || display_name || '';
  const isZennoMember = useAppSelector(({ settings }) => !!settings.isZennoMember);
  const offers = useOffers(inFocus);
  const arrivals = useArrivals(id);
  // Every hook has to stay above the early return below, since React needs the same hooks in the
  // same order on each render.
  const bar = useOfferBar(offers.page.data?.offers);

  // Waits for the offers too: if they came after the products, they would push them down.
  if (!inFocus || arrivals.showLoader || offers.page.status === 'loading') return <ProductGridSkeleton />;

  // One notice covers both sources; if both fail, the error of the offers is the one shown.
  const failure = offers.failure ?? arrivals.failure;
  // offers.retry picks out its own failed parts, so it needs no check here. viewMore does, because
  // it would otherwise fetch products after a failure of the offers alone.
  const retry = () => {
    offers.retry();
    if (arrivals.failure) arrivals.viewMore();
  };
  // With two columns, five products give three rows at positions 0, 2 and 4. An empty list also
  // takes away the cover and the button, which both depend on the rows.
  const rows = inRows(offers.showNewArrivals ? arrivals.products : []);
  // display_name is compared on its own because title prefers displayTitle and name, which may
  // differ from it.
  const hasMore = rows.length > 0 && arrivals.hasMore && title !== WEEKLY_DEAL && display_name !== WEEKLY_DEAL;
  const header = (
    <>
      <DynamicHomeContent data={offers.page.data?.sections} pageName="OFFERS_SCREEN" navigationPageName="NewArrivalsScreen" route={route} inFocus />
      {failure && <ScreenNotice status="failed" error={failure.error} retry={retry} />}
      {!failure && !!id && arrivals.products.length === 0 && <NoMatches />}
      {rows.length > 0 && <ArrivalsHead cover={arrivals.cover} count={arrivals.count} />}
    </>
  );
  const footer = (
    <View style={[styles.end, { marginBottom: bar.bottomSpace }]}>
      {hasMore && <AllInButton title="View More" onPress={arrivals.viewMore} loading={arrivals.isLoadingMore} color={PINK} style={styles.more} />}
    </View>
  );
  return (
    <>
      <RowList
        rows={rows}
        renderRow={({ products, position }) => (
          <ProductRow products={products} position={position} title={title} route={route} isZennoMember={isZennoMember} isPlain hideSaleEnd />
        )}
        reusable={['products']}
        rowHeight={getDynamicHeight(330)}
        header={header}
        footer={footer}
        onScroll={bar.follow}
        refreshing={arrivals.isRefreshing}
        onRefresh={arrivals.refresh}
        style={styles.content}
      />
      <OfferBar offers={bar.offers} />
    </>
  );
}

/** The offers' tab: the server's page of offers, and the new arrivals below it. */
export default function NewArrivalsScreen({ route }: ScreenProps<'NewArrivalsScreen'>) {
  const inFocus = useScreenFocus();
  // The empty dependency list reports the page once for each mount, not on each return to the tab.
  useEffect(() => addPageOpenAnalytics('OffersPage'), []);
  // The key remounts Content when the collection id changes. useArrivals loads only on mount, so
  // without the key a new id would not load its products.
  return (
    <View style={styles.screen}>
      <SearchComponentDisplay addStatusBarHeight inFocus={inFocus} />
      <View style={styles.content}>
        <Content key={route.params?.data?.id} route={route} inFocus={inFocus} />
      </View>
      <DefaultFooter pageName="Offers" />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: 'white' },
  content: { flex: 1, overflow: 'hidden' },
  head: { marginTop: 12 },
  title: { paddingVertical: 4 },
  end: { alignItems: 'center', paddingVertical: 16 },
  more: { width: '60%', minHeight: 44, borderWidth: 1, borderColor: PINK, borderRadius: 6 },
});
