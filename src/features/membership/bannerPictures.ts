/*
 * Supplies the banner's pictures from two sources that are both set going on mount: the storage
 * and, after painting, the server. The server's answer takes precedence and is stored for the next
 * visit.
 */
import { useEffect, useState } from 'react';
import { dataOf } from '@/api/answers';
import { MembershipApi } from '@/api/user';
import { KEYS } from '@/config/storageKeys';
import { keyValue } from '@/platform/keyValue';
import { afterPaint } from '@/utils/afterPaint';
import { parseJson } from '@/utils/json';

export type BannerPictures = { zennoImage?: string; nonZennoImage?: string; partial_member?: string };

async function getZennoImages(): Promise<BannerPictures> {
  const { member, non_member, partial_member } = await dataOf(MembershipApi.getZennoImages());
  const pictures = { zennoImage: member, nonZennoImage: non_member, partial_member };
  // Not awaited, and a failed write is ignored: the pictures in hand can be shown either way.
  keyValue.set(KEYS.zenno_membership_images, JSON.stringify(pictures)).catch(() => undefined);
  return pictures;
}

/** Last visit's pictures until today's have loaded; null if there are none yet. */
export function useBannerPictures(): BannerPictures | null {
  const [stored, setStored] = useState<BannerPictures | null>(null);
  const [fresh, setFresh] = useState<BannerPictures | 'failed' | null>(null);
  useEffect(() => {
    keyValue.get(KEYS.zenno_membership_images).then((text) => setStored(parseJson(text)));
    return afterPaint(() => getZennoImages().then(setFresh, () => setFresh('failed')));
  }, []);
  // An empty object means that loading is over without pictures, while null means that the caller
  // should still wait.
  return fresh === 'failed' ? (stored ?? {}) : (fresh ?? stored);
}
