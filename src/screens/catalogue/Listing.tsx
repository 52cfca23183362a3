/*
 * Draws one listing of products with its quick filters, chips, filter and sort sheets, and the
 * rows of the list. `useListing` holds the products and the shopper's choice; the controls call
 * its methods, and the new state comes back as rows and titles. Rows are derived on each render
 * from the products, an optional section and an optional row of similar pieces. Next to this runs
 * the tracking of seen products, which collects while the list scrolls and reports when the
 * shopper opens a product or leaves.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { ListEnd, ScreenNotice } from '@/components/async';
import { NewHeader } from '@/components/headers';
import { ProgressBar } from '@/components/spinners';
import { useScreenFocus } from '@/components/useScreenFocus';
import { EarnedReward } from '@/features/rewards/EarnedReward';
import { DynamicHomeContent } from '@/features/sections';
import { SearchComponentDisplay } from '@/features/topBar';
import { useGo } from '@/navigation/go';
import { backButton } from '@/platform/backButton';
import { RowList, type RowListHandle } from '@/platform/RowList';
import { getDynamicHeight } from '@/utils/sizing';
import { AppliedChips } from './AppliedChips';
import type { browseReward } from './browseReward';
import { CollectionSort } from './CollectionSort';
import { CollectionFilterNew } from './filterModal';
import { getSublevelAppliedFilters, narrows, type AppliedFilters } from './filters';
import { FlatListFooter } from './FlatListFooter';
import { Badges, Cover, Empty, SimilarPieces } from './listingParts';
import { shownTitle, type CollectionProductPageParams, type ListingScreen } from './listingRequests';
import { listingRows, type ListingRow } from './listingRows';
import { COLUMNS, ProductRow } from './ProductRow';
import { productViews } from './productViews';
import { QuickFilterRow } from './QuickFilterRow';
import { useBrowseReward } from './useBrowseReward';
import { useListing } from './useListing';
import { useSimilarRow } from './useSimilarRow';

type ListingProps = ListingScreen & { params: CollectionProductPageParams; reward: ReturnType<typeof browseReward> };

/** Reports the products seen when the shopper leaves. Returns a function that closes the listing, or only reports if another screen opens on top of it. */
function useLeaving(views: ReturnType<typeof productViews>) {
  const go = useGo();
  const isSeen = useScreenFocus();
  // Does nothing and returns false when the screen is not focused, so a late call cannot close
  // another screen. When closing, it does not report by itself: going back removes the screen, and
  // the `beforeRemove` listener below reports then. Reporting here as well would do it twice.
  const leave = (isCovered = false) => {
    if (!go.isFocused()) return false;
    if (isCovered) views.report();
    else go.back();
    return true;
  };
  // Going back by a swipe on iOS calls no handler of the app.
  const navigation = useNavigation();
  // The focus check skips a listing that is removed while another screen covers it. The effect
  // returns what `addListener` gives, which unsubscribes.
  useEffect(() => navigation.addListener('beforeRemove', () => navigation.isFocused() && views.report()), [navigation, views]);
  // Sees the latest `leave` without a new subscription on every render. The wrapper passes no
  // arguments, so the back button always closes and never takes the covered path.
  const onBack = useEffectEvent(() => leave());
  // Registered only while the screen is seen, so that a screen on top of the listing gets the back
  // button for itself.
  useEffect(() => (isSeen ? backButton.on(onBack) : undefined), [isSeen]);
  return leave;
}

export function Listing({ params, reward, route }: ListingProps) {
  const go = useGo();
  const title = shownTitle(params);
  const listing = useListing(params);
  const { config, details, choice, options, groups, section, products, isLoading } = listing;
  // Made once and kept for the life of the component, as it gathers products across renders and
  // the listener in `useLeaving` depends on it.
  const [views] = useState(() => productViews({ collectionId: params.id, title }));
  const leave = useLeaving(views);
  const browsing = useBrowseReward(reward, go.isFocused, params.id);
  const list = useRef<RowListHandle>(null);
  const { similarTo, showSimilarTo, hideSimilar } = useSimilarRow(list, products.version);
  // One value for both sheets, so they can never be open together.
  const [sheet, setSheet] = useState<'none' | 'filter' | 'sort'>('none');
  const closeSheet = () => setSheet('none');
  const openFilter = () => {
    listing.retryOptions();
    setSheet('filter');
  };

  // A position of 0 is passed until the section is there, whatever the details say.
  const rows = listingRows({
    products: products.items,
    columns: COLUMNS,
    sectionAfter: section.isThere ? details.sectionAfter : 0,
    similarTo,
  });
  // These settings are texts: only 'yes' switches one on, and a missing value counts as off.
  const offersSimilar = config.plp_add_to_cart_show_similar_products === 'yes';
  const canSearch = config.show_search_in_collection === 'yes';

  // Picks the drawing by the row's kind. The two special kinds return early, which leaves only
  // product rows for the last part.
  const renderRow = (row: ListingRow) => {
    if (row.kind === 'section') {
      // The section can steer the listing it sits in: the filter and titles it hands over go to
      // `showProducts`. The cast is needed because the section does not type its filter as this
      // listing does.
      return (
        <View style={styles.section}>
          <DynamicHomeContent
            {...section.content}
            pageName="CartPage"
            navigationPageName="Cart"
            collectionId={params.id}
            handleShowProducts={(filter, titles, isEmpty) => listing.showProducts(filter as AppliedFilters, titles, isEmpty)}
            route={route}
          />
        </View>
      );
    }
    // When there turns out to be nothing similar, the row asks to be taken out of the list.
    if (row.kind === 'similar') {
      return <SimilarPieces productId={row.productId} route={route} onEmpty={hideSimilar} />;
    }
    // A press reports the products seen so far, as a product opened on top covers the listing
    // without removing it. Without `onAddToCart`, adding to the cart brings up no similar row.
    return (
      <ProductRow
        products={row.products}
        position={row.position}
        collectionId={params.id}
        title={title}
        autoScroll={details.autoScroll}
        route={route}
        onPress={views.report}
        onAddToCart={offersSimilar ? showSimilarTo : undefined}
        onFirstCard={reward.cardMeasured}
      />
    );
  };

  // After a failure to load more, the badges are left out, and only `ListEnd` follows the
  // products.
  const end = (
    <>
      <ListEnd status={products.status} isLast={products.isLast} loadMore={listing.loadMore} />
      {products.status !== 'failedMore' && <Badges badges={details.badges} />}
    </>
  );
  // The version is the key of the list, so a new version mounts a fresh one and drops the old
  // scroll position. The count on the cover is 0 while a filter narrows the listing. `onSeen` gets
  // rows of all kinds, but only products are tracked: rows with A and B, a section, then C and D
  // give A, B, C, D. The notice for an empty listing waits until loading ends, so it does not
  // flash up before the first products.
  const content = (
    <>
      <QuickFilterRow keys={listing.quickFilters} active={choice.quickFilter} onPress={listing.pressQuickFilter} />
      <AppliedChips groups={groups} onPriceChange={listing.removePrice} onRemoveValue={listing.removeValue} />
      {rows.length > 0 ? (
        <RowList
          key={products.version}
          ref={list}
          rows={rows}
          renderRow={renderRow}
          reusable={['products']}
          rowHeight={getDynamicHeight(330)}
          header={<Cover cover={details.cover} count={narrows(choice.filter) ? 0 : details.count} />}
          footer={end}
          onEndNear={listing.loadMore}
          onScroll={browsing.followScroll}
          onSeen={(seen) => views.saw(seen.flatMap((row) => (row.kind === 'products' ? row.products : [])))}
          onRefresh={listing.refresh}
        />
      ) : (
        <View style={styles.fill}>{!isLoading && <Empty onRefresh={listing.refresh} />}</View>
      )}
      {/* While products load, its buttons do nothing: another choice would replace the one under way. */}
      <FlatListFooter
        filterCount={getSublevelAppliedFilters(groups)}
        sortTitle={choice.sort?.title}
        openFilter={isLoading ? undefined : openFilter}
        openSort={isLoading ? undefined : () => setSheet('sort')}
      />
    </>
  );

  // A status of 'failed' replaces the whole content, including the bar below, while 'failedMore'
  // keeps the products on screen. The progress bar lies over the content but inside the filling
  // view, so the header stays uncovered. The sheets stand outside the content and do not depend on
  // its state. The notice about filter options is passed only for a listing with an id.
  return (
    <SafeAreaView style={styles.page}>
      <NewHeader
        titleText={title}
        page="CollectionPage"
        gobackCall={leave}
        showBack
        showWish
        showCart
        showSearch={params.isSearchPage || canSearch}
        isCollection={canSearch}
        totalHits={params.isSearchPage ? products.items.length : 0}
      />
      <View style={styles.fill}>
        {config.show_add_picode_plp === 'yes' && (
          <SearchComponentDisplay onlyLocation showLocationPin inFocus pageName="COLLECTION_PAGE" onRefresh={listing.refresh} />
        )}
        {products.status === 'failed' ? <ScreenNotice status="failed" error={products.error} retry={listing.refresh} /> : content}
        {isLoading && (
          <View style={StyleSheet.absoluteFill}>
            <ProgressBar isPageLoad />
          </View>
        )}
      </View>

      <CollectionFilterNew
        visible={sheet === 'filter'}
        filterData={groups}
        notice={params.id && options.status !== 'ready' ? <ScreenNotice {...options} /> : null}
        collectionId={params.id}
        onClose={closeSheet}
        onApply={listing.applyGroups}
      />
      <CollectionSort
        modalVisible={sheet === 'sort'}
        sortTitle={choice.sort?.title}
        selectSort={listing.chooseSort}
        close={closeSheet}
        setFilterVisible={closeSheet}
      />
      <EarnedReward card={browsing.card} pageName="appOpen" onDone={browsing.hide} />
    </SafeAreaView>
  );
}

/**
 * `fill` also keeps the place of the list when there are no rows, which holds the bar at the
 * bottom.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  fill: { flex: 1 },
  section: { marginTop: 10 },
});
