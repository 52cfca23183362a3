import { files } from '@/platform/files';
import { keyValue } from '@/platform/keyValue';
import { KEYS } from '../config/storageKeys';

type Slide = {
  id: string | number;
  bg?: { url?: string };
  anim_configurations?: { url?: string };
  [field: string]: unknown;
};

async function readSlides(): Promise<Slide[]> {
  try {
    const { promoContent } = JSON.parse((await keyValue.get(KEYS.RUVO_APP_STATIC_CONTENT)) ?? '{}');
    return Array.isArray(promoContent) ? promoContent : [];
  } catch {
    return [];
  }
}

/** The slide's picture, once it is on the device; a picture that can't be had is left out. */
async function cachePicture({ id, bg }: Slide): Promise<string | null> {
  const name = `zenno_image_${encodeURIComponent(id)}`;
  if (!bg?.url) return null;
  return files.find(name) ?? files.download(bg.url, name).catch(() => null);
}

async function cacheAnimation({ id, anim_configurations: animation }: Slide): Promise<string | null> {
  if (!animation?.url) return null;
  const response = await fetch(animation.url);
  if (!response.ok) throw new Error(`The slide's animation answered ${response.status}`);
  const key = `zennoLotties_${id}`;
  await keyValue.set(key, JSON.stringify(await response.json()));
  return key;
}

/** Puts the membership page's slides on the device. Without all of their animations the earlier slides stay. */
export async function initZennoData(): Promise<void> {
  const slides = await readSlides();
  if (!slides.length) return;
  const cached = [];
  for (const slide of slides) {
    const imageUrl = await cachePicture(slide);
    cached.push({ ...slide, imageUrl, animationKey: await cacheAnimation(slide) });
  }
  await keyValue.set(KEYS.zenno_slides_async, JSON.stringify(cached));
}
