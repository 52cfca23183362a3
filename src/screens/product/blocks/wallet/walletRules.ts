import type { WalletBestPrice, WalletOffer } from '@/api/productPage';
import type { Amount } from '../records';

export const isPositive = (amount: Amount | undefined) => Number(amount) > 0;

/** 0 counts as an amount, as the wallet may pay for everything. */
export const isGiven = (amount: Amount | undefined) => amount !== null && amount !== '' && Number.isFinite(Number(amount));

/** What a "Get It For" strip shows: the price, and the extra discount on its badge. */
export type Deal = { price: number; extraOff: number };

/** Null without a price, as "Get It For ₹0" would be a false promise. */
export function bestDeal(config?: WalletBestPrice | null): Deal | null {
  const price = [config?.steal_the_deal_price, config?.final_price].find(isGiven);
  return price === undefined ? null : { price: Math.max(0, Number(price)), extraOff: Number(config?.extra_off) || 0 };
}

export function rechargeDeal(config: WalletOffer | null | undefined, fullPrice: number): Deal | null {
  if (!isGiven(config?.effective_price)) return null;
  const price = Math.max(0, Number(config?.effective_price));
  return { price, extraOff: Math.max(0, fullPrice - price) };
}

/** Says what the shopper must still apply in the cart herself; "" if nothing. */
export function cartNote({ discount_coupon_amount, primary_wallet_used }: WalletBestPrice): string {
  const added = [isPositive(discount_coupon_amount) && 'Discount coupon', isPositive(primary_wallet_used) && 'RUVO Cash'].filter(Boolean);
  return added.length ? `${added.join(' & ')} can be added at cart` : '';
}
