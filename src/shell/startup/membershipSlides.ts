import { downloadAnimation } from '@/platform/animationDocument';
import { files } from '@/platform/files';
import { keyValue } from '@/platform/keyValue';
import { storedStatics } from '@/config/storedStatics';
import { KEYS, zennoLottieKey } from '@/config/storageKeys';

type Slide = {
  id: string | number;
  bg?: { url?: string };
  anim_configurations?: { url?: string };
  [field: string]: unknown;
};

/** The slide's picture, once it is on the device; a picture that can't be had is left out. */
async function cachePicture({ id, bg }: Slide): Promise<string | null> {
  const name = `zenno_image_${encodeURIComponent(id)}`;
  if (!bg?.url) return null;
  return files.find(name) ?? files.download(bg.url, name).catch(() => null);
}

async function cacheAnimation({ id, anim_configurations: animation }: Slide): Promise<string | null> {
  if (!animation?.url) return null;
  const key = zennoLottieKey(id);
  await keyValue.set(key, JSON.stringify(await downloadAnimation(animation.url)));
  return key;
}

/** Puts the membership page's slides on the device. Without all of their animations the earlier slides stay. */
export async function initZennoData(): Promise<void> {
  const slides: unknown = (await storedStatics())?.promoContent;
  if (!Array.isArray(slides)) return;
  const cached = [];
  for (const slide of slides as Slide[]) {
    const imageUrl = await cachePicture(slide);
    cached.push({ ...slide, imageUrl, animationKey: await cacheAnimation(slide) });
  }
  await keyValue.set(KEYS.zenno_slides_async, JSON.stringify(cached));
}
