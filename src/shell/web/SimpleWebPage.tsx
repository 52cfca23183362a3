/*
 * Shows one web page, named by the route's params, under a header with its title. The same screen
 * serves a gateway's checkout: `useGatewayPage` gets the remaining params and returns the handler
 * that sees each address as it starts to load.
 */
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { addPageOpenAnalytics } from '@/analytics/reports';
import { NewHeader } from '@/components/headers';
import { useGo } from '@/navigation/go';
import type { GatewayPageParams } from '@/navigation/routeParams';
import type { ScreenProps } from '@/navigation/routes';
import { WebPage } from '@/platform/WebPage';
import { useGatewayPage } from './useGatewayPage';

export function SimpleWebPage({ route }: ScreenProps<'SimpleWebPage'>) {
  // Without params there is no address, so only the header is drawn, and `sezzleCheckout` is
  // missing, so leaving needs no confirmation.
  const { url, title = '', ...gateway } = (route.params?.data ?? {}) as GatewayPageParams & { title?: string };
  const onLoadStart = useGatewayPage(gateway);
  const go = useGo();
  useEffect(() => addPageOpenAnalytics('SimpleWebPage'), []);

  return (
    <SafeAreaView style={styles.screen}>
      <NewHeader titleText={title} showClose onPress2={go.back} page="SimpleWebPage" />
      {url ? <WebPage testID="simple_web_page_webview" url={url} onLoadStart={onLoadStart} /> : null}
    </SafeAreaView>
  );
}

export default SimpleWebPage;

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: 'white' } });
