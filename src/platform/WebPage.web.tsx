import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { NoPage } from './NoPage';
import { pageAddress } from './pageAddress';
import type { WebPageProps } from './WebPage';

/** Pages keep their origin. One from the app's own host could read the app's data anyway, without being in a frame. */
const SANDBOX = 'allow-scripts allow-same-origin allow-forms allow-popups allow-popups-to-escape-sandbox allow-modals';
/** For a page on the app's host that isn't the shop's own. On other hosts a page keeps its origin, which a chat needs for its storage. */
const NO_ORIGIN = 'allow-scripts allow-forms allow-popups allow-modals';

/** The document in the frame, or null if the page has another origin. */
function documentIn(frame: HTMLIFrameElement | null): Document | null {
  try {
    return frame?.contentDocument ?? null;
  } catch {
    return null;
  }
}

/** Shows an address without an entry in the browser's history. The Back button then leaves the whole page, as on a phone. */
const show = (view: Window | null | undefined, address: string | undefined) => address && view?.location.replace(address);

export function WebPage({ url, script, allowLoad, onProgress, onLoadStart, onLoadEnd, onMessage, isStranger, testID, ref }: WebPageProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const visited = useRef<string[]>([]);
  useImperativeHandle(ref, () => ({ back: () => show(frame.current?.contentWindow, visited.current.at(-2)) }), []);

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

  /** Of a page with another origin, only the first address is known. */
  function reportLoad() {
    const page = documentIn(frame.current);
    const shown = page?.location.href ?? (visited.current.length ? undefined : address);
    if (shown) {
      if (shown === visited.current.at(-2)) visited.current.pop();
      else visited.current.push(shown);
      onLoadStart?.(shown);
      onProgress?.(shown);
    }
    if (script) page?.head.append(Object.assign(page.createElement('script'), { text: script }));
    page?.addEventListener('click', (event) => {
      const link = (event.target as Element).closest?.('a');
      if (!link?.href || link.target || event.defaultPrevented) return;
      event.preventDefault();
      if (allowLoad?.(link.href) !== false) show(page.defaultView, link.href);
    });
    onLoadEnd?.();
  }

  const isOwnHost = !!address && new URL(address).origin === window.location.origin;

  return (
    <View style={styles.page}>
      {/* Another site may refuse to be shown in a frame, and the browser doesn't report that. */}
      {isStranger && address && !isOwnHost && (
        <a href={address} target="_blank" rel="noopener noreferrer" style={{ padding: '8px 20px', font: '13px reg, sans-serif', color: 'inherit' }}>
          Open in a new tab
        </a>
      )}
      {address ? (
        <iframe
          key={address}
          ref={frame}
          src={address}
          title="Web page"
          data-testid={testID}
          sandbox={isStranger && isOwnHost ? NO_ORIGIN : SANDBOX}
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
