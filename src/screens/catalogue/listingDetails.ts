import { CollectionApi } from '@/api/products';
import type { RemoteConfig } from '@/config/remoteConfig';
import type { Id } from '@/records';

/** What a collection's details say about its listing. */
export type ListingDetails = {
  cover: string | null;
  count: number;
  /** Pictures of badges, shown under the last products. */
  badges: string[];
  quickFilters: unknown;
  /** After how many products the server's sections are shown; 0 for no sections. */
  sectionAfter: number;
  /** Which cards scroll through their pictures by themselves. */
  autoScroll: AutoScroll | null;
};

type AutoScroll = {
  /** The distance from one such card to the next, in cells. */
  every: number;
  /** How many cards do so; 0 for no limit. */
  times: number;
  /** How often one card changes its picture. */
  steps: number;
  pauseMs: number;
};

const USUAL_STEPS = 3;

export const NO_DETAILS: ListingDetails = { cover: null, count: 0, badges: [], quickFilters: [], sectionAfter: 0, autoScroll: null };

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
    autoScroll: pauseMs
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

export function scrollsByItself(position: number, autoScroll: ListingDetails['autoScroll']): boolean {
  if (!autoScroll) return false;
  const { every, times } = autoScroll;
  if (position === 0 || !every) return position === 0;
  return position % every === 0 && (!times || position < times * every);
}
