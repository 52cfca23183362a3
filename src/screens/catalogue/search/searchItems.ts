import type { CollectionMini } from '@/api/products';
import type { Id } from '@/records';

/** One entry of the search screen's lists. What a collection's own record holds travels along. */
export type SearchItem = {
  name: string;
  /** A tap searches for the name; else it opens the collection. */
  is_search?: boolean;
  /** The collection's `id` can be opened as it is; else its handle tells it. */
  is_related?: boolean;
  handle?: string;
  id?: Id;
};

export const textItem = (name: string): SearchItem => ({ name, is_search: true });

/** A collection whose name is lower-cased once, for every letter that is typed after. */
export type KnownCollection = { lowerName: string; collection: CollectionMini & { name: string } };

export function knownCollections(records: unknown): KnownCollection[] | null {
  if (!Array.isArray(records)) return null;
  return records.flatMap((collection) =>
    typeof collection?.name === 'string' ? [{ lowerName: collection.name.toLowerCase(), collection }] : [],
  );
}
