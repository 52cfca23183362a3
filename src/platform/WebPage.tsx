import { useEffect, useImperativeHandle, useRef, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import WebView from 'react-native-webview';
import { links } from './links';
import { NoPage } from './NoPage';
import { pageAddress, parseAddress } from './pageAddress';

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
  /** What the view says it is. A browser's frame can't say otherwise than the browser. */
  userAgent?: string;
  testID?: string;
  ref?: Ref<WebPageHandle>;
};

const surroundings = { isDevelopment: __DEV__ };

/** A link of another kind (a phone number, a payment app) goes to the app that takes it. */
const WEB = __DEV__ ? ['https://*', 'http://*'] : ['https://*'];
/** iOS holds a page's frames against this list too, and a chat builds its frames itself. */
const ORIGINS = [...WEB, 'about:*', 'blob:*', 'data:*'];

function openOutside(url: string) {
  if (/^(https?|mailto|tel):/i.test(url)) links.open(url).catch(() => undefined);
}

export function WebPage(props: WebPageProps) {
  const { url, script, allowLoad, onProgress, onLoadStart, onLoadEnd, onMessage, scrollEnabled = true, opensWindows = false, testID, ref } = props;
  const view = useRef<WebView>(null);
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
          originWhitelist={ORIGINS}
          setSupportMultipleWindows={opensWindows}
          javaScriptCanOpenWindowsAutomatically={opensWindows}
          onOpenWindow={opensWindows ? ({ nativeEvent }) => openOutside(nativeEvent.targetUrl) : undefined}
          onShouldStartLoadWithRequest={(request) =>
            request.isTopFrame === false || (!!pageAddress(request.url, surroundings) && (allowLoad?.(request.url) ?? true))
          }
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
