import { startTransition, useDeferredValue, useEffect, useEffectEvent, useState } from 'react';
import { useNewest } from '@/components/async';
import type { KnownCollection } from './searchItems';
import { getCollectionSuggestions, suggestionsFor, type SearchSuggestions } from './suggestions';

/** How long to wait after the last letter. */
const PAUSE_MS = 1000;

/** Loads suggestions when the shopper pauses in typing. Answers for an older text are ignored. */
export function useSuggestions(text: string, collections: KnownCollection[] | null): SearchSuggestions & { text: string } {
  const [latest, setLatest] = useState<{ text: string; found: SearchSuggestions } | null>(null);
  const load = useEffectEvent(() => getCollectionSuggestions(text, collections));
  const areCollectionsKnown = collections !== null;
  const begin = useNewest();
  useEffect(() => {
    const isNewest = begin();
    const pause = setTimeout(async () => {
      const found = await load();
      if (isNewest() && found) startTransition(() => setLatest({ text, found }));
    }, PAUSE_MS);
    return () => clearTimeout(pause);
  }, [begin, text, areCollectionsKnown]);

  // Deferred, so that a new letter appears in the field before the list changes.
  const shownText = useDeferredValue(text);
  return { text: shownText, ...suggestionsFor(shownText, latest) };
}
