import { useState } from 'react';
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
  const { fromModal, refFromPdp, videoData, fromViewAll }: ReturnParams = route?.params ?? {};

  const returned = isSeen && fromModal && refFromPdp === refId ? videoData : undefined;
  const [latest, setLatest] = useState(returned);
  if (returned !== latest) {
    setLatest(returned);
    if (returned) setFilm(returned);
  }
  return { film, setFilm, refId, autoOpenViewAll: fromViewAll === true };
}
