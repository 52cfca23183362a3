/*
 * Manages what is being made to order: the option groups, the selected values and the added cost.
 * The groups are fetched once on mounting and then passed to `updatePrice`, the one path by which
 * a selection gets its price. A selection equal to the defaults costs nothing extra and needs no
 * request. Confirming either buys the page's variant as it is or sends along a description of the
 * custom make.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { Refusal } from '@/api/answers';
import type { MtoGroup } from '@/api/personalisation';
import { ProductApi } from '@/api/products';
import { useNewest } from '@/components/async';
import { showAlert, showNativeAlert } from '@/utils/toast';
import { pagePrice, usePage, type PageState } from '../page';
import { areAllSelectedOptionsDefault, initializeOptions, inSize, mtoConfigOf, NO_EXTRA, pageSize, type Choice, type Extra } from './choice';

async function fetchGroups(state: PageState): Promise<MtoGroup[]> {
  const { data: answer } = await ProductApi.getMtoOptions(state.product.id).catch(() => Promise.reject(new Refusal('Something went wrong..')));
  if (!Array.isArray(answer.data)) throw new Refusal(answer.message || 'Something went wrong');
  if (answer.data.length === 0) throw new Refusal('No customization options available');
  return inSize(answer.data, pageSize(state));
}

/**
 * Sends the selected values under their group types, together with the product's id and its
 * standard metal, or an empty string if the product names none. The result is the difference from
 * the product's price, not a full price.
 */
async function fetchExtra({ product, info }: PageState, choice: Choice): Promise<Extra> {
  const request = ProductApi.getMtoPrice({ ...choice, id: product.id, default_metal: String(info.mto_customization?.['Choice of Metal'] ?? '') });
  const { data: answer } = await request.catch(() => Promise.reject(new Refusal('Unable to fetch the price')));
  const price = answer.data?.additional_price;
  if (typeof price !== 'number') throw new Refusal(answer.message || 'Unable to fetch the price. please try again');
  return { price, compareAt: Number(answer.data?.additional_compare_at_price) || 0 };
}

/** While a price is `asked` for, `extra` is still the former choice's; when it is `unknown`, the request failed. */
type Make = { groups: MtoGroup[]; choice: Choice; extra: Extra; price: 'known' | 'asked' | 'unknown' };

/**
 * Also serves as the state to return to after an error. If the starting options aren't all
 * defaults, the price is marked "unknown", which makes `handleConfirm` ask for it before buying.
 */
function usualMake(groups: MtoGroup[]): Make {
  const choice = initializeOptions(groups);
  return { groups, choice, extra: NO_EXTRA, price: areAllSelectedOptionsDefault(groups, choice) ? 'known' : 'unknown' };
}

/** The choice in the open sheet and its price. Only the answer for the newest choice counts, and none once the sheet is closed. */
export function useMake() {
  const page = usePage();
  const [make, setMake] = useState(() => usualMake([]));
  const begin = useNewest();
  const { groups, choice } = make;

  async function updatePrice(among: MtoGroup[], chosen: Choice): Promise<Extra | null> {
    // Taken before the request so that a later selection makes this one outdated. If 18k is
    // pressed and then 14k, a late answer for 18k is dropped without an alert or a change of
    // state.
    const isNewest = begin();
    const isUsual = areAllSelectedOptionsDefault(among, chosen);
    if (!isUsual) setMake(({ extra }) => ({ groups: among, choice: chosen, extra, price: 'asked' }));
    // The error is caught as a value so that the check for a newer selection comes first, for
    // failures as well as for prices.
    const answer = isUsual ? NO_EXTRA : await fetchExtra(page.get(), chosen).catch((error: Error) => error);
    if (!isNewest()) return null;
    if (answer instanceof Error) {
      showAlert(answer.message);
      setMake(usualMake(among));
      return null;
    }
    setMake({ groups: among, choice: chosen, extra: answer, price: 'known' });
    return answer;
  }

  const init = useEffectEvent((loaded: MtoGroup[]) => void updatePrice(loaded, initializeOptions(loaded)));
  useEffect(() => {
    // Guards both outcomes of loading, so a list or an error that arrives too late neither selects
    // options nor closes the sheet.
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
    // The choice has no keys until the groups are loaded, or if none of them has options.
    if (Object.keys(choice).length === 0) return showNativeAlert('Please select an option');
    const extra = make.price === 'known' ? make.extra : await updatePrice(groups, choice);
    if (!extra) return;
    // Read after the wait for the price, so that the stock and the base price are taken from the
    // page as it is when the order is made.
    const state = page.get();
    // What is sold out is made to order in its usual make too.
    const isFromShelf = areAllSelectedOptionsDefault(groups, choice) && !state.stock.isOut;
    page.closeSheet();
    page.buyNow(isFromShelf ? { forced: true } : { mto: mtoConfigOf(choice, pagePrice(state), Number(state.variant.compare_at_price) || 0, extra) });
  }

  // Replaces one group's value and keeps the rest: with size 10 and metal 14k, selecting 18k
  // prices size 10 in 18k.
  return { ...make, handleOptionSelect: (type: string, value: string) => updatePrice(groups, { ...choice, [type]: value }), handleConfirm };
}
