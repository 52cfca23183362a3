import { KEYS, zennoLottieKey } from '@/config/storageKeys';
import { storedStatics } from '@/config/storedStatics';
import { downloadAnimation } from '@/platform/animationDocument';
import { files } from '@/platform/files';
import { keyValue } from '@/platform/keyValue';
import type { ZennoSlide } from '@/screens/membership/slides/slideCache';

/** Checked because the server's id becomes part of a file's name. */
const isPlainId = (id: unknown) => /^[\w-]+$/.test(String(id));

/** The address of the slide's picture on the device, to which it is downloaded first if necessary. Null if that fails. */
async function cachePicture({ id, bg }: ZennoSlide): Promise<string | null> {
  if (!bg?.url || !isPlainId(id)) return null;
  const name = `zenno_image_${id}`;
  return files.find(name) ?? files.download(bg.url, name).catch(() => null);
}

async function cacheAnimation({ id, anim_configurations: animation }: ZennoSlide): Promise<string | null> {
  if (!animation?.url) return null;
  const key = zennoLottieKey(id);
  keyValue.set(key, JSON.stringify(await downloadAnimation(animation.url))).catch(() => undefined);
  return key;
}

/** If an animation can't be downloaded, this rejects and the earlier slides stay. */
async function parseInformation(slides: ZennoSlide[]): Promise<void> {
  const cached = [];
  for (const slide of slides) {
    const imageUrl = await cachePicture(slide);
    cached.push({ ...slide, imageUrl, animationKey: await cacheAnimation(slide) });
  }
  await keyValue.set(KEYS.zenno_slides_async, JSON.stringify(cached));
}

/** Downloads the slides about the membership. Never rejects. */
export async function initZennoData(): Promise<void> {
  const content = await storedStatics();
  if (!content) return;
  const { promoContent: slides = [] } = content;
  if (Array.isArray(slides)) await parseInformation(slides).catch(() => undefined);
}
