import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useEffect, useRef, useState } from 'react';
import { addPageOpenAnalytics } from '@/analytics/reports';
import { fetchToken } from '@/api/identity';
import type { WebPageHandle } from '@/platform/WebPage';
import type { RouteParamList } from '@/navigation/routes';
import { findCollection, isSamePage, isTrusted, shopPage } from '../shopPage';
import { wonCoupon, type GameCoupon } from './gameMessage';

export type GenericWebViewProps = NativeStackScreenProps<RouteParamList, 'GenericWebView'>;

type PageData = {
  url?: string;
  /** False hides the close button. */
  showBack?: boolean;
  /** Keeps the view on the page that it opened with. */
  disableRedirection?: boolean;
};

export function useGenericWebView({ navigation, route }: GenericWebViewProps) {
  const { url, showBack, disableRedirection } = (route.params?.data ?? {}) as PageData;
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

  function openInApp(name: 'ProductPage' | 'CollectionProductPage', data: object) {
    view.current?.back();
    navigation.navigate(name, { data });
  }

  async function openCollection(handle: string) {
    try {
      const collection = await findCollection(handle);
      if (collection) openInApp('CollectionProductPage', collection);
    } catch {
      // The collection stays open as a web page.
    }
  }

  /** Going back from a caught link reports the opening page again: it is never caught itself. */
  function onProgress(address: string) {
    if (!address || address === lastSeen.current) return;
    lastSeen.current = address;
    const page = shopPage(address);
    if (!page || !url || isSamePage(address, url)) return;
    if (page.kind === 'product') openInApp('ProductPage', { handle: page.handle });
    else openCollection(page.handle);
  }

  /** One message a screen, whatever it holds. */
  function onMessage(text: string, origin: string) {
    if (messageTaken.current || !text || !url || !isTrusted(origin, url)) return;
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
    allowLoad: (address: string) => disableRedirection !== true || !url || isSamePage(address, url),
    onProgress,
    onMessage,
    onLoadEnd: () => setHasLoaded(true),
    leave: () => navigation.goBack(),
  };
}
