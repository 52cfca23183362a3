import { HomeApi } from '@/api/home';
import type { CollectionMini } from '@/api/products';
import { textItem, type KnownCollection, type SearchItem } from './searchItems';

export type SearchSuggestions = {
  /** The first entry is the typed text. */
  recoList: SearchItem[];
  category?: CollectionMini | null;
  related?: CollectionMini[];
};

const MOST_RELATED = 5;

/** The collections that begin with the text come first. They appear again among those that contain it anywhere. */
function localMatches(text: string, collections: KnownCollection[]): CollectionMini[] {
  const wanted = text.trim().toLowerCase();
  const containing = collections.filter(({ lowerName }) => lowerName !== wanted && lowerName.includes(wanted));
  const beginning = containing.filter(({ lowerName }) => lowerName.startsWith(wanted));
  return [...beginning, ...containing].map(({ collection }) => collection);
}

const list = <Entry>(entries: Entry[] | undefined): Entry[] => (Array.isArray(entries) ? entries.filter(Boolean) : []);

async function fetchPredictions(text: string): Promise<SearchItem[]> {
  try {
    const { data: answer } = await HomeApi.getPredictiveSearchRes(text);
    const { queries, collections } = answer.data?.predictiveSearch ?? {};
    return [
      ...list(queries).map((query) => textItem(query.text)),
      ...list(collections).map(({ title, handle }) => ({ name: title, handle, id: title })),
    ].filter(({ name }) => typeof name === 'string' && name !== '');
  } catch {
    return [];
  }
}

const eachNameOnce = (items: SearchItem[]): SearchItem[] => {
  const byName = new Map<string, SearchItem>();
  for (const item of items) if (!byName.has(item.name)) byName.set(item.name, item);
  return [...byName.values()];
};

/** The suggestions for a text. Null for an empty one; only the text itself while the collections haven't loaded. Never rejects. */
export async function getCollectionSuggestions(text: string, collections: KnownCollection[] | null): Promise<SearchSuggestions | null> {
  if (!text.trim()) return null;
  const typed = textItem(text);
  if (!collections) return { recoList: [typed] };
  const matches = localMatches(text, collections);
  return {
    recoList: eachNameOnce([typed, ...(await fetchPredictions(text))]),
    category: matches.find(({ is_category }) => is_category === true) ?? null,
    ...(matches.length > MOST_RELATED && { related: matches.slice(MOST_RELATED, 2 * MOST_RELATED) }),
  };
}

/** Until a changed text has its own suggestions, those of the previous text that contain the new one stay. */
export function suggestionsFor(text: string, previous: { text: string; found: SearchSuggestions } | null): SearchSuggestions {
  if (previous?.text === text) return previous.found;
  const wanted = text.trim().toLowerCase();
  const fits = ({ name }: { name?: string }) => !!name && name !== text && name.toLowerCase().includes(wanted);
  const { recoList = [], category, related } = previous?.found ?? {};
  return {
    recoList: [textItem(text), ...recoList.slice(1).filter(fits)],
    category: category && fits(category) ? category : null,
    related: related?.filter(fits),
  };
}
