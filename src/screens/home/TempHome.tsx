/*
 * Puts the home screen together from hooks that each own a part of its state. `useHomePage`
 * supplies the page, starting from the cache in the route, and `useScrolledPage` turns it into
 * sections, offers and the header's opacity. The middle of the screen switches between skeleton,
 * failure notice and content, while header and footer stay around it.
 */
import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { DefaultFooter } from '@/components/tabBar';
import { useScreenFocus } from '@/components/useScreenFocus';
import { useZennoPercentage } from '@/config/membership';
import { ZennoBanner } from '@/features/membership/ZennoBanner';
import { OfferBar } from '@/features/offerBar';
import { DynamicHomeContent } from '@/features/sections';
import { PageScroll, useScrolledPage } from '@/features/serverPage';
import { SearchComponentDisplay } from '@/features/topBar';
import type { ScreenProps } from '@/navigation/routes';
import type { HomeCache } from '@/shopper/homeCache';
import { appInSight } from '@/utils/appInSight';
import { useHeld } from '@/utils/holder';
import { TEST_IDS } from '@/utils/testProps';
import { useBackgroundTasks } from './backgroundTasks/useBackgroundTasks';
import { FailedPage } from './FailedPage';
import { NewLoader } from './NewLoader';
import { NotificationStrip } from './NotificationStrip';
import { PopUpLayer } from './PopUpLayer';
import { useHomePage } from './useHomePage';
import { usePopUps } from './usePopUps';

type HomeProps = ScreenProps<'Home'>;

/** Counts the visits to the screen. As the header's key, the count gives each return a new header, which reads its data again. */
function useVisits(inFocus: boolean): number {
  // A screen mounted in focus starts at 1, keeps 1 when left and gets 2 on return. One mounted out
  // of focus starts at 0 and gets 1 when first seen; the lower limit below hides that step, so the
  // header isn't replaced then.
  const [visit, setVisit] = useState({ inFocus, count: Number(inFocus) });
  // Setting state while rendering makes React render again at once, before the children. The
  // comparison ends this, as the second pass finds both values equal.
  if (visit.inFocus !== inFocus) setVisit({ inFocus, count: visit.count + (inFocus ? 1 : 0) });
  // The first one begins with what was rendered beneath the loader.
  return Math.max(1, visit.count);
}

/** Called when this screen is about to open. */
export { requestEarly as preload } from './homeRequests';

export default function TempHome({ route }: HomeProps) {
  const inFocus = useScreenFocus();
  const visits = useVisits(inFocus);
  const home = useHomePage(route.params?.cache as HomeCache | undefined, inFocus);
  const scroll = useScrolledPage(home.page, home.version);
  const hasMembership = useZennoPercentage() > 0;
  // Any status but 'loading' counts, so the failure notice can be reached too.
  const isReady = home.status !== 'loading';
  const popUps = usePopUps(isReady);
  const isAppInSight = useHeld(appInSight);
  // The tasks are held back until the page is ready, its first batch is there and the app is in
  // sight. `showCard` links them to the pop-up layer.
  const shownotificationAlert = useBackgroundTasks(isReady && scroll.hasFirstBatch && isAppInSight, inFocus, popUps.showCard);

  // The order of the checks matters: the sections may also be empty during loading, and testing
  // them first would show the failure notice too early.
  const content = () => {
    if (!isReady) return <NewLoader />;
    if (scroll.sections.length === 0) return <FailedPage isTrying={home.isRefreshing} onRetry={home.onRefresh} />;
    return (
      <PageScroll scroll={scroll} isRefreshing={home.isRefreshing} onRefresh={home.onRefresh}>
        {shownotificationAlert && <NotificationStrip />}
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
      <PopUpLayer {...popUps} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: 'white' },
  content: { flex: 1, overflow: 'hidden' },
});
