/*
 * Loads a product's options when the sheet opens, keeps the current choice with its surcharge, and
 * turns the result into a purchase. Every change of choice goes through `updatePrice`, which skips
 * the request when all options are default and otherwise shows the choice at once and fills in the
 * price later. Opening the sheet and each price update take a token from the same `begin`, and an
 * answer is used only if its token is still the newest.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { Refusal } from '@/api/answers';
import type { MtoGroup } from '@/api/personalisation';
import { ProductApi } from '@/api/products';
import { useNewest } from '@/components/async';
import { showAlert, showNativeAlert } from '@/utils/toast';
import { pagePrice, usePage, type PageState } from '../page';
import { areAllSelectedOptionsDefault, initializeOptions, inSize, mtoConfigOf, NO_EXTRA, pageSize, type Choice, type Extra } from './choice';

/**
 * Turns each way of failing into a `Refusal` with a text for the shopper: a failed request, an
 * answer without a list, and an empty list. On success the page's size is marked as the default
 * before anything is selected.
 */
async function fetchGroups(state: PageState): Promise<MtoGroup[]> {
  const { data: answer } = await ProductApi.getMtoOptions(state.product.id).catch(() => Promise.reject(new Refusal('Something went wrong..')));
  if (!Array.isArray(answer.data)) throw new Refusal(answer.message || 'Something went wrong');
  if (answer.data.length === 0) throw new Refusal('No customization options available');
  return inSize(answer.data, pageSize(state));
}

async function fetchExtra({ product, info }: PageState, choice: Choice): Promise<Extra> {
  const request = ProductApi.getMtoPrice({ ...choice, id: product.id, default_metal: String(info.mto_customization?.['Choice of Metal'] ?? '') });
  const { data: answer } = await request.catch(() => Promise.reject(new Refusal('Unable to fetch the price')));
  const price = answer.data?.additional_price;
  // Only a real number is accepted, so a missing price is an error and not a surcharge of 0. The
  // compare-at difference is less strict and falls back to 0.
  if (typeof price !== 'number') throw new Refusal(answer.message || 'Unable to fetch the price. please try again');
  return { price, compareAt: Number(answer.data?.additional_compare_at_price) || 0 };
}

/** While the price is loading, `extra` is still that of the previous choice. The price is unknown if the request failed. */
type Customisation = { groups: MtoGroup[]; choice: Choice; extra: Extra; price: 'known' | 'loading' | 'unknown' };

/**
 * The price is "unknown" when some group has options but no default one, since the first option is
 * then selected and may cost extra. For an empty list it is "known".
 */
function defaultCustomisation(groups: MtoGroup[]): Customisation {
  const choice = initializeOptions(groups);
  return { groups, choice, extra: NO_EXTRA, price: areAllSelectedOptionsDefault(groups, choice) ? 'known' : 'unknown' };
}

/** The options chosen in the open sheet, and their price. Answers for an older choice are ignored, as is any after the sheet has closed. */
export function useCustomisation() {
  const page = usePage();
  const [customisation, setCustomisation] = useState(() => defaultCustomisation([]));
  const begin = useNewest();
  const { groups, choice } = customisation;

  async function updatePrice(among: MtoGroup[], chosen: Choice): Promise<Extra | null> {
    const isNewest = begin();
    const isDefault = areAllSelectedOptionsDefault(among, chosen);
    // The groups are stored along with the choice because on the first call they aren't in the
    // state yet.
    if (!isDefault) setCustomisation(({ extra }) => ({ groups: among, choice: chosen, extra, price: 'loading' }));
    const answer = isDefault ? NO_EXTRA : await fetchExtra(page.get(), chosen).catch((error: Error) => error);
    if (!isNewest()) return null;
    if (answer instanceof Error) {
      showAlert(answer.message);
      // After a failed request the selection goes back to the starting options, so the sheet
      // doesn't show a choice next to a price that isn't its own.
      setCustomisation(defaultCustomisation(among));
      return null;
    }
    setCustomisation({ groups: among, choice: chosen, extra: answer, price: 'known' });
    return answer;
  }

  // An effect event, so the loading effect can call the latest `updatePrice` without depending on
  // it and fetching the groups again on each render.
  const init = useEffectEvent((loaded: MtoGroup[]) => void updatePrice(loaded, initializeOptions(loaded)));
  useEffect(() => {
    const isOpen = begin();
    fetchGroups(page.get()).then(
      (loaded) => isOpen() && init(loaded),
      (error: Error) => {
        if (!isOpen()) return;
        page.closeSheet();
        showAlert(error.message);
      },
    );
  }, [page, begin]);

  async function handleConfirm(): Promise<void> {
    if (Object.keys(choice).length === 0) return showNativeAlert('Please select an option');
    // A price still unknown is requested once more here. Null means that the request failed or was
    // overtaken, and the order stops; a surcharge of zero is still an object and passes.
    const extra = customisation.price === 'known' ? customisation.extra : await updatePrice(groups, choice);
    if (!extra) return;
    const state = page.get();
    // A sold-out product is made to order even with its default options.
    const isInStock = areAllSelectedOptionsDefault(groups, choice) && !state.stock.isOut;
    page.closeSheet();
    page.buyNow(isInStock ? { forced: true } : { mto: mtoConfigOf(choice, pagePrice(state), Number(state.variant.compare_at_price) || 0, extra) });
  }

  return { ...customisation, handleOptionSelect: (type: string, value: string) => updatePrice(groups, { ...choice, [type]: value }), handleConfirm };
}
