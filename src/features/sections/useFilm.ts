import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { useContext, useState } from 'react';
import { useScreenFocus } from '@/components/useScreenFocus';
import { makeRandomId } from '@/utils/randomId';
import type { CelebritySelection } from './types';

/** The parameters with which a product's page returns when it was opened from a film. */
type ReturnParams = { fromModal?: boolean; refFromPdp?: string; videoData?: CelebritySelection; fromViewAll?: boolean };

/** The celebrity's film above a section. A tile opens it, and it opens again when the shopper returns from a product in it. */
export function useFilm(route?: { params?: object }) {
  /** Identifies this section's film, as other sections may have one too. */
  const [refId] = useState(() => makeRandomId(9));
  const [film, setFilm] = useState<CelebritySelection>();
  const isSeen = useScreenFocus();
  const navigation = useContext(NavigationContext);
  // `route` may be the cart's, as a listing and the order confirmation pass it on. The page to return to is therefore taken from here.
  const screen = useContext(NavigationRouteContext);
  const { fromModal, refFromPdp, videoData, fromViewAll }: ReturnParams = (route ?? screen)?.params ?? {};

  const returned = isSeen && fromModal && refFromPdp === refId ? videoData : undefined;
  const [latest, setLatest] = useState(returned);
  if (returned !== latest) {
    setLatest(returned);
    if (returned) setFilm(returned);
  }

  /** Also clears the route's parameters, or the film would open again on each return. */
  const close = () => {
    setFilm(undefined);
    if (fromModal) navigation?.setParams({ fromModal: undefined, fromViewAll: undefined, refFromPdp: undefined, videoData: undefined });
  };
  return { film, setFilm, close, refId, autoOpenViewAll: !!returned && fromViewAll === true, routeName: screen?.name };
}
