import { setZennoCashbackPercentage, setZennoPercentage } from '@/config/membership';
import { KEYS } from '@/config/storageKeys';
import { storedStatics } from '@/config/storedStatics';
import { keyValue } from '@/platform/keyValue';
import { store } from '@/store';
import { setZennoPointsAction } from '@/store/actions';

const fraction = (text: string | null) => Number(text) || 0;

/** Sets a percentage from the static content, and stores it for launches that get no such content. */
function takePercent(percent: unknown, set: (fraction: number) => void, key: string) {
  if (typeof percent !== 'number') return;
  set(percent / 100);
  keyValue.set(key, String(percent / 100)).catch(() => undefined);
}

/** Sets the terms of the membership: first the stored percentages, then everything from the static content. */
export async function fetchZennoPoints(): Promise<void> {
  const [discount, cashback] = await keyValue.multiGet([KEYS.ZENNO_PERCENTAGE, KEYS.ZENNO_CASHBACK_PERCENTAGE]);
  setZennoPercentage(fraction(discount));
  setZennoCashbackPercentage(fraction(cashback));

  const content = (await storedStatics())?.zennoPoints;
  if (!content) return;
  const { features, show_locator_on_profile = false, discount_percent, discount_percent_cashback, ...rest } = content;
  store.dispatch(setZennoPointsAction({ ...rest, points: features, show_locator_on_profile }));
  takePercent(discount_percent, setZennoPercentage, KEYS.ZENNO_PERCENTAGE);
  takePercent(discount_percent_cashback, setZennoCashbackPercentage, KEYS.ZENNO_CASHBACK_PERCENTAGE);
}
