/*
 * Shows the parts of the search page one by one, with fixed texts, collections and pictures in
 * place of search results. `Stateful` holds what a user changes, the typed text or the chosen
 * chip, and passes it back in as props, so those stories respond to input. The other callbacks do
 * nothing, so a press on a suggestion or a collection leads nowhere. `Inset` adds the page's
 * margins around parts that are shown without the page.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { FilterBy } from '@/screens/catalogue/search/FilterBy';
import { NoResultSearch } from '@/screens/catalogue/search/NoResultSearch';
import { RecentSearchesBlock } from '@/screens/catalogue/search/RecentSearchesBlock';
import { RelatedCollections } from '@/screens/catalogue/search/RelatedCollections';
import { SearchInput } from '@/screens/catalogue/search/SearchInput';
import { textItem } from '@/screens/catalogue/search/searchItems';
import { SearchRecom } from '@/screens/catalogue/search/SearchRecom';
import { TrendingSearchesBlock } from '@/screens/catalogue/search/TrendingSearchesBlock';
import { samplePicture } from '../pictures';
import { Stateful, type Stories } from '../story';

/**
 * One handler for every action that would leave the story. It ignores its arguments, so it fits
 * callbacks of different shapes.
 */
const nothing = () => undefined;
/** The margins of the search page. */
const Inset = ({ children }: { children: ReactNode }) => <View style={{ gap: 20, paddingHorizontal: 20 }}>{children}</View>;

/**
 * Serves both as collection names and as search suggestions. The last name is long, to show how a
 * chip or a row copes with it.
 */
const NAMES = ['Rings', 'Toe Rings', 'Ring Boxes', 'Rings for Him', 'A Collection of Rings With a Long Name'];
/**
 * The position doubles as the id. The collection at position 2, 'Ring Boxes', gets no picture, so
 * the picture mode also shows what happens without one.
 */
const collections = NAMES.map((name, id) => ({ id, name, image_url: id === 2 ? undefined : samplePicture(200, 200) }));
const tops = ['Mangalsutras', 'Men’s', 'Rings', 'Evil eye'].map((name) => ({ name, img: samplePicture(80, 80, '#F4E7D8') }));
/**
 * The title holds a line break, so it is meant to run over two lines.
 */
const banner = { title: '14K & 18K\nGold Jewellery', sub_title: 'NEW DESIGNS', image_url: samplePicture(600, 120) };

/**
 * 'RING (' differs in case from the suggestions and has an unclosed bracket, which would throw if
 * it were used unescaped as a regular expression. The chip story names its type as `string |
 * null`, because from the initial text alone it would be plain string, with no room for a state
 * where no chip is chosen.
 */
export const search: Stories = {
  SearchInput: {
    'with a text, with none': (
      <Stateful initial="rings">
        {(text, change) => (
          <SearchInput text={text} onChangeText={change} onSubmitEditing={nothing} onBack={nothing} onOpenVoice={nothing} autoFocus={false} />
        )}
      </Stateful>
    ),
    'alone, without the microphone': (
      <Stateful initial="">
        {(text, change) => (
          <SearchInput
            text={text}
            onChangeText={change}
            onSubmitEditing={nothing}
            onBack={nothing}
            onOpenVoice={nothing}
            autoFocus={false}
            showBack={false}
            showMic={false}
          />
        )}
      </Stateful>
    ),
  },
  SearchRecom: {
    'the text stands out': (
      <SearchRecom searchText="RING (" recomSearches={['ring (', 'Toe Ring (silver)', ...NAMES].map(textItem)} onSearch={nothing} />
    ),
  },
  FilterBy: {
    'one chip chosen': (
      <Stateful<string | null> initial="14K Gold">
        {(chosen, choose) => (
          <Inset>
            <FilterBy
              searchText="Rings"
              filterBy="metal"
              filterByData={['Silver', '14K Gold', '18K Gold', 'Oxidised Silver']}
              selectedChip={chosen}
              setSelectedChip={choose}
              onPress={nothing}
            />
          </Inset>
        )}
      </Stateful>
    ),
  },
  RelatedCollections: {
    chips: <RelatedCollections relatedCollections={collections} isImageMode={false} relatedCollectionsSearchPress={nothing} />,
    pictures: <RelatedCollections relatedCollections={collections} isImageMode relatedCollectionsSearchPress={nothing} />,
  },
  RecentSearchesBlock: {
    'more than fit': (
      <Inset>
        <RecentSearchesBlock items={NAMES.map(textItem)} onPress={nothing} onForget={nothing} />
      </Inset>
    ),
  },
  TrendingSearchesBlock: {
    'all of it': (
      <Inset>
        <TrendingSearchesBlock trending={['Evil eye', 'Jhumkas', 'Kada for men']} topSearches={tops} trendingBannerData={banner} onPress={nothing} />
      </Inset>
    ),
  },
  NoResultSearch: {
    'a long text': <NoResultSearch searchtext="a very long text that nobody has ever found a piece of jewellery for" />,
  },
};
