import type { HomeStatics } from '@/config/homeStatics';
import type { CartItem } from '@/records';
import type { AppliedGiftCard } from '@/records/purchase';
import { skuOf, sum, unitPriceOf } from './lineValues';

export type GiftCardConfig = Partial<NonNullable<HomeStatics['gift_card_config']>> | null | undefined;

/** `discountReducedPrice` is a unit's price after the coupon. */
type PayableLine = CartItem & { discountReducedPrice?: number };

const beginsWithOne = (text: string, prefixes: string[] | undefined) => !!prefixes?.some((prefix) => text.startsWith(prefix));

/** The kind of a card says which pieces it pays for. A number of no kind is no card of ours. */
export const categoryOf = (code: string, config: GiftCardConfig) =>
  Object.values(config?.categories ?? {}).find(({ gift_card_patterns }) => beginsWithOne(code, gift_card_patterns));

/** The most that one card pays of these lines: one unit of each that it is good for. */
export function calculateMaxRedeemable(code: string, lines: PayableLine[], cap: number, config: GiftCardConfig): number {
  const goodFor = categoryOf(code, config)?.skus;
  const payable = lines.filter((line) => beginsWithOne(skuOf(line), goodFor) && !beginsWithOne(skuOf(line), config?.banned_skus));
  const worth = sum(payable, (line) => Math.trunc(line.discountReducedPrice || unitPriceOf(line)));
  return Math.min(cap, worth);
}

/** Such a card can't be combined with a coupon. */
export const isRestrictedGiftCard = (code: string, config: GiftCardConfig): boolean => beginsWithOne(code, config?.discount_restricted_gift_cards);

/** The cards as the order names them: in their order, each charged until `amount` is reached. */
export function cardsPaying(cards: AppliedGiftCard[], amount: number): AppliedGiftCard[] {
  return cards
    .map((card, at) => ({ ...card, amount: Math.min(card.amount, amount - sum(cards.slice(0, at), (earlier) => earlier.amount)) }))
    .filter((card) => card.amount > 0);
}
