/*
 * Joins the store searches, the request for all stores and the place suggestions into the one
 * object that the screen draws from. Typing only looks up suggestions; a search starts on check,
 * on picking a suggestion or on asking for the device's position. The value of shown then decides
 * whether found stores or all stores are listed.
 */
import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import { addPageOpenAnalytics } from '@/analytics/reports';
import { dataOf, Refusal } from '@/api/answers';
import type { PlaceSuggestion } from '@/api/orders';
import { UserApi } from '@/api/user';
import { useLoaded } from '@/components/async';
import { usePlaceSuggestions } from '@/features/addresses/usePlaceSuggestions';
import type { RouteParamList } from '@/navigation/routes';
import { useHeld } from '@/utils/holder';
import { showAlert } from '@/utils/toast';
import { moveItemToTop, nearestFirst, queryOfPlace, queryOfText, storesIn } from './storeRules';
import { createStoreSearch } from './storeSearch';

const getStores = () =>
  dataOf(UserApi.getStores(), [])
    .then(storesIn)
    .catch((error: unknown) => {
      // A Refusal gets no message here. Either way the error is thrown on, so that the loader sees
      // the failure.
      if (!(error instanceof Refusal)) showAlert('Unable to fetch the stores. Please try again...');
      throw error;
    });

export function useStoreLocator({ data }: NonNullable<RouteParamList['StoreLocator']>) {
  // Created once per mounted screen, so a later change of data does not restart it. A link with
  // data begins with all stores.
  const [searches] = useState(() => createStoreSearch(!!data));
  const { shown, isBusy } = useHeld(searches.state);
  const all = useLoaded(shown === 'all' ? 'all' : null, getStores);
  const places = usePlaceSuggestions('Unable to fetch the locations. Please try again...');
  const [text, setText] = useState('');

  // Closing counts as a newer search, so answers still on their way are ignored after the screen
  // has gone.
  useEffect(() => {
    addPageOpenAnalytics('StoreLocator');
    searches.open();
    return searches.close;
  }, [searches]);

  const endTyping = () => {
    Keyboard.dismiss();
    places.close();
  };
  const handleLocateMePress = () => {
    endTyping();
    searches.locate();
  };
  const found = Array.isArray(shown) ? shown : undefined;

  return {
    text,
    isBusy: isBusy || places.isBusy,
    suggestions: places.list,
    closeSuggestions: places.close,
    /** How many stores the last search found, while they are listed. */
    count: found?.length,
    stores: found ?? (all.data && nearestFirst(moveItemToTop(all.data, data?.location_id))),
    /** The request for all stores, while the list shows them. */
    all: shown === 'all' ? all : undefined,
    /** Nothing is listed yet: the first search is running, or the shopper hasn't allowed the position. */
    isUnsearched: shown === 'nothing',
    isSearching: isBusy,
    handleLocateMePress,
    type(typed: string) {
      setText(typed);
      places.findAddress(typed);
    },
    check() {
      // An empty field means a search by position.
      if (!text) return handleLocateMePress();
      endTyping();
      searches.search(queryOfText(text));
    },
    // Without details no search starts and the list stays. Otherwise the last known device
    // position is sent along with the place.
    async handlePress(suggestion: PlaceSuggestion) {
      Keyboard.dismiss();
      setText(suggestion.description ?? '');
      const place = await places.detailsOf(suggestion);
      if (place) searches.search(queryOfPlace(place, searches.device()));
    },
  };
}

export type StoreLocator = ReturnType<typeof useStoreLocator>;
