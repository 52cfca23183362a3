import type { Id, ProductMini, Variant } from '@/records';
import { ProductApi } from './products';

type Half<Data> = { status: 200; success: true; data: { success: true; data: Data } } | { status: 400; success: false; data: null };

export type ProductSummary = ProductMini & { content: Record<string, unknown> };
type ProductVariants = { variants: Variant[]; images: unknown[]; content: Record<string, unknown>; videos: unknown[] };

/** A product's summary and its variants. Act on it only when both halves say `success`. */
export type ProductDataPair = [Half<ProductSummary>, Half<ProductVariants>];

const half = <Data>(data: Data | null | undefined): Half<Data> =>
  data ? { status: 200, success: true, data: { success: true, data } } : { status: 400, success: false, data: null };

async function fetchPair(query: { id: Id; mini?: 'yes' }, withImages: boolean): Promise<ProductDataPair> {
  const { data: answer } = await ProductApi.getNewProductDetails(query);
  const { product_mini: summary, variants, images } = answer.data ?? {};
  return [
    half(summary && { content: {}, ...summary }),
    half(variants && { variants, images: (withImages && images) || [], content: {}, videos: [] }),
  ];
}

/** Rejects when the request fails. */
export const fetchProductData = (query: { id: Id }) => fetchPair({ ...query, mini: 'yes' }, false);

/** Like `fetchProductData`, but with pictures: a few with `mini`, else all. */
export const fetchProductDataPersonalized = (query: { id: Id }, mini = true) => fetchPair(mini ? { ...query, mini: 'yes' } : query, true);
