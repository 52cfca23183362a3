import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { addPageOpenAnalytics } from '@/analytics/reports';
import { basicCallToActionAlert } from '@/components/alerts';
import { NewHeader } from '@/components/headers';
import { useLeaveGuard } from '@/components/useLeaveGuard';
import { useGo } from '@/navigation/go';
import { keyValue } from '@/platform/keyValue';
import { WebPage } from '@/platform/WebPage';
import { KEYS } from '@/config/storageKeys';
import type { ScreenProps } from '@/navigation/routes';

type PageData = {
  url?: string;
  title?: string;
  /** The page is a payment gateway's checkout, told by `result`. */
  sezzleCheckout?: boolean;
  result?: { checkout_complete_url?: string; checkout_cancel_url?: string };
};

type SimpleWebPageProps = ScreenProps<'SimpleWebPage'>;

/** The checkout reads the outcome once this screen has gone. */
const keepOutcome = (outcome: 'success' | 'failed') => keyValue.set(KEYS.sezzleCheckoutStatus, outcome).catch(() => undefined);

function useSimpleWebPage({ route }: SimpleWebPageProps) {
  const { url, title = '', sezzleCheckout, result } = (route.params?.data ?? {}) as PageData;
  const isCheckout = sezzleCheckout === true;

  const leave = useLeaveGuard(isCheckout, (giveUp) =>
    basicCallToActionAlert('Are you sure?', 'Are you sure you want to cancel the transaction?', 'No', 'Yes', undefined, () => keepOutcome('failed').then(giveUp)),
  );

  function onLoadStart(address: string) {
    if (!isCheckout || !result) return;
    if (address === result.checkout_cancel_url) keepOutcome('failed').then(leave);
    else if (address === result.checkout_complete_url) keepOutcome('success').then(leave);
  }

  useEffect(() => addPageOpenAnalytics('SimpleWebPage'), []);

  return { url, title, onLoadStart };
}

export function SimpleWebPage(props: SimpleWebPageProps) {
  const { url, title, onLoadStart } = useSimpleWebPage(props);
  const go = useGo();
  return (
    <SafeAreaView style={styles.screen}>
      <NewHeader titleText={title} showClose onPress2={go.back} page="SimpleWebPage" />
      {url ? <WebPage testID="simple_web_page_webview" url={url} onLoadStart={onLoadStart} /> : null}
    </SafeAreaView>
  );
}

export default SimpleWebPage;

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: 'white' } });
