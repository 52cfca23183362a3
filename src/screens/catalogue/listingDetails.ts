import { CollectionApi } from '@/api/products';
import type { RemoteConfig } from '@/config/remoteConfig';
import type { Id } from '@/records';

/** What a collection's details say about its listing. */
export type ListingDetails = {
  cover: string | null;
  count: number;
  /** Badges under the last products. */
  badges: string[];
  quickFilters: unknown;
  /** After how many products the server's own page stands; 0 for none. */
  sectionAfter: number;
  /** Which cards leaf through their pictures by themselves. */
  leafing: Leafing | null;
};

type Leafing = {
  /** Every so many cells. */
  every: number;
  /** Of how many cells; without a number of all. */
  times: number;
  /** Of one card. */
  steps: number;
  pauseMs: number;
};

const USUAL_STEPS = 3;

export const NO_DETAILS: ListingDetails = { cover: null, count: 0, badges: [], quickFilters: [], sectionAfter: 0, leafing: null };

const amount = (value: unknown) => Number(value) || 0;
const textOrNull = (value: unknown) => (typeof value === 'string' && value ? value : null);

export function readDetails(answer: Record<string, unknown>, id: Id, config: RemoteConfig): ListingDetails {
  const { collection_banner_collection_id: bannerFor, collection_banner_collection_image: banner } = config;
  const pauseMs = amount(answer.timeout_duration);
  return {
    cover: bannerFor && banner && bannerFor === id ? banner : textOrNull(answer.cover_image),
    count: amount(answer.num_products),
    badges: Array.isArray(answer.images) ? answer.images : [],
    quickFilters: answer.new_quick_filters,
    sectionAfter: config.plp_show_dynamic_section === 'no' ? 0 : amount(answer.dynamic_item_position),
    leafing: pauseMs
      ? {
          every: amount(answer.auto_scroll_index),
          times: amount(answer.max_scroll_rows),
          steps: amount(answer.auto_scroll_loops) || USUAL_STEPS,
          pauseMs,
        }
      : null,
  };
}

export async function fetchDetails(id: Id, config: RemoteConfig): Promise<ListingDetails> {
  const { data: answer } = await CollectionApi.fetchCollectionData(id);
  return answer.data ? readDetails(answer.data, id, config) : NO_DETAILS;
}

export function leafsByItself(position: number, leafing: ListingDetails['leafing']): boolean {
  if (!leafing) return false;
  const { every, times } = leafing;
  if (position === 0 || !every) return position === 0;
  return position % every === 0 && (!times || position < times * every);
}
