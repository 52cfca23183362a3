import type { Id } from '@/records';

export type ProductPicture = { id?: Id; src?: string; position?: number | string };
export type ProductVideo = { id?: Id; link?: string; thumbnail?: string };

export type Slide = (ProductPicture & { type: 'image' }) | (ProductVideo & { type: 'video' });

const MOST_SLIDES = 5;

/** The first picture, the films, then the other pictures. A personalised page keeps its pictures in their given order. */
export function slidesOf(images: ProductPicture[], videos: ProductVideo[], isPersonalised = false): Slide[] {
  const pictures = images.map((image): Slide & ProductPicture => ({ ...image, type: 'image' }));
  if (!isPersonalised) pictures.sort((a, b) => Number(a.position) - Number(b.position) || 0);
  const films = videos.map((video): Slide => ({ ...video, type: 'video' }));
  return [...pictures.slice(0, 1), ...films, ...pictures.slice(1)].slice(0, MOST_SLIDES);
}

export const slideName = ({ type }: Slide, index: number) => `${type === 'video' ? 'Video' : 'Picture'} ${index + 1}`;
