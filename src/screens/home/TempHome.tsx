import { useEffect, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { addPageOpenAnalytics } from '@/analytics/reports';
import { retail } from '@/analytics/retail';
import { DefaultFooter } from '@/components/tabBar';
import { useScreenFocus } from '@/components/useScreenFocus';
import { OfferBar } from '@/features/offerBar';
import { ZennoBanner } from '@/features/membership/ZennoBanner';
import { DynamicHomeContent } from '@/features/sections';
import { PageScroll, useScrolledPage } from '@/features/serverPage';
import { useZennoPercentage } from '@/config/membership';
import type { ScreenProps } from '@/navigation/routes';
import type { HomeCache } from '@/storage/homeCache';
import { refreshTrendingList } from '@/storage/searchCaches';
import { store } from '@/store';
import { setUserFirstEntryAction } from '@/store/actions';
import { afterPaint } from '@/utils/afterPaint';
import { TEST_IDS } from '@/utils/testProps';
import { CampaignPrompts } from './CampaignPrompts';
import { FailedPage } from './FailedPage';
import { SearchComponentDisplay } from '@/features/topBar';
import { NewLoader } from './NewLoader';
import { NotificationStrip } from './NotificationStrip';
import { listenToPushMessages } from './pushMessages';
import { useHomePage } from './useHomePage';

type HomeProps = ScreenProps<'Home'>;

/** What the first look at the shop doesn't need waits until the page has had its turn. */
function useDuties(isReady: boolean) {
  useEffect(() => void store.dispatch(setUserFirstEntryAction(false)), []);
  useEffect(() => {
    if (!isReady) return;
    let endMessages = () => {};
    const cancel = afterPaint(() => {
      retail.homePageView();
      addPageOpenAnalytics('Home');
      refreshTrendingList();
      endMessages = listenToPushMessages();
    });
    return () => {
      cancel();
      endMessages();
    };
  }, [isReady]);
}

/** Counts the returns to the screen: each finds a new header bar, which reads everything anew. */
function useVisits(inFocus: boolean): number {
  const [visit, setVisit] = useState({ inFocus, count: 0 });
  if (visit.inFocus !== inFocus) setVisit({ inFocus, count: visit.count + (inFocus ? 1 : 0) });
  return visit.count;
}

/** Called when the screen is the next to open. */
export { askEarly as preload } from './homeRequests';

export default function TempHome({ route }: HomeProps) {
  const inFocus = useScreenFocus();
  const visits = useVisits(inFocus);
  const home = useHomePage(route.params?.cache as HomeCache | undefined, inFocus);
  const scroll = useScrolledPage(home.page, home.edition);
  const hasMembership = useZennoPercentage() > 0;
  const isReady = home.status !== 'loading';
  useDuties(isReady);

  const content = () => {
    if (!isReady) return <NewLoader />;
    if (scroll.sections.length === 0) return <FailedPage isTrying={home.isRefreshing} onRetry={home.onRefresh} />;
    return (
      <PageScroll scroll={scroll} isRefreshing={home.isRefreshing} onRefresh={home.onRefresh}>
        <NotificationStrip />
        {hasMembership && <ZennoBanner testID={TEST_IDS.HOME.home_zenno_banner} />}
        <DynamicHomeContent data={scroll.sections} pageName="HOME_SCREEN" navigationPageName="Home" route={route} inFocus={inFocus} />
      </PageScroll>
    );
  };

  return (
    <View style={styles.screen}>
      <SearchComponentDisplay
        key={visits}
        pageName="HOME_SCREEN"
        isHome
        addStatusBarHeight
        showLocationPin
        inFocus={inFocus}
        dynamicConfig={home.page.header}
        opacity={scroll.headerOpacity}
      />
      <View style={styles.content}>
        {content()}
        <OfferBar offers={scroll.offers} />
      </View>
      <DefaultFooter pageName="Home" homeActive={inFocus} closeSearch={Keyboard.dismiss} />
      <CampaignPrompts isReady={isReady} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: 'white' },
  content: { flex: 1, overflow: 'hidden' },
});
