/*
 * Holds the state and the rules for a web page that can hand over to the app's own screens.
 * Addresses that the page reports go through `onProgress`, which may open a native screen for a
 * shop link, and messages go through `onMessage`, which may bring a coupon. What was seen before
 * is kept in refs, which change without a render, so the second of two quick reports already sees
 * what the first one left.
 */
import { useEffect, useRef, useState } from 'react';
import { addPageOpenAnalytics } from '@/analytics/reports';
import { fetchToken } from '@/api/identity';
import { useGo } from '@/navigation/go';
import type { ScreenProps } from '@/navigation/routes';
import type { WebPageHandle } from '@/platform/WebPage';
import { findCollection, isSamePage, isTrusted, shopPage } from '../shopPage';
import { wonCoupon, type GameCoupon } from './gameMessage';

export type GenericWebViewProps = ScreenProps<'GenericWebView'>;

export function useGenericWebView({ route }: GenericWebViewProps) {
  const go = useGo();
  const { url, showBack, disableRedirection } = route.params?.data ?? {};
  const view = useRef<WebPageHandle>(null);
  const lastSeen = useRef('');
  const messageTaken = useRef(false);
  const [hasLoaded, setHasLoaded] = useState(false);
  const [userLoggedIn, setUserLoggedIn] = useState(false);
  const [coupon, setCoupon] = useState<GameCoupon>();

  useEffect(() => {
    addPageOpenAnalytics('GenericWebView');
    fetchToken().then((token) => setUserLoggedIn(token !== ''));
  }, []);

  const openInApp: typeof go.push = (name, ...params) => {
    // The web view steps back first, so that a shopper who returns from the new screen finds the
    // page that held the link.
    view.current?.back();
    go.push(name, ...params);
  };

  async function openCollection(handle: string) {
    try {
      const collection = await findCollection(handle);
      if (collection) openInApp('CollectionProductPage', { data: collection });
    } catch {
      // The collection stays open as a web page.
    }
  }

  /** Opens products and collections in the app's own screens, except the page that was opened first: going back from a link reports it again. */
  function onProgress(address: string) {
    if (!address || address === lastSeen.current) return;
    // Set before the checks below, so an immediate repeat of the address does nothing, whatever
    // they decide.
    lastSeen.current = address;
    const page = shopPage(address);
    if (!page || !url || isSamePage(address, url)) return;
    if (page.kind === 'product') openInApp('ProductPage', { data: { handle: page.handle } });
    else openCollection(page.handle);
  }

  /** Accepts only the first message, whatever it holds. */
  function onMessage(text: string, origin: string) {
    if (messageTaken.current || !text || !url || !isTrusted(origin, url)) return;
    // A message from an origin that isn't trusted has returned above, so it doesn't use up the one
    // chance.
    messageTaken.current = true;
    setCoupon(wonCoupon(text));
  }

  return {
    view,
    url,
    hasCloseButton: showBack !== false,
    isLoading: !!url && !hasLoaded,
    userLoggedIn,
    coupon,
    // Refuses an address only if redirection is disabled and the address isn't the opening page.
    allowLoad: (address: string) => disableRedirection !== true || !url || isSamePage(address, url),
    onProgress,
    onMessage,
    onLoadEnd: () => setHasLoaded(true),
    leave: go.back,
  };
}
