import type { HomeStatics } from '@/config/homeStatics';
import type { CartItem } from '@/records';
import type { AppliedGiftCard } from '@/records/purchase';
import { skuOf, sum, unitPriceOf } from './lineValues';

export type GiftCardConfig = Partial<NonNullable<HomeStatics['gift_card_config']>> | null | undefined;

/** `discountReducedPrice` is the price of one unit after the coupon. */
type PayableLine = CartItem & { discountReducedPrice?: number };

const startsWithAny = (text: string, prefixes: string[] | undefined) => !!prefixes?.some((prefix) => text.startsWith(prefix));

/** A gift card's category, which says what pieces it can pay for. Undefined if the number isn't one of the shop's gift cards. */
export const categoryOf = (code: string, config: GiftCardConfig) =>
  Object.values(config?.categories ?? {}).find(({ gift_card_patterns }) => startsWithAny(code, gift_card_patterns));

/** The most that a gift card can pay for these lines: one unit of each line that its category allows. */
export function calculateMaxRedeemable(code: string, lines: PayableLine[], cap: number, config: GiftCardConfig): number {
  const allowed = categoryOf(code, config)?.skus;
  const payable = lines.filter((line) => startsWithAny(skuOf(line), allowed) && !startsWithAny(skuOf(line), config?.banned_skus));
  const worth = sum(payable, (line) => Math.trunc(line.discountReducedPrice || unitPriceOf(line)));
  return Math.min(cap, worth);
}

/** Whether a gift card can't be combined with a coupon. */
export const isRestrictedGiftCard = (code: string, config: GiftCardConfig): boolean => startsWithAny(code, config?.discount_restricted_gift_cards);

/** Not in use. Spreads `amount` over the cards, in their order. Cards that pay nothing are left out. */
export function cardsPaying(cards: AppliedGiftCard[], amount: number): AppliedGiftCard[] {
  return cards
    .map((card, at) => ({ ...card, amount: Math.min(card.amount, amount - sum(cards.slice(0, at), (earlier) => earlier.amount)) }))
    .filter((card) => card.amount > 0);
}
