import { StyleSheet } from 'react-native';
import WebView from 'react-native-webview';
import { EVERY_ORIGIN } from './pageAddress';

export type HtmlFrameProps = {
  /** A whole page. It has no origin, so it reaches nothing of the app's; it posts with `(window.ReactNativeWebView ?? parent).postMessage`. */
  html: string;
  /** What a screen reader calls it. */
  title: string;
  height: number;
  onMessage: (text: string) => void;
};

/** The page stays what it is; only what it embeds may load. */
const mayLoad = ({ url, isTopFrame }: { url: string; isTopFrame?: boolean }) =>
  url === 'about:blank' || (isTopFrame === false && url.startsWith('https://'));

/** Shows a stranger's HTML, without scrolling of its own. */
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

// A wholly opaque web view in a scrolling screen can crash Android while that screen slides.
const styles = StyleSheet.create({ view: { opacity: 0.99 } });
