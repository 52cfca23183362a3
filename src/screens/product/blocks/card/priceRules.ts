import type { RemoteConfig } from '@/config/remoteConfig';
import { percentOff } from '@/features/cards/prices';
import type { ProductMini } from '@/records';
import type { Amount } from '../records';

/** The discount in percent, rounded down so that it never promises too much; 0 if there is none. */
export const calculatePercent = (mrp: Amount | undefined, price: Amount): number =>
  Number.isFinite(Number(price)) ? Math.max(0, Math.floor(percentOff(price, mrp))) : 0;

type Switches = Pick<RemoteConfig, 'show_gold_percent_off' | 'show_silver_percent_off'>;

/** The percent on the discount badge; 0 for no badge. */
export function badgePercent(product: ProductMini | null | undefined, mrp: Amount | undefined, price: Amount, remote: Switches): number {
  const isOn = (product?.jewellery_type === 'gold' ? remote.show_gold_percent_off : remote.show_silver_percent_off) === 'yes';
  return isOn && product?.product_type !== 'Anklets' ? calculatePercent(mrp, price) : 0;
}
