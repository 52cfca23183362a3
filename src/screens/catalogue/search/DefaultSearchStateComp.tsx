/*
 * Stacks the recent searches or a message, the trending searches and the server's sections. It
 * keeps no state of its own: the searches, the sections and the callbacks come from the search
 * page, while the top searches and the trending banner come from the statics. Recent and trending
 * searches share one press handler, so both start a search the same way.
 */
import { StyleSheet, View } from 'react-native';
import type { PageSection } from '@/api/home';
import { useStatics } from '@/config/homeStatics';
import { DynamicHomeContent } from '@/features/sections';
import { getDynamicHeight, getDynamicWidth, responsiveWidth } from '@/utils/sizing';
import { NoResultSearch } from './NoResultSearch';
import { RecentSearchesBlock } from './RecentSearchesBlock';
import type { SearchItem } from './searchItems';
import { TrendingSearchesBlock } from './TrendingSearchesBlock';

type DefaultSearchStateCompProps = {
  /**
   * May be empty: the block then renders nothing, and the column leaves no gap for it.
   */
  recents: SearchItem[];
  onForgetRecents: () => void;
  trending: string[];
  /** The server's sections. While this is null, the sections on screen stay. */
  dynamicContent: PageSection[] | null;
  /** A search has failed or found nothing. A message then replaces the recent searches. */
  showCancel: boolean;
  /**
   * Used by the message alone, which quotes it.
   */
  searchText: string;
  /** Given if the search has failed. */
  onRetry?: () => void;
  handleClickSearch: (item: SearchItem) => void;
  /**
   * The search page sets this to false while a hidden start page stays mounted.
   */
  inFocus: boolean;
  route: { params?: object };
};

/** What the search page shows before a search. */
export function DefaultSearchStateComp(props: DefaultSearchStateCompProps) {
  const { handleClickSearch } = props;
  const statics = useStatics();
  return (
    <View style={styles.page}>
      <View style={styles.blocks}>
        {props.showCancel ? (
          <NoResultSearch searchtext={props.searchText} onRetry={props.onRetry} />
        ) : (
          <RecentSearchesBlock items={props.recents} onPress={handleClickSearch} onForget={props.onForgetRecents} />
        )}
        <TrendingSearchesBlock
          trending={props.trending}
          topSearches={statics.top_searches}
          trendingBannerData={statics.trending_search_banner_data}
          onPress={handleClickSearch}
        />
      </View>
      <DynamicHomeContent
        data={props.dynamicContent}
        pageName="SEARCH PAGE"
        navigationPageName="SearchPage"
        inFocus={props.inFocus}
        route={props.route}
      />
    </View>
  );
}

/**
 * The side padding belongs to the blocks and not to the page, so the sections get the full width.
 * RecentSearchesBlock cancels exactly this padding with a negative margin, so change both
 * together.
 */
const styles = StyleSheet.create({
  page: { gap: responsiveWidth(5) },
  blocks: { gap: getDynamicHeight(20), paddingTop: getDynamicHeight(8), paddingHorizontal: getDynamicWidth(20) },
});
