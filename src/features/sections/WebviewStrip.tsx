import { useRef, useState } from 'react';
import { LayoutAnimation, View } from 'react-native';
import { WebPage, type WebPageProps } from '@/platform/WebPage';

/** Also as soon as the strip has its new size, which tells whether the page now fits. */
const REPORT_HEIGHT = `(function () {
  function tell() {
    var height = String(document.body.scrollHeight);
    if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(height);
    else window.parent.postMessage(height, '*');
  }
  if (!window.heightReports) {
    var resting;
    addEventListener('resize', function () {
      clearTimeout(resting);
      resting = setTimeout(tell, 100);
    });
  }
  clearInterval(window.heightReports);
  window.heightReports = setInterval(tell, 2000);
  tell();
})();
true;`;

/** `step` is by how much the strip last grew, and 0 once the page has said that it fits. */
type Size = { height: number; step: number };

/** A page that is sized to its window, and then some, never fits and asks for the same bit more each time: it gets it once. */
export function sizeAfter(size: Size, message: string): Size {
  const height = /^\d+(\.\d+)?$/.test(message) ? Math.trunc(Number(message)) : 0;
  const step = height - size.height;
  return height === 0 || (step >= 0 && step === size.step) ? size : { height, step };
}

type WebviewStripProps = Pick<WebPageProps, 'scrollEnabled' | 'isStranger'> & { url: string; testID: string; defaultHeight?: number };

/** A web page between the sections, as high as it says it is. */
export function WebviewStrip({ url, testID, defaultHeight = 100, ...page }: WebviewStripProps) {
  const [size, setSize] = useState<Size>({ height: defaultHeight, step: 0 });
  const shown = useRef<string>(undefined);

  const follow = (message: string) => {
    const next = sizeAfter(size, message);
    if (next === size) return;
    if (next.height !== size.height) LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
    setSize(next);
  };
  // A page can't tell that it is lower than its window, so the next one begins small.
  const beginAnew = (address: string) => {
    if (shown.current && shown.current !== address) setSize({ height: defaultHeight, step: 0 });
    shown.current = address;
  };

  return (
    // A wholly opaque web view in a scrolling screen can crash Android.
    <View style={{ height: size.height, opacity: 0.99 }}>
      <WebPage {...page} url={url} script={REPORT_HEIGHT} onMessage={follow} onProgress={beginAnew} testID={testID} />
    </View>
  );
}
