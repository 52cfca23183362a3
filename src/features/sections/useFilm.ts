import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { useContext, useState } from 'react';
import { useScreenFocus } from '@/components/useScreenFocus';
import { makeRandomId } from '@/utils/randomId';
import type { CelebritySelection } from './types';

/** What a product's page hands back when the shopper came to it from a film. */
type ReturnParams = { fromModal?: boolean; refFromPdp?: string; videoData?: CelebritySelection; fromViewAll?: boolean };

/** The celebrity's film over a section: opened by a tile, and again when the shopper is back from a product in it. */
export function useFilm(route?: { params?: object }) {
  /** Tells this section's film from those of others. */
  const [refId] = useState(() => makeRandomId(9));
  const [film, setFilm] = useState<CelebritySelection>();
  const isSeen = useScreenFocus();
  const navigation = useContext(NavigationContext);
  // The screen's own name is the way back: a listing and the confirmation call their sections the cart's.
  const screen = useContext(NavigationRouteContext);
  const { fromModal, refFromPdp, videoData, fromViewAll }: ReturnParams = (route ?? screen)?.params ?? {};

  const returned = isSeen && fromModal && refFromPdp === refId ? videoData : undefined;
  const [latest, setLatest] = useState(returned);
  if (returned !== latest) {
    setLatest(returned);
    if (returned) setFilm(returned);
  }

  /** The way back is used up with it: else the film would open at every return to the screen. */
  const close = () => {
    setFilm(undefined);
    if (fromModal) navigation?.setParams({ fromModal: undefined, fromViewAll: undefined, refFromPdp: undefined, videoData: undefined });
  };
  return { film, setFilm, close, refId, autoOpenViewAll: !!returned && fromViewAll === true, routeName: screen?.name };
}
