/*
 * Lays out a web page with an optional close button, a spinner while it loads, and a won coupon on
 * top. State and decisions come from `useGenericWebView`: the page reports progress, load end and
 * messages to the hook, whose new values decide which parts are rendered. The close button and the
 * coupon's window both end in the hook's `leave`.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { Spinner } from '@/components/spinners/Spinner';
import { CloseIcon } from '@/icons/CloseIcon';
import { WebPage } from '@/platform/WebPage';
import { LINE, MIST } from '@/utils/colors';
import { testProps } from '@/utils/testProps';
import { LoginModal } from './LoginModal';
import { useGenericWebView, type GenericWebViewProps } from './useGenericWebView';

/** A web page inside the app. Its links to the shop's products and collections open the app's own screens. */
export function GenericWebView(props: GenericWebViewProps) {
  // `view` is the ref through which the hook reaches the web page. It is taken out here, and the
  // rest are values and handlers for rendering.
  const { view, ...page } = useGenericWebView(props);
  return (
    <SafeAreaView style={styles.screen}>
      {page.coupon && <LoginModal visible couponData={page.coupon} userLoggedIn={page.userLoggedIn} onClose={page.leave} />}
      {page.hasCloseButton && (
        <Pressable
          {...testProps('webview_back_button')}
          accessibilityLabel="Close"
          role="button"
          hitSlop={6}
          onPress={page.leave}
          style={({ pressed }) => [styles.close, pressed && styles.pressed]}>
          <CloseIcon clr="black" />
        </Pressable>
      )}
      {page.url ? (
        <WebPage
          ref={view}
          testID="generic_webview"
          url={page.url}
          allowLoad={page.allowLoad}
          onProgress={page.onProgress}
          onLoadEnd={page.onLoadEnd}
          onMessage={page.onMessage}
        />
      ) : null}
      {page.isLoading && (
        <View style={styles.overlay}>
          <Spinner size="large" color="white" />
        </View>
      )}
    </SafeAreaView>
  );
}

export default GenericWebView;

/**
 * The close button's `zIndex` of 2 keeps it above the loading overlay, which has 1 and covers the
 * screen, so the shopper can leave a page that is still loading.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: 'white' },
  close: {
    width: 42,
    height: 42,
    margin: 10,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: MIST,
    zIndex: 2,
  },
  pressed: { backgroundColor: LINE },
  overlay: { ...StyleSheet.absoluteFill, zIndex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: '#00000080' },
});
