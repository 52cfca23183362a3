import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect } from 'react';

/** The path of a product or a collection on the shop's web site. */
export const sitePath = (area: 'products' | 'collections', handle: string) => `/${area}/${encodeURIComponent(handle)}`;

/** Puts a screen's link into the browser's address bar, for screens that know it only after loading. */
export function useOwnLink(link: string | undefined): void {
  const screen = useContext(NavigationContext);
  useEffect(() => {
    if (link) screen?.setParams({ link });
  }, [screen, link]);
}
