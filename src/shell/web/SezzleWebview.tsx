import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { addPageOpenAnalytics } from '@/analytics/reports';
import type { ScreenProps } from '@/navigation/routes';
import { parseAddress } from '@/platform/pageAddress';
import { WebPage } from '@/platform/WebPage';
import { useGatewayPage } from './useGatewayPage';

const DESKTOP_BROWSER = 'Mozilla/5.0 (Macintosh; Intel Mac OS X 10.13; rv:61.0) Gecko/20100101 Firefox/61.0';

/** The pay-later checkout of Sezzle. There is no header, as its page has a way to cancel. */
export default function SezzleWebview({ route }: ScreenProps<'SezzleWebview'>) {
  const data = route.params?.data ?? {};
  const url = typeof data.url === 'string' ? data.url : '';
  const onLoadStart = useGatewayPage(data);
  // In a browser the app can't see the addresses in a frame of another origin, so there the page sends them as messages.
  const listen = (address: string, origin: string) => origin === parseAddress(url)?.origin && onLoadStart(address);
  useEffect(() => addPageOpenAnalytics('SezzleWebview'), []);

  return (
    <SafeAreaView style={styles.screen}>
      <WebPage testID="sezzle_webview" url={url} userAgent={DESKTOP_BROWSER} onLoadStart={onLoadStart} onMessage={listen} />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: 'white' } });
