import { startTransition, useDeferredValue, useEffect, useEffectEvent, useState } from 'react';
import { useNewest } from '@/components/async';
import type { KnownCollection } from './searchItems';
import { getCollectionSuggestions, suggestionsFor, type SearchSuggestions } from './suggestions';

/** After the last letter. */
const PAUSE_MS = 1000;

/** Follows the typing, one pause behind. What comes for an older text is dropped. */
export function useSuggestions(text: string, collections: KnownCollection[] | null): SearchSuggestions & { text: string } {
  const [held, hold] = useState<{ text: string; found: SearchSuggestions } | null>(null);
  const ask = useEffectEvent(() => getCollectionSuggestions(text, collections));
  const areCollectionsKnown = collections !== null;
  const begin = useNewest();
  useEffect(() => {
    const isNewest = begin();
    const pause = setTimeout(async () => {
      const found = await ask();
      if (isNewest() && found) startTransition(() => hold({ text, found }));
    }, PAUSE_MS);
    return () => clearTimeout(pause);
  }, [begin, text, areCollectionsKnown]);

  // The letters in the field come first, the list after them.
  const shownText = useDeferredValue(text);
  return { text: shownText, ...suggestionsFor(shownText, held) };
}
