import { useState } from 'react';
import { dataOf, messageOf } from '@/api/answers';
import { OrderApi, type PlaceSuggestion } from '@/api/orders';
import { useNewest } from '@/components/async';
import { showAlert } from '@/utils/toast';

const PAUSE_MS = 300;
const FEWEST_CHARACTERS = 3;
const NONE = { list: [] as PlaceSuggestion[], isBusy: false };

/**
 * Suggests places while an address is typed: one request for each pause in typing, and answers to older requests are
 * ignored. If a request fails, the suggestions close; with a `failureText`, a toast shows it and the earlier ones stay.
 */
export function usePlaceSuggestions(failureText?: string) {
  const [shown, show] = useState(NONE);
  const begin = useNewest();

  const close = () => {
    begin();
    show(NONE);
  };

  const findAddress = async (text: string) => {
    if (text.replaceAll(' ', '').length < FEWEST_CHARACTERS) return close();
    const isNewest = begin();
    await new Promise((resolve) => setTimeout(resolve, PAUSE_MS));
    if (!isNewest()) return;
    show(({ list }) => ({ list, isBusy: true }));
    const answer = await OrderApi.getAddressSuggestions(text).catch(() => null);
    if (!isNewest()) return;
    if (!answer && failureText) {
      showAlert(failureText);
      return show(({ list }) => ({ list, isBusy: false }));
    }
    const list = answer?.data.data;
    show(Array.isArray(list) ? { list, isBusy: false } : NONE);
  };

  /** Undefined if the details couldn't be loaded, or if the shopper has typed on meanwhile. */
  const detailsOf = async ({ place_id }: PlaceSuggestion) => {
    const isNewest = begin();
    show({ list: [], isBusy: true });
    const details = await dataOf(OrderApi.getAddressDetailsFromId(place_id)).catch((error: unknown) => {
      if (isNewest()) showAlert(messageOf(error));
    });
    if (!isNewest()) return undefined;
    show(NONE);
    return details || undefined;
  };

  return { ...shown, findAddress, detailsOf, close };
}
