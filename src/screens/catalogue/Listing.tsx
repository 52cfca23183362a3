import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { ActivityIndicator, ScrollView, StyleSheet, Text, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { EmptyBlock, emptyPictures } from '@/components/display';
import { NewHeader } from '@/components/headers';
import { ProgressBar } from '@/components/loaders';
import { AdaptiveImage, Footer } from '@/components/pictures';
import { useScreenFocus } from '@/components/useScreenFocus';
import { backButton } from '@/platform/backButton';
import { LinearGradient } from '@/platform/LinearGradient';
import { PullToRefresh } from '@/platform/PullToRefresh';
import { RowList, type RowListHandle } from '@/platform/RowList';
import { SearchComponentDisplay } from '@/screens/home/header';
import { EarnedReward } from '@/screens/loyalty/EarnedReward';
import { RetailSimilarProdsComp } from '@/screens/product/RetailSimilarProdsComp';
import { DynamicHomeContent } from '@/screens/sections';
import { useAppSelector } from '@/store';
import { exactWidth, getDynamicHeight, getDynamicWidth, height } from '@/utils/sizing';
import { texts } from '@/utils/texts';
import { AppliedChips } from './AppliedChips';
import type { browseReward } from './browseReward';
import { CollectionSort } from './CollectionSort';
import { CollectionFilterNew } from './filterModal';
import { getSublevelAppliedFilters, type AppliedFilters } from './filters';
import { FlatListFooter } from './FlatListFooter';
import type { ListingDetails } from './listingDetails';
import { shownTitle, type CollectionProductPageParams, type ListingScreen } from './listingRequests';
import { listingRows, type ListingRow } from './listingRows';
import { COLUMNS, ProductRow } from './ProductRow';
import { productViews } from './productViews';
import { QuickFilterRow } from './QuickFilterRow';
import { useBrowseReward } from './useBrowseReward';
import { useListing } from './useListing';
import { useSectionPage } from './useSectionPage';
import { useSimilarRow } from './useSimilarRow';

type ListingProps = ListingScreen & { params: CollectionProductPageParams; reward: ReturnType<typeof browseReward> };

/** The shape of most covers, until the picture tells its own. */
const COVER_RATIO = 2.76;

const Cover = ({ cover, count }: ListingDetails) => (
  <>
    {cover && <AdaptiveImage image={cover} width={exactWidth(100)} ratio={COVER_RATIO} />}
    {count > 0 && <Text style={styles.count}>{count} products available</Text>}
  </>
);

const End = ({ isLoading, badges }: { isLoading: boolean; badges: string[] }) => (
  <View style={styles.end}>
    {isLoading && <ActivityIndicator size="small" color="#E9718B" style={styles.spinner} />}
    <Footer showCustomImages customImages={badges} />
  </View>
);

const Empty = ({ onRefresh }: { onRefresh: () => void }) => (
  <ScrollView style={styles.fill} refreshControl={<PullToRefresh refreshing={false} onRefresh={onRefresh} />}>
    <EmptyBlock
      src={emptyPictures.search}
      title={texts.collectionproductpage_oops}
      subtitle={texts.collectionproductpage_no_matches}
      width={exactWidth(50)}
      height={height - 32 - 200}
      hideButton
    />
  </ScrollView>
);

/** Tells what was seen whenever the shopper leaves, and closes the listing unless another screen opens over it. */
function useLeaving(views: ReturnType<typeof productViews>, navigation: ListingScreen['navigation']) {
  const isSeen = useScreenFocus();
  const leave = (isCovered = false) => {
    if (!navigation.isFocused()) return false;
    views.report();
    if (!isCovered) navigation.goBack();
    return true;
  };
  const onBack = useEffectEvent(() => leave());
  useEffect(() => (isSeen ? backButton.on(onBack) : undefined), [isSeen]);
  return leave;
}

export function Listing({ params, reward, route, navigation }: ListingProps) {
  const title = shownTitle(params);
  const listing = useListing(params);
  const { config, details, groups, products, isLoading } = listing;
  const [views] = useState(() => productViews({ collectionId: params.id, title }));
  const leave = useLeaving(views, navigation);
  const browsing = useBrowseReward(reward, navigation.isFocused, params.id);
  const list = useRef<RowListHandle>(null);
  const { similarTo, offer, drop } = useSimilarRow(list, products.edition);
  const [sheet, setSheet] = useState<'none' | 'filter' | 'sort'>('none');
  const closeSheet = () => setSheet('none');

  const sections = useSectionPage(details.sectionAfter > 0 && params.id ? `plp-dynamic-${params.id}` : null);
  const rows = listingRows({
    products: products.items,
    columns: COLUMNS,
    sectionAfter: sections?.length ? details.sectionAfter : 0,
    similarTo,
  });
  const userProfile = useAppSelector(({ settings }) => settings.userProfile);
  const offersSimilar = config.plp_add_to_cart_show_similar_products === 'yes';
  const canSearch = config.show_search_in_collection === 'yes';

  const drawRow = (row: ListingRow) => {
    if (row.kind === 'section') {
      return (
        <DynamicHomeContent
          data={sections}
          pageName="CartPage"
          navigationPageName="Cart"
          collectionId={params.id}
          initialNewFilterState={listing.stripTitles}
          handleShowProducts={(filter, titles, isEmpty) => listing.showProducts(filter as AppliedFilters, titles, isEmpty)}
          navigation={navigation}
          route={route}
        />
      );
    }
    if (row.kind === 'similar') {
      return (
        <LinearGradient colors={['#FEDCD0', '#FEECE6', '#FFFFFF']} style={styles.similar}>
          <RetailSimilarProdsComp productId={row.productId} userProfile={userProfile} navigation={navigation} route={route} onEmpty={drop} />
        </LinearGradient>
      );
    }
    return (
      <ProductRow
        products={row.products}
        position={row.position}
        collectionId={params.id}
        title={title}
        leafing={details.leafing}
        route={route}
        navigation={navigation}
        onPress={views.report}
        onAddToCart={offersSimilar ? offer : undefined}
        onFirstCard={reward.cardMeasured}
      />
    );
  };

  return (
    <SafeAreaView style={styles.page}>
      <NewHeader
        titleText={title}
        page="CollectionPage"
        navigation={navigation}
        gobackCall={leave}
        showBack
        showWish
        showCart
        showSearch={params.isSearchPage || canSearch}
        isCollection={canSearch}
        totalHits={params.isSearchPage ? products.items.length : 0}
      />
      {config.show_add_picode_plp === 'yes' && (
        <SearchComponentDisplay onlyLocation showLocationPin inFocus pageName="COLLECTION_PAGE" navigation={navigation} onRefresh={listing.refresh} />
      )}
      <QuickFilterRow keys={listing.quickFilters} lit={listing.lit} onPress={listing.pressQuickFilter} />
      <AppliedChips groups={groups} onPriceChange={listing.removePrice} onRemoveValue={listing.removeValue} />
      {rows.length > 0 ? (
        <RowList
          key={products.edition}
          ref={list}
          rows={rows}
          drawRow={drawRow}
          rowHeight={getDynamicHeight(330)}
          header={<Cover {...details} />}
          footer={<End isLoading={products.status === 'loadingMore'} badges={details.badges} />}
          onEndNear={listing.loadMore}
          onScroll={browsing.followScroll}
          onSeen={(seen) => views.saw(seen.flatMap((row) => (row.kind === 'products' ? row.products : [])))}
          onRefresh={listing.refresh}
          style={styles.fill}
        />
      ) : (
        <View style={styles.fill}>{!isLoading && <Empty onRefresh={listing.refresh} />}</View>
      )}
      <FlatListFooter
        filterCount={getSublevelAppliedFilters(groups)}
        sortTitle={listing.sort?.title}
        openFilter={() => setSheet('filter')}
        openSort={() => setSheet('sort')}
      />
      {isLoading && (
        <View style={StyleSheet.absoluteFill}>
          <ProgressBar isPageLoad />
        </View>
      )}

      <CollectionFilterNew visible={sheet === 'filter'} filterData={groups} collectionId={params.id} onClose={closeSheet} onApply={listing.applyGroups} />
      <CollectionSort
        modalVisible={sheet === 'sort'}
        sortTitle={listing.sort?.title}
        selectSort={listing.chooseSort}
        close={closeSheet}
        setFilterVisible={closeSheet}
      />
      <EarnedReward card={browsing.card} navigation={navigation} pageName="appOpen" onDone={browsing.hide} />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  fill: { flex: 1 },
  count: {
    paddingTop: getDynamicHeight(14),
    paddingBottom: getDynamicHeight(4),
    fontFamily: 'reg',
    fontSize: getDynamicWidth(12),
    letterSpacing: 0.6,
    textAlign: 'center',
    textTransform: 'uppercase',
    color: '#545454',
  },
  similar: { width: exactWidth(100) - 10, alignSelf: 'center', marginTop: 10 },
  end: { paddingVertical: getDynamicHeight(10) },
  spinner: { marginVertical: getDynamicHeight(14) },
});
