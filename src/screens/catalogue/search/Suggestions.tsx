/*
 * Shows what useSuggestions finds for the typed text, in a fixed order: searches, at most one
 * category, related collections. Picks among the searches and related collections go to onPick,
 * while the category gets no callback.
 */
import { RelatedCollections } from './RelatedCollections';
import { SearchCategoryComp } from './SearchCategoryComp';
import type { KnownCollection, SearchItem } from './searchItems';
import { SearchRecom } from './SearchRecom';
import { useSuggestions } from './useSuggestions';

type SuggestionsProps = {
  text: string;
  /** Null until they have loaded. */
  collections: KnownCollection[] | null;
  showPictures: boolean;
  onPick: (item: SearchItem) => void;
};

/** What is suggested for the typed text: searches, a category and related collections. */
export function Suggestions({ text: typed, collections, showPictures, onPick }: SuggestionsProps) {
  // The rows are highlighted with the text that the hook returns along with the list, not with the
  // prop directly.
  const { text, recoList, category, related } = useSuggestions(typed, collections);
  // The category's id as key makes React build a new component for another category, so no state
  // is carried over.
  return (
    <>
      <SearchRecom searchText={text} recomSearches={recoList} onSearch={onPick} />
      {category && <SearchCategoryComp key={category.id} item={category} />}
      {!!related?.length && <RelatedCollections relatedCollections={related} isImageMode={showPictures} relatedCollectionsSearchPress={onPick} />}
    </>
  );
}
