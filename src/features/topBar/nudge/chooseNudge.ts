import { ProductApi } from '@/api/products';
import { CommonStateData } from '@/config/commonState';
import { HomeStaticsData } from '@/config/homeStatics';
import { getCurrentRemoteConfig } from '@/config/remoteConfig';
import type { CartItem } from '@/records';
import { store } from '@/store';

export type Nudge = 'runningLow' | 'waiting' | 'goldIsLow';

function isSwitchedOn(): boolean {
  const remote = getCurrentRemoteConfig().show_cart_nudge;
  return remote === 'default' ? HomeStaticsData.fetch().show_cart_nudge !== false : remote !== 'no';
}

/** Checks the lines one after another, up to the first that runs low. */
async function isRunningLow(lines: CartItem[]): Promise<boolean> {
  for (const { id, variant, default_variant_id, quantity } of lines) {
    const variant_id = variant?.id ?? default_variant_id;
    if (!variant_id) continue;
    const stock = (await ProductApi.checkStock({ id, variant_id, quantity })).data?.data;
    if ((stock?.active_quantity ?? Infinity) < (stock?.hurryup_count ?? -Infinity)) return true;
  }
  return false;
}

/** Chooses the reminder for these cart lines; null for none. Rejects when their stock can't be loaded. */
export async function chooseNudge(lines: CartItem[]): Promise<Nudge | null> {
  if (!isSwitchedOn() || CommonStateData.fetchKey('cartNudgeClosed') || lines.length === 0) return null;
  const isLow = await isRunningLow(lines);
  if (store.getState().goldPrice.isGoldLowPrice && lines.some((line) => line.jewellery_type === 'gold')) return 'goldIsLow';
  return isLow ? 'runningLow' : 'waiting';
}
