/*
 * Loads the coupons of a product and lists them on a card, below an optional strip about coins.
 * The first offers are active from the start, and one fold for the whole list activates the rest.
 * This component holds which offer was copied last and reports copying and sign-in presses, while
 * each item keeps its own fold.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { GOOGLE_EVENT, MO_ENGAGE_EVENT, sendGenericEvent } from '@/analytics/events';
import { AppText } from '@/components/AppText';
import { useLoaded } from '@/components/async/useLoaded';
import type { ProductMini } from '@/records';
import type { CouponEntry } from '@/records/purchase';
import { useCoins } from '@/store/selectors';
import { MUTED, PINK } from '@/utils/colors';
import { getDynamicWidth } from '@/utils/sizing';
import { copyCode } from '../copyCode';
import { useFold } from '../folding';
import { CARD } from '../looks';
import { getCoupons } from './offerRules';
import { PromoDiscountComp } from './PromoDiscountComp';
import { OFFER_FRAME, SpecialOfferItem } from './SpecialOfferItem';

/** How many offers are shown before the shopper presses "more offers". */
const FIRST = 2;

type SpecialOffersProps = {
  basicDetails: ProductMini;
  price: number;
  isGuest?: boolean;
  onLoginPress?: () => void;
  showPromoOffer?: boolean;
};

/** The offers for a product: coins and coupons. Nothing is applied here; the shopper copies a code and enters it at the checkout. */
export function SpecialOffers({ basicDetails, price, isGuest = false, onLoginPress, showPromoOffer = false }: SpecialOffersProps) {
  const { id, title } = basicDetails;
  // Until there is data the list is empty, so the card stays away unless the coin strip gives it a
  // reason to show. `getCoupons` turns a failed request into an empty part of the list.
  const offers = useLoaded(String(id), () => getCoupons(id)).data ?? [];
  const hasCoins = useCoins() > 0;
  const { isOpen, toggle } = useFold();
  // The index of the offer copied last; -1 matches none. As there is one index for the list,
  // copying a second offer takes the "Copied" label off the first.
  const [copiedIndex, setCopiedIndex] = useState(-1);
  // Coins alone are enough for the card only if the parent asked for the coin strip. The hooks
  // above have to run before this return.
  if (!offers.length && !(showPromoOffer && hasCoins)) return null;

  const report = (event: string, { name }: CouponEntry) =>
    sendGenericEvent([GOOGLE_EVENT, MO_ENGAGE_EVENT], event, { productName: title, productId: id, couponCode: name });
  // The press is reported before the copying starts, so a failed copy is counted too. The label
  // changes only once `copyCode` has succeeded.
  const copy = async (offer: CouponEntry, index: number) => {
    report('CouponCodeCopy', offer);
    if (await copyCode(offer.name ?? '')) setCopiedIndex(index);
  };
  // Reached only from a locked offer, which means a guest and a coupon marked `login_only`.
  const signIn = (offer: CouponEntry) => {
    onLoginPress?.();
    report('CouponCodeLoginPress', offer);
  };

  return (
    <View style={styles.card}>
      <AppText role="heading" font="demi" size={18}>
        {'Offers For You  '}
        <AppText size={12} color={MUTED}>
          (Can Be Applied At Checkout)
        </AppText>
      </AppText>
      {showPromoOffer && <PromoDiscountComp price={price} isGold={basicDetails.jewellery_type === 'gold'} showMoreText={offers.length > 0} />}
      {offers.map((offer, index) => (
        <SpecialOfferItem
          key={index}
          item={offer}
          isActive={isOpen || index < FIRST}
          isLocked={isGuest && !!offer.login_only}
          copied={index === copiedIndex}
          handleCopy={() => copy(offer, index)}
          onLogin={() => signIn(offer)}
        />
      ))}
      {offers.length > FIRST && (
        <Pressable role="button" aria-expanded={isOpen} onPress={toggle} style={[styles.toggle, !isOpen && OFFER_FRAME]}>
          <AppText font="demi" color={PINK}>
            {isOpen ? 'Close' : `+${offers.length - FIRST} more offers`}
          </AppText>
          <View style={[styles.underline, { width: isOpen ? '12%' : '30%' }]} />
        </Pressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { ...CARD, gap: getDynamicWidth(10), padding: getDynamicWidth(14) },
  toggle: { alignItems: 'center', gap: 2, paddingVertical: getDynamicWidth(10) },
  underline: { height: 1, backgroundColor: PINK },
});
