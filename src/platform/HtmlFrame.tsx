import { StyleSheet } from 'react-native';
import WebView from 'react-native-webview';
import { EVERY_ORIGIN } from './pageAddress';

export type HtmlFrameProps = {
  /** A whole page. It has no origin, so it can't read the app's data. It sends messages with `(window.ReactNativeWebView ?? parent).postMessage`. */
  html: string;
  /** The name for screen readers. */
  title: string;
  height: number;
  onMessage: (text: string) => void;
};

/** The page can't be left for another one. Only frames inside it may load. */
const mayLoad = ({ url, isTopFrame }: { url: string; isTopFrame?: boolean }) =>
  url === 'about:blank' || (isTopFrame === false && url.startsWith('https://'));

/** Shows HTML that needn't be trusted. It doesn't scroll by itself. */
export function HtmlFrame({ html, title, height, onMessage }: HtmlFrameProps) {
  return (
    <WebView
      source={{ html }}
      accessibilityLabel={title}
      originWhitelist={EVERY_ORIGIN}
      onShouldStartLoadWithRequest={mayLoad}
      setSupportMultipleWindows={false}
      scrollEnabled={false}
      showsVerticalScrollIndicator={false}
      onMessage={({ nativeEvent }) => onMessage(nativeEvent.data)}
      containerStyle={{ flex: 0, height }}
      style={styles.view}
    />
  );
}

// On Android, a fully opaque web view in a scrolling screen can crash the app while that screen slides in or out.
const styles = StyleSheet.create({ view: { opacity: 0.99 } });
