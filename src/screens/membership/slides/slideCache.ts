/** Reads the slides that the app's start-up has stored on the device. */
import { KEYS } from '@/config/storageKeys';
import type { AnimationDocument } from '@/platform/animationDocument';
import { keyValue } from '@/platform/keyValue';
import { parseJson } from '@/utils/json';

export type ZennoSlide = {
  id: string | number;
  /** Sizes and offsets are in percent of the window. */
  bg?: { url?: string; bg_color?: string } & Partial<Record<'relative_height' | 'relative_width' | 'top' | 'bottom' | 'left' | 'right', number>>;
  title?: { text?: string; color?: string; font_size?: number | string; top?: number | string };
  anim_configurations?: { url?: string; autoplay?: unknown; loop?: unknown; duration?: number };
  animationKey?: string | null;
  imageUrl?: string | null;
  animationData?: AnimationDocument;
};

/** Not in use. */
export async function getZennoSlidesFromLocal(): Promise<ZennoSlide[] | null> {
  const slides = parseJson(await keyValue.get(KEYS.zenno_slides_async));
  return Array.isArray(slides) ? slides : null;
}

async function withAnimation(slide: ZennoSlide): Promise<ZennoSlide> {
  const animationData = slide.animationKey && parseJson<AnimationDocument>(await keyValue.get(slide.animationKey));
  return animationData ? { ...slide, animationData } : slide;
}

/** Not in use. */
export const getZennoAnimations = (slides: ZennoSlide[] = []): Promise<ZennoSlide[]> => Promise.all(slides.map(withAnimation));
