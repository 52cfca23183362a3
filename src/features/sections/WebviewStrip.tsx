import { useRef, useState } from 'react';
import { LayoutAnimation, View } from 'react-native';
import { WebPage, type WebPageProps } from '@/platform/WebPage';

/** Makes the page report its height regularly, and soon after each resize, which shows whether it fits now. */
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

/** `step` is by how much the strip last grew; 0 once the page fits. */
type Size = { height: number; step: number };

/**
 * The size after a message from the page. A page that is always a little higher than its window would grow for ever, so the same
 * step counts only once.
 */
export function sizeAfter(size: Size, message: string): Size {
  const height = /^\d+(\.\d+)?$/.test(message) ? Math.trunc(Number(message)) : 0;
  const step = height - size.height;
  return height === 0 || (step >= 0 && step === size.step) ? size : { height, step };
}

type WebviewStripProps = Pick<WebPageProps, 'scrollEnabled' | 'isStranger'> & { url: string; testID: string; defaultHeight?: number };

/** A web page between the sections, as high as it reports. */
export function WebviewStrip({ url, testID, defaultHeight = 100, ...page }: WebviewStripProps) {
  const [size, setSize] = useState<Size>({ height: defaultHeight, step: 0 });
  const shown = useRef<string>(undefined);

  const resize = (message: string) => {
    const next = sizeAfter(size, message);
    if (next === size) return;
    if (next.height !== size.height) LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
    setSize(next);
  };
  // A page can't report that it is lower than its window, so each new page starts with the default height.
  const resetHeight = (address: string) => {
    if (shown.current && shown.current !== address) setSize({ height: defaultHeight, step: 0 });
    shown.current = address;
  };

  return (
    // A fully opaque web view in a scrolling screen can crash Android.
    <View style={{ height: size.height, opacity: 0.99 }}>
      <WebPage {...page} url={url} script={REPORT_HEIGHT} onMessage={resize} onProgress={resetHeight} testID={testID} />
    </View>
  );
}
