import { HomeApi } from '@/api/home';
import type { CollectionMini } from '@/api/products';
import { textItem, type KnownCollection, type SearchItem } from './searchItems';

export type SearchSuggestions = {
  /** Begins with the typed text. */
  recoList: SearchItem[];
  category?: CollectionMini | null;
  related?: CollectionMini[];
};

const MOST_RELATED = 5;

/** Those that begin with the text come first, and once more among those that hold it anywhere. */
function localMatches(text: string, collections: KnownCollection[]): CollectionMini[] {
  const wanted = text.trim().toLowerCase();
  const holding = collections.filter(({ lowerName }) => lowerName !== wanted && lowerName.includes(wanted));
  const beginning = holding.filter(({ lowerName }) => lowerName.startsWith(wanted));
  return [...beginning, ...holding].map(({ collection }) => collection);
}

const list = <Entry>(entries: Entry[] | undefined): Entry[] => (Array.isArray(entries) ? entries.filter(Boolean) : []);

async function askBackend(text: string): Promise<SearchItem[]> {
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

/** What the shopper may be looking for. Null for no text; without known collections the text alone. Never rejects. */
export async function getCollectionSuggestions(text: string, collections: KnownCollection[] | null): Promise<SearchSuggestions | null> {
  if (!text.trim()) return null;
  const typed = textItem(text);
  if (!collections) return { recoList: [typed] };
  const matches = localMatches(text, collections);
  return {
    recoList: eachNameOnce([typed, ...(await askBackend(text))]),
    category: matches.find(({ is_category }) => is_category === true) ?? null,
    ...(matches.length > MOST_RELATED && { related: matches.slice(MOST_RELATED, 2 * MOST_RELATED) }),
  };
}

/** Until a changed text has suggestions of its own, those of the text before stay as far as they hold the new one. */
export function suggestionsFor(text: string, held: { text: string; found: SearchSuggestions } | null): SearchSuggestions {
  if (held?.text === text) return held.found;
  const wanted = text.trim().toLowerCase();
  const fits = ({ name }: { name?: string }) => !!name && name !== text && name.toLowerCase().includes(wanted);
  const { recoList = [], category, related } = held?.found ?? {};
  return {
    recoList: [textItem(text), ...recoList.slice(1).filter(fits)],
    category: category && fits(category) ? category : null,
    related: related?.filter(fits),
  };
}
