import type { AfterSellAnswer, AfterSellOffer } from '@/api/afterSell';
import { getOfferPercentage } from '@/utils/format';

const MINUTE = 60_000;

const endAfter = (minutes: AfterSellAnswer['timeout'], otherwise: number, now: number) => {
  const count = parseInt(String(minutes || otherwise), 10);
  return now + (Number.isNaN(count) ? otherwise : count) * MINUTE;
};

/** Makes an offer of the server's answer, and starts its time. Null if the answer has no list of products. */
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

/** When the offer ends if its card is scratched now: the newer version of the card then restarts the time. */
export const scratchedOfferEnd = (offer: AfterSellOffer, now: number): number => endAfter(offer.timeout_min, 3, now);
