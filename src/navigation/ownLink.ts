import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect } from 'react';

/** Where the shop's web site has a piece or a collection. */
export const sitePath = (area: 'products' | 'collections', handle: string) => `/${area}/${encodeURIComponent(handle)}`;

/** For a screen that learns only while it loads which link opens it: the browser's address then shows that one. */
export function useOwnLink(link: string | undefined): void {
  const screen = useContext(NavigationContext);
  useEffect(() => {
    if (link) screen?.setParams({ link });
  }, [screen, link]);
}
