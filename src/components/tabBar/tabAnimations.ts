import { animations } from '@/icons/animations';
import { downloadAnimation, isPlayable, type AnimationDocument, type AnimationSource } from '@/platform/animationDocument';
import { keyValue } from '@/platform/keyValue';
import { animationKey, type Tab } from './tabs';

export const BUILT_IN_ANIMATIONS: Record<string, { source: AnimationSource; duration: number } | undefined> = {
  Home: { source: animations.HomeTabAnimation, duration: 2000 },
  "Valentine's": { source: animations.ValentinesTabAnimation, duration: 2000 },
  Rakhi: { source: animations.RakhiTabAnimation, duration: 2000 },
  Diwali: { source: animations.DiwaliTabAnimation, duration: 2000 },
  Gifts: { source: animations.GiftsTabAnimation, duration: 2000 },
  Offers: { source: animations.OffersTabAnimation, duration: 1500 },
  Profile: { source: animations.ProfileTabAnimation, duration: 2000 },
  Stores: { source: animations.StoresTabAnimation, duration: 2000 },
};

/** The animations loaded so far, by storage key: each screen has its own tab bar, and can then show its icons at once. */
const ready = new Map<string, AnimationDocument>();

export const readyAnimation = ({ name }: Tab): AnimationDocument | undefined => ready.get(animationKey(name));

async function download(address: string, key: string): Promise<AnimationDocument> {
  const document = await downloadAnimation(address);
  keyValue.set(key, JSON.stringify(document)).catch(() => undefined);
  return document;
}

/** The tab's own animation, from the device if it is stored there, otherwise from the server. Null if none can be played. */
export async function loadAnimation({ name, lottie_url = '' }: Tab): Promise<AnimationDocument | null> {
  const key = animationKey(name);
  const known = ready.get(key);
  if (known) return known;
  try {
    const stored = await keyValue.get(key);
    const document: AnimationDocument = stored ? JSON.parse(stored) : await download(lottie_url, key);
    if (!isPlayable(document)) return null;
    ready.set(key, document);
    return document;
  } catch {
    return null;
  }
}
