/*
 * Shows a page that the server composes and rewards the shopper for staying on it. The route's
 * data choose the page and its bars; the inner component loads the content and reports when it is
 * ready. That report starts a timer in the outer component, which then asks for the reward and
 * shows its card. The visit's state lives outside the keyed inner component, so it outlasts a
 * change of page.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';
import { SafeAreaView, type Edge } from 'react-native-safe-area-context';
import { addPageOpenAnalytics } from '@/analytics/reports';
import { CollectionApi } from '@/api/products';
import { useLoaded } from '@/components/async';
import { NewHeader } from '@/components/headers';
import { DefaultFooter } from '@/components/tabBar';
import { useScreenFocus } from '@/components/useScreenFocus';
import { EarnedReward } from '@/features/rewards/EarnedReward';
import type { RewardCard } from '@/features/rewards/rewardCard';
import { earnTaskReward } from '@/features/rewards/taskRewards';
import { NO_PAGE, pageOf, useScrolledPage } from '@/features/serverPage';
import { SearchComponentDisplay } from '@/features/topBar';
import type { DynamicSectionPageParams } from '@/navigation/routeParams';
import type { ScreenProps } from '@/navigation/routes';
import { PageBody } from './PageBody';

/** How long a visit must last to count for the loyalty task. */
const VISIT_MS = 5000;

type PageProps = ScreenProps<'DynamicSectionPage'> & { data: DynamicSectionPageParams; onLoaded: () => void };

function Page({ data, route, onLoaded }: PageProps) {
  // Defaults replace only undefined: without a tab_name the footer gets 'Rakhi', but with an empty
  // one it gets 'DynamicPage'.
  const { pageName = '', displayTitle = '', show_search, show_back, show_tab, tab_name = 'Rakhi' } = data;
  const hasSearch = show_search === 'yes';
  const inFocus = useScreenFocus();
  const loaded = useLoaded('page', () => pageOf(CollectionApi.fetchGiftContent(pageName)));
  // Until the content has arrived NO_PAGE stands in, so the scroll hook and the header have a page
  // on each render.
  const page = loaded.data ?? NO_PAGE;
  const scroll = useScrolledPage(page, 0);

  useEffect(() => addPageOpenAnalytics(`Dynamic_${pageName}`), [pageName]);
  // The parent passes a new function on each render. As an effect event it can be left out of the
  // dependencies below, so only a change of status reports.
  const notifyLoaded = useEffectEvent(onLoaded);
  useEffect(() => void (loaded.status === 'ready' && notifyLoaded()), [loaded.status]);

  // The search bar and the tab bar have their own padding for the phone's status and navigation bars.
  const edges = (['left', 'right', !hasSearch && 'top', !show_tab && 'bottom'] as const).filter((edge): edge is Edge => !!edge);
  // show_back matters only with the search bar; the plain header has its back button in any case.
  return (
    <SafeAreaView edges={edges} style={styles.screen}>
      {hasSearch ? (
        <SearchComponentDisplay
          showBack={show_back === 'yes'}
          addStatusBarHeight
          dynamicConfig={page.header}
          opacity={scroll.headerOpacity}
          inFocus={inFocus}
        />
      ) : (
        <NewHeader showBack showCart showWish titleText={displayTitle} />
      )}
      <PageBody loaded={loaded} scroll={scroll} pageName={pageName} navigationPageName="DynamicSectionPage" route={route} inFocus={inFocus} />
      {!!show_tab && <DefaultFooter pageName={tab_name || 'DynamicPage'} />}
    </SafeAreaView>
  );
}

/** A page that the server composes, named by the route. Other route data load another page, but the visit is rewarded only once. */
export default function DynamicSectionPage({ route }: ScreenProps<'DynamicSectionPage'>) {
  const data = route.params?.data ?? {};
  const [isLoaded, setLoaded] = useState(false);
  const [card, setCard] = useState<RewardCard | null>(null);

  // Reads the data of the latest render when the timer fires. If the route's data change during
  // the wait, the name compared is that of the new page.
  const checkReward = useEffectEvent(async () =>
    setCard(await earnTaskReward('browse_dynamic_page', { fits: (logic) => logic.dynamic_page_name === (data.pageName ?? '') })),
  );
  // Counts from the moment of loading, not of opening: a page ready after 2 seconds is rewarded
  // after 7. Leaving earlier clears the timer. Later reports set isLoaded to true again, which
  // doesn't restart it.
  useEffect(() => {
    if (!isLoaded) return;
    const timer = setTimeout(checkReward, VISIT_MS);
    return () => clearTimeout(timer);
  }, [isLoaded]);

  // The key compares the data by content: a new object with the same JSON keeps the loaded page,
  // while other data mount a fresh one that loads anew.
  return (
    <>
      <Page key={JSON.stringify(data)} data={data} route={route} onLoaded={() => setLoaded(true)} />
      <EarnedReward card={card} pageName="dynamicPage" onDone={() => setCard(null)} />
    </>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: 'white' } });
