/*
 * Hands the address in the route's params to the phone and then goes back, showing a short waiting
 * text meanwhile. The effect starts this when there are params, and a ref keeps it to one time per
 * mount.
 */
import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, Text } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { addPageOpenAnalytics } from '@/analytics/reports';
import { useGo } from '@/navigation/go';
import type { ScreenProps } from '@/navigation/routes';
import { links } from '@/platform/links';
import { INK } from '@/utils/colors';
import { showAlert } from '@/utils/toast';

/** Opens an address in the app on the phone that handles it, and closes itself. */
export function ExternalWebView({ route }: ScreenProps<'ExternalWebView'>) {
  const go = useGo();
  // Set before the first `await`, so that new params during the opening can't open a second
  // address or go back twice.
  const isOpened = useRef(false);

  // As an effect event it sees the current `go` without being a dependency of the effect.
  const openOutside = useEffectEvent(async (url: string | undefined) => {
    if (isOpened.current) return;
    isOpened.current = true;
    try {
      if (url) await links.open(url);
      else showAlert('Oops! invalid url');
    } catch {
      showAlert('Url not supported');
    }
    // Reached after a failure or a missing address too, so the waiting text doesn't stay.
    go.back();
  });

  useEffect(() => addPageOpenAnalytics('ExternalWebView'), []);
  const { params } = route;
  useEffect(() => {
    if (params) openOutside((params.data as { url?: string } | undefined)?.url);
  }, [params]);

  return (
    <SafeAreaView style={styles.screen}>
      <Text style={styles.text}>Please wait...</Text>
    </SafeAreaView>
  );
}

export default ExternalWebView;

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'white' },
  text: { fontFamily: 'reg', fontSize: 16, color: INK },
});
