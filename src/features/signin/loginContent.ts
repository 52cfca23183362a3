import { useStatics } from '@/config/homeStatics';
import { useRemoteConfig } from '@/config/remoteConfig';
import { parseJson } from '@/utils/json';

/** The server's settings for the pictures of the sign-in. */
type LoginBlock = { app_logo?: unknown; bottom_sheet_banner?: unknown; launcherImages?: unknown };

export const useLoginBlock = (): LoginBlock => useStatics().login ?? {};

export const textOf = (value: unknown) => (typeof value === 'string' ? value : undefined);

/** A picture with its caption: from an address (`img_url`) or built in (`img`). */
export type LoginSlide = { img_url?: string | null; img?: number; title?: string };

const pictures: Record<string, number> = {
  img0: require('@/assets/images/launcherImages/img0.jpg'),
  img1: require('@/assets/images/launcherImages/img1.jpg'),
  img2: require('@/assets/images/launcherImages/img2.jpg'),
  img3: require('@/assets/images/launcherImages/img3.jpg'),
};

const BUILT_IN: LoginSlide[] = [
  { img: pictures.img0, title: 'Trusted by 2M+ happy customers' },
  { img: pictures.img1, title: 'Premium gold and silver jewellery' },
  { img: pictures.img2, title: '3500+ premium designs handcrafted for you' },
  { img: pictures.img3, title: 'Perfect gifts for all occasions' },
];

/** The slides of the remote configuration; null when it has none. */
export function useRemoteSlides(): LoginSlide[] | null {
  const slides = parseJson(useRemoteConfig().login_images);
  return Array.isArray(slides) ? slides : null;
}

/** The built-in pictures that the server has chosen, with its captions. */
export function slidesOf(block: LoginBlock): LoginSlide[] {
  const chosen = block.launcherImages;
  if (!Array.isArray(chosen) || !chosen.length) return BUILT_IN;
  return chosen.filter((slide) => pictures[slide?.img]).map((slide) => ({ ...slide, img: pictures[slide.img] }));
}
