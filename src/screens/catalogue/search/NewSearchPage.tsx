/*
 * Turns the search status from useSearchPage into what is on screen: the start page, suggestions
 * for typed text, a skeleton while searching, or the products found. The hook holds the text, the
 * results and the filters; the page itself remembers just which sheet is open. Presses, spoken
 * words and choices in the sheets go to the hook's callbacks, and the page redraws from what the
 * hook returns.
 */
import { useLayoutEffect, useRef, useState, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { NewHeader } from '@/components/headers';
import { ProductGridSkeleton, Spinner } from '@/components/spinners';
import { useRemoteConfig } from '@/config/remoteConfig';
import { VoiceModal } from '@/features/topBar';
import { GREY, MIST, PINK } from '@/utils/colors';
import { getDynamicHeight, responsiveHeight } from '@/utils/sizing';
import { CollectionSort } from '../CollectionSort';
import { CollectionFilterNew } from '../filterModal';
import { getSublevelAppliedFilters } from '../filters';
import { FlatListFooter } from '../FlatListFooter';
import { DefaultSearchStateComp } from './DefaultSearchStateComp';
import { SearchInput } from './SearchInput';
import { textItem } from './searchItems';
import { SearchResultComp } from './SearchResultComp';
import { SEARCH_SORTS } from './searchResults';
import { Suggestions } from './Suggestions';
import { useSearchPage, type SearchScreen } from './useSearchPage';

/** Scrolling closes the keyboard, but taps work while it is open. A hidden page stays mounted, and is shown again from its top. */
function Page({ isHidden = false, children }: { isHidden?: boolean; children: ReactNode }) {
  const scroll = useRef<ScrollView>(null);
  // Runs on mount and when `isHidden` changes, but scrolls only if the page is visible. A layout
  // effect belongs to the same commit that shows the page; a plain effect could let the old scroll
  // position appear first.
  useLayoutEffect(() => {
    if (!isHidden) scroll.current?.scrollTo({ y: 0, animated: false });
  }, [isHidden]);
  return (
    <ScrollView
      ref={scroll}
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode="on-drag"
      showsVerticalScrollIndicator={false}
      style={[styles.fill, isHidden && styles.hidden]}
      contentContainerStyle={styles.page}>
      {children}
    </ScrollView>
  );
}

export default function NewSearchPage({ route }: SearchScreen) {
  const { text, wantsKeyboard, isSeen, content, results, handleClickSearch, handleBack, type, submit } = useSearchPage({ route });
  const { status, groups, sort } = results;
  const config = useRemoteConfig();
  // One value for all sheets, so that two can't be open at once: setting "sort" also closes
  // "filter".
  const [sheet, setSheet] = useState<'none' | 'filter' | 'sort' | 'voice'>('none');
  const closeSheet = () => setSheet('none');
  // Besides the number on the bar, this decides whether the bar appears when nothing is found.
  const filterCount = getSublevelAppliedFilters(groups);
  // Both cases lead back to the start page, where a message replaces the recent searches. Only a
  // failure also gets a retry.
  const hasNoResults = status === 'nothing' || status === 'failed';
  // Spaces don't count as typed: "  " trims to an empty string, so the start page stays and no
  // suggestions are shown.
  const isTyped = status === 'none' && !!text.trim();
  // With status "none", the text "ring" shows suggestions and an empty text shows the start page.
  // While searching, or once products are found, neither is visible.
  const isStartShown = hasNoResults || (status === 'none' && !isTyped);
  // Used in two places: under the products, and alone when a search with filters finds nothing, so
  // that the shopper can still loosen them. During an update the openers are undefined, so no
  // sheet opens on filters that are about to change.
  const bar = (
    <FlatListFooter
      filterCount={filterCount}
      sortTitle={sort.title}
      openFilter={results.isUpdating ? undefined : () => setSheet('filter')}
      openSort={results.isUpdating ? undefined : () => setSheet('sort')}
    />
  );

  // The start page is hidden rather than unmounted, which keeps its sections for the way back;
  // meanwhile it is given null, which leaves them as they are. The list of results works the other
  // way round: `results.version` is its key, so a new version mounts a new list with none of the
  // old one's state, such as its scroll position.
  return (
    <SafeAreaView style={styles.screen}>
      {status === 'found' ? (
        <NewHeader
          titleText={text}
          titleColor={GREY}
          totalHits={results.total}
          page="SearchPage"
          backgroundColor="#fff"
          backStyle={styles.back}
          showBack
          showCart
          showWish
          showSearch
          gobackCall={handleBack}
        />
      ) : (
        <SearchInput
          text={text}
          onChangeText={type}
          onSubmitEditing={submit}
          onBack={handleBack}
          onOpenVoice={() => setSheet('voice')}
          showMic={!hasNoResults}
          autoFocus={wantsKeyboard}
        />
      )}

      <Page isHidden={!isStartShown}>
        <DefaultSearchStateComp
          recents={content.recents}
          onForgetRecents={content.forgetRecents}
          trending={content.trending}
          dynamicContent={isStartShown ? content.sections : null}
          showCancel={hasNoResults}
          searchText={text}
          onRetry={status === 'failed' ? results.retry : undefined}
          handleClickSearch={handleClickSearch}
          inFocus={isSeen && isStartShown}
          route={route}
        />
      </Page>
      {isTyped && (
        <Page>
          <Suggestions
            text={text}
            collections={content.collections}
            showPictures={config.show_related_collection_images === 'yes'}
            onPick={handleClickSearch}
          />
        </Page>
      )}
      {status === 'searching' && (
        <View style={styles.clipped}>
          <ProductGridSkeleton />
        </View>
      )}
      {status === 'found' && (
        <View style={styles.fill} aria-busy={results.isUpdating}>
          {/* While other products load, the bar does nothing either: its filters are still those of the products on screen. */}
          <View style={[styles.fill, results.isUpdating && styles.outdated]}>
            <SearchResultComp key={results.version} results={results.products} attributionToken={results.token} end={results.end} route={route} />
            {bar}
          </View>
          {results.isUpdating && <Spinner size="large" color={PINK} style={StyleSheet.absoluteFill} />}
        </View>
      )}
      {status === 'nothing' && filterCount > 0 && bar}

      <CollectionFilterNew visible={sheet === 'filter'} filterData={groups} onClose={closeSheet} onApply={results.applyGroups} />
      <CollectionSort
        modalVisible={sheet === 'sort'}
        sortOptions={SEARCH_SORTS}
        sortTitle={sort.title}
        selectSort={results.selectSort}
        close={closeSheet}
        setFilterVisible={closeSheet}
      />
      <VoiceModal
        visible={sheet === 'voice'}
        onClose={closeSheet}
        onResult={(spoken) => {
          // Closes the sheet whatever the result. Empty speech starts no search; other speech is
          // handled like a press on a search with that text.
          closeSheet();
          if (spoken) handleClickSearch(textItem(spoken));
        }}
      />
    </SafeAreaView>
  );
}

/**
 * `outdated` lets no touches through to the old products and the bar while the spinner lies over
 * them. `clipped` cuts off the part of the skeleton that is taller than the space left.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: 'white' },
  back: { backgroundColor: MIST },
  fill: { flex: 1 },
  outdated: { opacity: 0.4, pointerEvents: 'none' },
  hidden: { display: 'none' },
  page: { gap: getDynamicHeight(24), paddingBottom: responsiveHeight(40) },
  clipped: { flex: 1, overflow: 'hidden' },
});
