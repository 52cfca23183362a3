/*
 * Puts a back button, the contact buttons, an embedded web page and the app's footer on one
 * screen. The contact buttons and the web page share one scroll view, while the back button and
 * the footer stay in place.
 */
import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { addPageOpenAnalytics } from '@/analytics/reports';
import { HeaderButton } from '@/components/headers/HeaderButton';
import { DefaultFooter } from '@/components/tabBar';
import { settings } from '@/config/settings';
import { WebviewStrip } from '@/features/sections/WebviewStrip';
import { BackArrowIcon } from '@/icons/features/navigation';
import { useGo } from '@/navigation/go';
import { INK, MIST } from '@/utils/colors';
import { exactHeight, getDynamicWidth } from '@/utils/sizing';
import { SupportActionComp } from './SupportActionComp';

/** The help centre: the contact buttons, then the brand's web page of answers. */
export function Support() {
  const go = useGo();
  useEffect(() => addPageOpenAnalytics('Support'), []);
  // Goes straight to the form for a new ticket, unlike the FAQ frame, which opens the help desk's
  // front page.
  const goToTicket = () => go.push('GenericWebView', { data: { url: `${settings.helpDeskUrl}/support/tickets/new` } });
  // The bottom edge is left out of the safe area, as the footer is what stands there. The web
  // strip has its own scrolling turned off, so a drag over it moves the outer scroll view and not
  // a second one inside.
  return (
    <SafeAreaView edges={['top', 'left', 'right']} style={styles.screen}>
      <View style={styles.top}>
        <HeaderButton label="Back" testID="header_back_support" onPress={go.back} style={styles.back}>
          <BackArrowIcon clr={INK} />
        </HeaderButton>
      </View>
      <ScrollView>
        <SupportActionComp goToTicket={goToTicket} />
        <WebviewStrip url={settings.helpCentreUrl} testID="support_page_webview" defaultHeight={exactHeight(200)} scrollEnabled={false} isStranger />
      </ScrollView>
      <DefaultFooter pageName="SupportPage" />
    </SafeAreaView>
  );
}

/**
 * One measure for width and height keeps the back button square on each screen size.
 */
const BUTTON = getDynamicWidth(42);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: 'white' },
  top: { paddingHorizontal: getDynamicWidth(20), paddingTop: 12, paddingBottom: 6 },
  back: { width: BUTTON, height: BUTTON, alignItems: 'center', justifyContent: 'center', borderRadius: 10, backgroundColor: MIST },
});
