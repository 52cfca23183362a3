/*
 * Shows the gift page between a search bar and the tab bar. The content is fetched without a page
 * name and goes through useScrolledPage to the body, which also handles loading and failure.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { addPageOpenAnalytics } from '@/analytics/reports';
import { CollectionApi } from '@/api/products';
import { useLoaded } from '@/components/async';
import { DefaultFooter } from '@/components/tabBar';
import { useScreenFocus } from '@/components/useScreenFocus';
import { NO_PAGE, pageOf, useScrolledPage } from '@/features/serverPage';
import { SearchComponentDisplay } from '@/features/topBar';
import type { ScreenProps } from '@/navigation/routes';
import { PAPER } from '@/utils/colors';
import { PageBody } from './PageBody';

/** Only the sections are taken: the header keeps its usual look, whatever the page sets. */
const loadGifts = async () => ({ ...NO_PAGE, sections: (await pageOf(CollectionApi.fetchGiftContent())).sections });

export default function GiftsScreen({ route }: ScreenProps<'GiftScreen'>) {
  const inFocus = useScreenFocus();
  // A failed request rejects loadGifts as a whole, so useLoaded gets either the sections or the
  // error.
  const loaded = useLoaded('gifts', loadGifts);
  // NO_PAGE fills in until the sections are there, because the hook must run on each render.
  const scroll = useScrolledPage(loaded.data ?? NO_PAGE, 0);
  // With no dependencies the opening is reported once for each mount, not at each return to the
  // screen.
  useEffect(() => addPageOpenAnalytics('GiftsPage'), []);
  return (
    <View style={styles.screen}>
      <SearchComponentDisplay showBack addStatusBarHeight inFocus={inFocus} />
      <PageBody
        loaded={loaded}
        scroll={scroll}
        pageName="GIFT_SCREEN"
        navigationPageName="GiftScreen"
        route={route}
        inFocus={inFocus}
        backgroundColor={PAPER}
      />
      <DefaultFooter pageName="Gifts" />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: 'white' } });
