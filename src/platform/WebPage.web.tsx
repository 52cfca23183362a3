import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { NoPage } from './NoPage';
import { pageAddress } from './pageAddress';
import type { WebPageProps } from './WebPage';

/** Frames of the app's own origin keep it: the pages there could reach the app without a frame too. */
const SANDBOX = 'allow-scripts allow-same-origin allow-forms allow-popups allow-popups-to-escape-sandbox allow-modals';

/** The document in the frame, when its origin lets us look. */
function documentIn(frame: HTMLIFrameElement | null): Document | null {
  try {
    return frame?.contentDocument ?? null;
  } catch {
    return null;
  }
}

export function WebPage({ url, allowLoad, onProgress, onLoadStart, onLoadEnd, onMessage, testID, ref }: WebPageProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const isFirstLoad = useRef(true);
  // The frame's steps are the newest of the window's history.
  useImperativeHandle(ref, () => ({ back: () => window.history.back() }), []);

  const address = pageAddress(url, { isDevelopment: window.location.protocol === 'http:', base: window.location.href });
  useEffect(() => {
    if (!address) onLoadEnd?.();
  }, [address, onLoadEnd]);

  const receive = useEffectEvent((event: MessageEvent) => {
    const isOurs = event.source !== null && event.source === frame.current?.contentWindow;
    if (isOurs && typeof event.data === 'string') onMessage?.(event.data, event.origin);
  });
  useEffect(() => {
    window.addEventListener('message', receive);
    return () => window.removeEventListener('message', receive);
  }, []);

  /** A page of another origin doesn't tell where it went: only its first address is known. */
  function reportLoad() {
    const page = documentIn(frame.current);
    const shown = page?.location.href ?? (isFirstLoad.current ? address : undefined);
    isFirstLoad.current = false;
    if (shown) {
      onLoadStart?.(shown);
      onProgress?.(shown);
    }
    page?.addEventListener('click', (event) => {
      const link = (event.target as Element).closest?.('a');
      if (link?.href && allowLoad?.(link.href) === false) event.preventDefault();
    });
    onLoadEnd?.();
  }

  return (
    <View style={styles.page}>
      {address ? (
        <iframe
          key={address}
          ref={frame}
          src={address}
          title="Web page"
          data-testid={testID}
          sandbox={SANDBOX}
          onLoad={reportLoad}
          style={{ flex: 1, width: '100%', border: 0, backgroundColor: 'white' }}
        />
      ) : (
        <NoPage />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
