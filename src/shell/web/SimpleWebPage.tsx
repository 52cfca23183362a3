import { useFocusEffect } from '@react-navigation/native';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { addPageOpenAnalytics } from '@/analytics/reports';
import { basicCallToActionAlert } from '@/components/alerts';
import { NewHeader } from '@/components/headers';
import { useGo } from '@/navigation/go';
import { backButton } from '@/platform/backButton';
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

function useSimpleWebPage({ route }: SimpleWebPageProps) {
  const { url, title = '', sezzleCheckout, result } = (route.params?.data ?? {}) as PageData;
  const isCheckout = sezzleCheckout === true;
  const leave = useGo().back;

  /** The checkout reads the outcome once this screen has gone. */
  async function end(outcome: 'success' | 'failed') {
    await keyValue.set(KEYS.sezzleCheckoutStatus, outcome).catch(() => undefined);
    leave();
  }

  function onLoadStart(address: string) {
    if (!isCheckout || !result) return;
    if (address === result.checkout_cancel_url) end('failed');
    else if (address === result.checkout_complete_url) end('success');
  }

  const askToCancel = () =>
    basicCallToActionAlert('Are you sure?', 'Are you sure you want to cancel the transaction?', 'No', 'Yes', () => undefined, () => end('failed'));

  useEffect(() => addPageOpenAnalytics('SimpleWebPage'), []);
  useFocusEffect(() =>
    backButton.on(() => {
      if (isCheckout) askToCancel();
      else leave();
      return true;
    }),
  );

  return { url, title, leave, onLoadStart };
}

export function SimpleWebPage(props: SimpleWebPageProps) {
  const { url, title, leave, onLoadStart } = useSimpleWebPage(props);
  return (
    <SafeAreaView style={styles.screen}>
      <NewHeader titleText={title} showClose onPress2={leave} page="SimpleWebPage" />
      {url ? <WebPage testID="simple_web_page_webview" url={url} onLoadStart={onLoadStart} /> : null}
    </SafeAreaView>
  );
}

export default SimpleWebPage;

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: 'white' } });
