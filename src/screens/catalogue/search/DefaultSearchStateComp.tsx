import { StyleSheet, View } from 'react-native';
import type { PageSection } from '@/api/home';
import { DynamicHomeContent } from '@/features/sections';
import { useStatics } from '@/config/homeStatics';
import { getDynamicHeight, getDynamicWidth, responsiveWidth } from '@/utils/sizing';
import { NoResultSearch } from './NoResultSearch';
import { RecentSearchesBlock } from './RecentSearchesBlock';
import type { SearchItem } from './searchItems';
import { TrendingSearchesBlock } from './TrendingSearchesBlock';

type DefaultSearchStateCompProps = {
  recents: SearchItem[];
  onForgetRecents: () => void;
  trending: string[];
  /** The server's page. While it is null, what is drawn stays. */
  dynamicContent: PageSection[] | null;
  /** A search was in vain: that takes the place of the recent searches. */
  showCancel: boolean;
  searchText: string;
  /** Present when the search failed. */
  onRetry?: () => void;
  handleClickSearch: (item: SearchItem) => void;
  inFocus: boolean;
  route: { params?: object };
};

/** What there is to look at while nothing is searched for. */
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

const styles = StyleSheet.create({
  page: { gap: responsiveWidth(5) },
  blocks: { gap: getDynamicHeight(20), paddingTop: getDynamicHeight(8), paddingHorizontal: getDynamicWidth(20) },
});
