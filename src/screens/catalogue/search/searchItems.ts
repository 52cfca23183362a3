import type { CollectionMini } from '@/api/products';
import type { Id } from '@/records';

/** One entry of the search page's lists. That of a collection may also have the other fields of its record. */
export type SearchItem = {
  name: string;
  /** True if a tap searches for the name; otherwise it opens the collection. */
  is_search?: boolean;
  /** True if `id` is the collection's id; otherwise the id is looked up by the handle. */
  is_related?: boolean;
  handle?: string;
  id?: Id;
};

export const textItem = (name: string): SearchItem => ({ name, is_search: true });

/** A collection with its name in lower case, so that it isn't converted again for each typed letter. */
export type KnownCollection = { lowerName: string; collection: CollectionMini & { name: string } };

export function knownCollections(records: unknown): KnownCollection[] | null {
  if (!Array.isArray(records)) return null;
  return records.flatMap((collection) => (typeof collection?.name === 'string' ? [{ lowerName: collection.name.toLowerCase(), collection }] : []));
}
