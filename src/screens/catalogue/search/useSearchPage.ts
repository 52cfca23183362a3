import { useEffect, useEffectEvent, useLayoutEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import { GOOGLE_EVENT, MO_ENGAGE_EVENT, sendGenericEvent } from '@/analytics/events';
import { addPageOpenAnalytics } from '@/analytics/reports';
import { messageOf } from '@/api/answers';
import { CollectionApi } from '@/api/products';
import { useNewest } from '@/components/async';
import { useScreenFocus } from '@/components/useScreenFocus';
import { useGo } from '@/navigation/go';
import type { ScreenProps } from '@/navigation/routes';
import { backButton } from '@/platform/backButton';
import type { Id } from '@/records';
import { showAlert } from '@/utils/toast';
import { textItem, type SearchItem } from './searchItems';
import { useResults } from './useResults';
import { useStartContent } from './useStartContent';

export type SearchScreen = ScreenProps<'SearchPage'>;

/** Rejects when the shop doesn't know the collection or doesn't answer. */
async function findCollection({ id, is_related, handle = '' }: SearchItem): Promise<Id> {
  if (is_related && id) return id;
  const { data: answer } = await CollectionApi.fetchIdFromHandle({ handle });
  if (!answer.data?.id) throw new Error('No such collection');
  return answer.data.id;
}

const textOf = (data: unknown) => (typeof data === 'string' ? data.trim() : '');

/** The text in the search field, and what each action of the shopper does. */
export function useSearchPage({ route }: SearchScreen) {
  const go = useGo();
  const { params } = route;
  const [text, setText] = useState(() => textOf(params?.data));
  const [openedWith, setOpenedWith] = useState(params);
  if (openedWith !== params) {
    setOpenedWith(params);
    setText(textOf(params?.data) || text);
  }
  const [wantsKeyboard, setWantsKeyboard] = useState(!text);
  const content = useStartContent();
  const results = useResults();
  /** Called at every action of the shopper, so that a collection that is still being looked up no longer opens. */
  const takeStep = useNewest();

  const openCollection = (item: SearchItem) => {
    const isLastStep = takeStep();
    findCollection(item).then(
      (id) => isLastStep() && go.push('CollectionProductPage', { data: { id, displayTitle: item.name, isSearchPage: true } }),
      (error: unknown) => isLastStep() && showAlert(messageOf(error)),
    );
  };

  const follow = (item: SearchItem) => {
    Keyboard.dismiss();
    content.remember(item);
    sendGenericEvent([GOOGLE_EVENT, MO_ENGAGE_EVENT], 'SearchTextClick', { searchQuery: item.name });
    if (item.is_search) {
      takeStep();
      results.search(item.name);
    } else {
      openCollection(item);
    }
  };
  /** Handles whatever the shopper picks, types or says. */
  const handleClickSearch = (item: SearchItem) => {
    if (item.is_search) setText(item.name);
    follow(item);
  };

  /** Returns from the results to the text, then from the text to the screen before. */
  const handleBack = (isLeaving = false) => {
    takeStep();
    setWantsKeyboard(!isLeaving);
    if (results.isBegun()) results.clear();
    else go.back();
  };

  useEffect(() => addPageOpenAnalytics('SearchPage'), []);

  // Runs before the first paint, so that a page opened by voice search is never seen without its search.
  const searchFor = useEffectEvent((requested: string) => follow(textItem(requested)));
  useLayoutEffect(() => {
    const requested = textOf(params?.data);
    if (requested) searchFor(requested);
  }, [params]);

  const isSeen = useScreenFocus();
  const isSearched = results.status !== 'none';
  const onBackButton = useEffectEvent(() => {
    handleBack();
    return true;
  });
  useEffect(() => (isSeen && isSearched ? backButton.on(onBackButton) : undefined), [isSeen, isSearched]);

  return {
    text,
    wantsKeyboard,
    isSeen,
    content,
    results,
    handleClickSearch,
    handleBack,
    type(next: string) {
      takeStep();
      setText(next);
      results.clear();
    },
    submit() {
      if (text.trim()) handleClickSearch(textItem(text.trim()));
    },
  };
}
