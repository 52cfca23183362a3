import type { AfterSellAnswer, AfterSellOffer } from '@/api/afterSell';
import { getOfferPercentage } from '@/utils/format';

const MINUTE = 60_000;

const endAfter = (minutes: AfterSellAnswer['timeout'], otherwise: number, now: number) => {
  const count = parseInt(String(minutes || otherwise), 10);
  return now + (Number.isNaN(count) ? otherwise : count) * MINUTE;
};

/** Starts the offer's time. An answer without a list of products is no offer. */
export function offerOf(answer: AfterSellAnswer | null | undefined, now: number): AfterSellOffer | null {
  if (!Array.isArray(answer?.products)) return null;
  return {
    ...answer,
    timeout: endAfter(answer.timeout, 1, now),
    timeout_min: answer.timeout,
    products: answer.products.map((product) => ({
      ...product,
      afterSellItem: true,
      offPerc: getOfferPercentage(product.price, product.compare_at_price),
    })),
  };
}

/** The newer card starts the time anew when it is scratched. */
export const scratchedOfferEnd = (offer: AfterSellOffer, now: number): number => endAfter(offer.timeout_min, 3, now);
