import { useState } from 'react';
import { dataOf, messageOf } from '@/api/answers';
import { OrderApi, type PlaceSuggestion } from '@/api/orders';
import { useNewest } from '@/components/async';
import { showAlert } from '@/utils/toast';

const PAUSE_MS = 300;
const FEWEST_CHARACTERS = 3;
const NONE = { list: [] as PlaceSuggestion[], isBusy: false };

/**
 * Places for a typed text: one request for each pause, and only the answer to the last keystroke or pick counts.
 * When they can't be had they close in silence; given a `failureText`, that is told and the earlier ones stay.
 */
export function usePlaceSuggestions(failureText?: string) {
  const [shown, show] = useState(NONE);
  const takeTurn = useNewest();

  const close = () => {
    takeTurn();
    show(NONE);
  };

  const findAddress = async (text: string) => {
    if (text.replaceAll(' ', '').length < FEWEST_CHARACTERS) return close();
    const isLatest = takeTurn();
    await new Promise((resolve) => setTimeout(resolve, PAUSE_MS));
    if (!isLatest()) return;
    show(({ list }) => ({ list, isBusy: true }));
    const answer = await OrderApi.getAddressSuggestions(text).catch(() => null);
    if (!isLatest()) return;
    if (!answer && failureText) {
      showAlert(failureText);
      return show(({ list }) => ({ list, isBusy: false }));
    }
    const list = answer?.data.data;
    show(Array.isArray(list) ? { list, isBusy: false } : NONE);
  };

  /** Nothing when the details didn't come, or the shopper has typed on. */
  const detailsOf = async ({ place_id }: PlaceSuggestion) => {
    const isLatest = takeTurn();
    show({ list: [], isBusy: true });
    const details = await dataOf(OrderApi.getAddressDetailsFromId(place_id)).catch((error: unknown) => {
      if (isLatest()) showAlert(messageOf(error));
    });
    if (!isLatest()) return undefined;
    show(NONE);
    return details || undefined;
  };

  return { ...shown, findAddress, detailsOf, close };
}
