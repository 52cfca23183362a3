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

/** Where a cart's money goes other ways than the usual. */
export type BillRules = Pick<CouponOptions, 'checksOnce'> & Pick<BillInput, 'takesAnyCard' | 'billCoinPercent'>;

type BillChoices = CouponOptions &
  BillRules &
  Pick<BillInput, 'lines' | 'isLoyalty' | 'referralGift' | 'membershipPrice' | 'promoExcluded' | 'coinPercentages' | 'coinBalance' | 'walletBalance'>;

/** With the SKUs that were selected when the list last changed. */
type Cards = { cards: AppliedGiftCard[]; skus: string[] };
const NO_CARDS: Cards = { cards: [], skus: [] };
const CARDS_GONE = 'The gift cards were taken off, as a piece that they were applied to is gone. You can apply them again.';

/** A cart's money: its coupon, its gift cards and the bill, which is never older than what it is given. */
export function useBill({ freeGiftCode, byobDiscountData, checksOnce, ...choices }: BillChoices) {
  const { shippingCharges, gift_card_config: giftCardConfig } = useStatics();
  const zennoPercentage = useZennoPercentage();
  const zennoCashbackPercentage = useZennoCashbackPercentage();
  const coupon = useCoupons(choices.lines, { freeGiftCode, byobDiscountData, checksOnce });
  const [{ cards, skus }, setCards] = useState(NO_CARDS);
  const [losses, setLosses] = useState(0);
  useEffect(() => {
    if (losses) showNativeAlert(CARDS_GONE);
  }, [losses]);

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

  // Cards go when a piece that they were applied to goes.
  const selected = selectedOf(choices.lines);
  const selectedSkus = skusOf(selected);
  if (!choices.takesAnyCard && cards.length > 0 && skus.some((sku) => !selectedSkus.includes(sku))) {
    setCards(NO_CARDS);
    setLosses(losses + 1);
  }

  const isRestricted = ({ code }: AppliedGiftCard) => !choices.takesAnyCard && isRestrictedGiftCard(code, giftCardConfig);
  const handleGiftCard = (card: AppliedGiftCard) => {
    setCards((now) => ({ cards: [...now.cards.filter(({ code }) => code !== card.code), card], skus: selectedSkus }));
    if (!isRestricted(card) || !(coupon.discountData || coupon.couponLoading)) return;
    showNativeAlert('A restricted gift card has been applied. Coupon discount has been removed.');
    coupon.handleDiscountCode(null);
  };
  const removeGiftCard = (gone: string) => setCards((now) => ({ cards: now.cards.filter(({ code }) => code !== gone), skus: selectedSkus }));

  return {
    billData,
    savings: savingsOf(billData),
    /** For `buildCheckoutData`. */
    billInput,
    coupon,
    /** No coupon is offered then. */
    hasRestrictedCard: cards.some(isRestricted),
    /** `CouponModal` takes these beside `visible` and `onClose`. */
    couponSheet: {
      coupons: coupon.coupons,
      total: billData.initialTotalAmount ?? 0,
      currentCode: coupon.discountData?.name ?? null,
      discountPayload: coupon.discountPayload,
      onSelect: coupon.handleDiscountCode,
    },
    /** `GiftCardModal` likewise. */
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
