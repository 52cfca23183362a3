import { NavigationRouteContext } from '@react-navigation/native';
import { useContext, useEffect } from 'react';
import { afterPaint } from '@/utils/afterPaint';
import { holder } from '@/utils/holder';

/** The path of a product or a collection on the shop's web site. */
export const sitePath = (area: 'products' | 'collections', handle: string) => `/${area}/${encodeURIComponent(handle)}`;

/**
 * The links of open screens that know theirs only after loading, by the keys of their routes. They aren't parameters of the routes, as
 * a change of those renders the navigator again, and counts as another page that the shopper has opened.
 */
export const ownLinks = holder<Record<string, string | undefined>>({});

/** Puts a screen's link into the browser's address bar, for screens that know it only after loading. */
export function useOwnLink(link: string | undefined): void {
  const key = useContext(NavigationRouteContext)?.key;
  useEffect(() => {
    if (!key || !link) return;
    const cancel = afterPaint(() => ownLinks.change({ [key]: link }));
    return () => {
      cancel();
      ownLinks.change({ [key]: undefined });
    };
  }, [key, link]);
}
