import { useEffect, useState } from 'react';
import { useStatics } from '@/config/homeStatics';
import { useZennoCashbackPercentage, useZennoPercentage } from '@/config/membership';
import { savingsOf } from '@/features/bill/billRows';
import type { AppliedGiftCard } from '@/records/purchase';
import { showNativeAlert } from '@/utils/toast';
import { calulateBill, chargedCards, shippingInfoOf, type BillInput } from './bill';
import { isRestrictedGiftCard } from './giftCardRules';
import { selectedOf, skusOf } from './lineValues';
import { useCoupons, type CouponOptions } from './useCoupons';

/** Options for carts that have their own rules for coupons, gift cards and coins. */
export type BillRules = Pick<CouponOptions, 'checksOnce'> & Pick<BillInput, 'takesAnyCard' | 'billCoinPercent'>;

type BillChoices = CouponOptions &
  BillRules &
  Pick<BillInput, 'lines' | 'isLoyalty' | 'referralGift' | 'membershipPrice' | 'promoExcluded' | 'coinPercentages' | 'coinBalance' | 'walletBalance'>;

/** The applied gift cards, and the SKUs that were selected when one was last added or removed. */
type Cards = { cards: AppliedGiftCard[]; skus: string[] };
const NO_CARDS: Cards = { cards: [], skus: [] };
const CARDS_GONE = 'The gift cards were taken off, as a piece that they were applied to is gone. You can apply them again.';

/** The coupon, the gift cards and the bill of a cart. The bill is calculated at each render, so it always matches its input. */
export function useBill({ freeGiftCode, byobDiscountData, checksOnce, ...choices }: BillChoices) {
  const { shippingCharges, gift_card_config: giftCardConfig } = useStatics();
  const zennoPercentage = useZennoPercentage();
  const zennoCashbackPercentage = useZennoCashbackPercentage();
  const coupon = useCoupons(choices.lines, { freeGiftCode, byobDiscountData, checksOnce });
  const [{ cards, skus }, setCards] = useState(NO_CARDS);
  const [removals, setRemovals] = useState(0);
  useEffect(() => {
    if (removals) showNativeAlert(CARDS_GONE);
  }, [removals]);

  const billInput: BillInput = {
    ...choices,
    shippingInfo: shippingInfoOf(shippingCharges),
    zennoPercentage,
    zennoCashbackPercentage,
    discountData: coupon.discountData,
    giftCards: cards,
    giftCardConfig,
  };
  const billData = calulateBill(billInput);

  // Remove the gift cards when a piece is removed that they were applied to.
  const selected = selectedOf(choices.lines);
  const selectedSkus = skusOf(selected);
  if (!choices.takesAnyCard && cards.length > 0 && skus.some((sku) => !selectedSkus.includes(sku))) {
    setCards(NO_CARDS);
    setRemovals(removals + 1);
  }

  const isRestricted = ({ code }: AppliedGiftCard) => !choices.takesAnyCard && isRestrictedGiftCard(code, giftCardConfig);
  const handleGiftCard = (card: AppliedGiftCard) => {
    setCards((now) => ({ cards: [...now.cards.filter(({ code }) => code !== card.code), card], skus: selectedSkus }));
    if (!isRestricted(card) || !(coupon.discountData || coupon.couponLoading)) return;
    showNativeAlert('A restricted gift card has been applied. Coupon discount has been removed.');
    coupon.handleDiscountCode(null);
  };
  const removeGiftCard = (removed: string) => setCards((now) => ({ cards: now.cards.filter(({ code }) => code !== removed), skus: selectedSkus }));

  return {
    billData,
    savings: savingsOf(billData),
    /** The input for `buildCheckoutData`. */
    billInput,
    coupon,
    /** A gift card is applied that can't be combined with a coupon, so no coupon must be offered. */
    hasRestrictedCard: cards.some(isRestricted),
    /** The props of `CouponModal` except `visible` and `onClose`. */
    couponSheet: {
      coupons: coupon.coupons,
      awaitsOffers: coupon.awaitsOffers,
      total: billData.initialTotalAmount ?? 0,
      currentCode: coupon.discountData?.name ?? null,
      discountPayload: coupon.discountPayload,
      onSelect: coupon.handleDiscountCode,
    },
    /** The props of `GiftCardModal` except `visible` and `onClose`. */
    giftCardSheet: {
      appliedCards: chargedCards(billInput),
      cart: selected,
      maxRedeemable: billData.totalAmount - billData.shipping,
      onApply: handleGiftCard,
      onDelete: removeGiftCard,
    },
  };
}

export type Money = ReturnType<typeof useBill>;
