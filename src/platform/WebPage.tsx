import { useEffect, useImperativeHandle, useRef, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import WebView from 'react-native-webview';
import { links } from './links';
import { NoPage } from './NoPage';
import { EVERY_ORIGIN, pageAddress, parseAddress } from './pageAddress';

export type WebPageHandle = {
  /** Goes back one page in the view's own history. */
  back: () => void;
};

export type WebPageProps = {
  url: string;
  /** Runs in each page once it has loaded; in a browser only in pages of the app's own origin. */
  script?: string;
  /** Asked before a page loads; the parts of a page load unasked. */
  allowLoad?: (url: string) => boolean;
  /** The address being shown, at every step of a load. */
  onProgress?: (url: string) => void;
  onLoadStart?: (url: string) => void;
  /** Also when the load failed. */
  onLoadEnd?: () => void;
  /** A page posts with `(window.ReactNativeWebView ?? window.parent).postMessage(text, '*')`. */
  onMessage?: (text: string, origin: string) => void;
  /** A stranger's page: it reaches nothing of the app's, even where both are served from one host. */
  isStranger?: boolean;
  /** False leaves the finger to the column around it. A browser's frame scrolls only when its page doesn't fit. */
  scrollEnabled?: boolean;
  /** Its links and scripts may open windows: those go to the device's browser, and the page stays as it is. */
  opensWindows?: boolean;
  /** A payment gateway's own page: it alone may open the shopper's payment apps, to which another could name a thief as the payee. */
  isGateway?: boolean;
  /** What the view says it is. A browser's frame can't say otherwise than the browser. */
  userAgent?: string;
  testID?: string;
  ref?: Ref<WebPageHandle>;
};

const surroundings = { isDevelopment: __DEV__ };

/** iOS asks about a page's frames too, and a chat builds its frames itself. */
const FRAME = __DEV__ ? /^(https?|about|blob|data):/i : /^(https|about|blob|data):/i;
/** Android asks only about frames such as these, without saying that they are frames. */
const BUILT_BY_PAGE = /^(blob|data):/i;
const MAIL_OR_CALL = /^(mailto|tel):/i;
const PAYMENT_APP = /^(upi|gpay|tez|phonepe|ppe|paytm|paytmmp|bhim|credpay):/i;

/** Pages for Android may wrap an app's link: "intent://pay?…#Intent;scheme=upi;end". Only Chrome understands that form. */
const unwrapped = (url: string) => url.replace(/^intent:(.*)#Intent;(?:.*;)?scheme=([^;]+);.*$/i, '$2:$1');

const openOutside = (url: string) => void links.open(url).catch(() => undefined);

export function WebPage(props: WebPageProps) {
  const { url, script, allowLoad, onProgress, onLoadStart, onLoadEnd, onMessage, scrollEnabled = true, opensWindows = false, testID, ref } = props;
  const view = useRef<WebView>(null);

  const mayLoad = ({ url: next, isTopFrame }: { url: string; isTopFrame?: boolean }) => {
    const link = unwrapped(next);
    if (MAIL_OR_CALL.test(link) || (props.isGateway && PAYMENT_APP.test(link))) {
      openOutside(link);
      return false;
    }
    const isFrame = isTopFrame === undefined ? BUILT_BY_PAGE.test(next) : !isTopFrame;
    if (isFrame) return FRAME.test(next);
    return !!pageAddress(next, surroundings) && (allowLoad?.(next) ?? true);
  };
  useImperativeHandle(ref, () => ({ back: () => view.current?.goBack() }), []);

  const address = pageAddress(url, surroundings);
  useEffect(() => {
    if (!address) onLoadEnd?.();
  }, [address, onLoadEnd]);

  return (
    <View style={styles.page}>
      {address ? (
        <WebView
          ref={view}
          testID={testID}
          source={{ uri: address }}
          userAgent={props.userAgent}
          injectedJavaScript={script}
          scrollEnabled={scrollEnabled}
          originWhitelist={EVERY_ORIGIN}
          setSupportMultipleWindows={opensWindows}
          javaScriptCanOpenWindowsAutomatically={opensWindows}
          onOpenWindow={opensWindows ? ({ nativeEvent: { targetUrl } }) => /^(https?|mailto|tel):/i.test(targetUrl) && openOutside(targetUrl) : undefined}
          onShouldStartLoadWithRequest={mayLoad}
          onLoadProgress={({ nativeEvent }) => onProgress?.(nativeEvent.url)}
          onLoadStart={({ nativeEvent }) => onLoadStart?.(nativeEvent.url)}
          onLoadEnd={onLoadEnd}
          onMessage={({ nativeEvent }) => onMessage?.(nativeEvent.data, parseAddress(nativeEvent.url)?.origin ?? '')}
          renderError={() => <NoPage />}
        />
      ) : (
        <NoPage />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
