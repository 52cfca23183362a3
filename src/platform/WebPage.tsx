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
  /** Decides whether a page may load. Not called for the frames and pictures in a page. */
  allowLoad?: (url: string) => boolean;
  /** Called at every step of loading, with the current address. */
  onProgress?: (url: string) => void;
  onLoadStart?: (url: string) => void;
  /** Called when loading has ended, even if it failed. */
  onLoadEnd?: () => void;
  /** Called with a message of the page, which sends it with `(window.ReactNativeWebView ?? window.parent).postMessage(text, '*')`. */
  onMessage?: (text: string, origin: string) => void;
  /** A page that isn't the shop's own. It can't read the app's data, even if both are served from one host. */
  isStranger?: boolean;
  /** If false, a swipe scrolls the screen around the page. Has no effect in a browser, where a page scrolls whenever it doesn't fit. */
  scrollEnabled?: boolean;
  /** The page may open new windows. They open in the device's browser, and the page stays. */
  opensWindows?: boolean;
  /** A payment gateway's own page. Only this may open payment apps, as any other page could name a thief as the payee. */
  isGateway?: boolean;
  /** The user agent that the page sees. Has no effect in a browser. */
  userAgent?: string;
  testID?: string;
  ref?: Ref<WebPageHandle>;
};

const options = { isDevelopment: __DEV__ };

/** What a frame may load, as iOS asks about frames too. A chat creates frames by script, with "blob:" or "data:" addresses. */
const FRAME = __DEV__ ? /^(https?|about|blob|data):/i : /^(https|about|blob|data):/i;
/** Frames created by script. Android asks about no other frames, and doesn't say that these are frames. */
const BUILT_BY_PAGE = /^(blob|data):/i;
const MAIL_OR_CALL = /^(mailto|tel):/i;
const PAYMENT_APP = /^(upi|gpay|tez|phonepe|ppe|paytm|paytmmp|bhim|credpay):/i;

/** Pages for Android may write an app's link in a form for Chrome: "intent://pay?…#Intent;scheme=upi;end". This makes it a normal link again. */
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
    return !!pageAddress(next, options) && (allowLoad?.(next) ?? true);
  };
  useImperativeHandle(ref, () => ({ back: () => view.current?.goBack() }), []);

  const address = pageAddress(url, options);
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
          onOpenWindow={
            opensWindows ? ({ nativeEvent: { targetUrl } }) => /^(https?|mailto|tel):/i.test(targetUrl) && openOutside(targetUrl) : undefined
          }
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
