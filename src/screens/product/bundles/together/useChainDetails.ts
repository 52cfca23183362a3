/*
 * Loads a product's details first, then its videos and price breakup, which need the first
 * variant's sku and price.
 */
import { dataOf } from '@/api/answers';
import { ProductApi } from '@/api/products';
import { useLoaded } from '@/components/async';
import type { Id } from '@/records';
import type { ProductPicture, Slide } from '../../media';

const positionOf = (slide: Slide) => Number((slide as ProductPicture).position);

/** What an open card shows of its product. Each part loads separately, and one that fails is left out. */
export function useChainDetails(id: Id, isWanted: boolean) {
  const details = useLoaded(isWanted ? String(id) : null, () => dataOf(ProductApi.fetchProductDetails({ id }))).data;
  const { sku = '', price } = details?.variants?.[0] ?? {};
  const videos = useLoaded(sku || null, () => ProductApi.fetchVariantVideos({ sku })).data?.data.data;
  // Waits for the details; a missing price is sent as the text 'null'.
  const info = useLoaded(details ? String(id) : null, () => dataOf(ProductApi.getProductInfo(id, price ?? 'null'))).data;

  const pictures = (details?.images ?? []).map((picture): Slide => ({ ...(picture as ProductPicture), type: 'image' }));
  const films = (Array.isArray(videos) ? videos : []).map((video): Slide => ({ ...video, type: 'video' }));
  // Films alone give no slides. Pictures at 1 and 3 with a film at 2 come out as 1, 2, 3; a NaN
  // difference counts as equal.
  const slides = pictures.length ? [...pictures, ...films].sort((a, b) => positionOf(a) - positionOf(b) || 0) : [];
  return { slides, rows: info?.price_breakup };
}
