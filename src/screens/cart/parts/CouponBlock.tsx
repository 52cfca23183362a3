/*
 * Shows the cart's coupon as a card or as a plain row, and plays confetti when another one is
 * accepted. The card needs the remote flag and a best or applied coupon. Both forms remove a
 * coupon by calling `coupon.handleDiscountCode` with null. Their success text comes from the bill,
 * through `appliedText`, and not from the coupon state.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SupportButton } from '@/components/buttons';
import { useRemoteConfig } from '@/config/remoteConfig';
import { CelebrationAnimation } from '@/icons/animations';
import { CouponOfferIcon } from '@/icons/features/menu';
import { Animation } from '@/platform/Animation';
import { GREY, PALE_PINK } from '@/utils/colors';
import { responsiveWidth } from '@/utils/sizing';
import type { Cart } from '../useCart';
import { BestCouponComp } from './BestCouponComp';

export const savedText = (amount: number) => ({ subTitle: 'Congratulations, you saved', greenSubText: `₹${amount}!` });

function appliedText({ billData: { discount_code: code, discounts = 0 }, params }: Cart) {
  // Null makes the plain row offer a coupon instead of showing one as applied.
  if (typeof code !== 'string') return null;
  // The amount is named only for a positive discount whose code isn't the box's own. Code A with a
  // discount of 150 reads "you saved ₹150!"; with a discount of 0, or when A is the box's code,
  // the text names A instead.
  return discounts > 0 && params.byobDiscountData?.code !== code
    ? savedText(discounts)
    : { subTitle: 'Congratulations, code applied', greenSubText: code };
}

/** Plays once over the coupon, and lets taps through. */
function Celebration() {
  // Set when the animation ends, which unmounts it. The `key` in `CouponBlock` mounts a fresh copy
  // for the next accepted coupon, and this starts at false again.
  const [isOver, setOver] = useState(false);
  return (
    !isOver && (
      <View style={styles.overlay}>
        <Animation source={CelebrationAnimation} autoPlay onEnd={() => setOver(true)} style={styles.confetti} />
      </View>
    )
  );
}

/** Opens the coupons: a plain row, or a card with the best coupon. */
export function CouponBlock({ cart }: { cart: Cart }) {
  const { coupon } = cart;
  const { show_best_coupon, disable_coupon_animation } = useRemoteConfig();
  // Keeps the count from the first render, because `useState` ignores its argument later. With 2
  // accepted coupons at mount nothing plays until the count reaches 3.
  const [countBefore] = useState(coupon.acceptedCount);
  const applied = appliedText(cart);
  // For a box this replaces the best coupon's code and its description. Without the data, a box
  // uses the coupon state like other carts.
  const box = cart.isByob ? cart.params.byobDiscountData : null;
  const viewAll = () => cart.setSheet('coupons');
  return (
    <View>
      {show_best_coupon === 'yes' && (coupon.couponItem || coupon.discountData) ? (
        <BestCouponComp
          best={box ? box.code : coupon.couponItem?.name}
          applied={coupon.discountData?.name}
          appliedText={applied}
          describe={(name) =>
            box ? `Get Rs. ${box.price ?? 0} OFF on this order` : coupon.couponInfoTextMap[name] && `${coupon.couponInfoTextMap[name]} on this order`
          }
          loading={coupon.couponLoading}
          onSelect={coupon.handleDiscountCode}
          viewAllPress={viewAll}
        />
      ) : (
        <SupportButton
          icon={() => <CouponOfferIcon width={24} height={24} clr={GREY} />}
          title={applied ? 'Coupon Applied' : 'Apply Coupon'}
          {...applied}
          backgroundColor={PALE_PINK}
          active={!!applied}
          loading={coupon.couponLoading}
          onPress={viewAll}
          onRemove={() => coupon.handleDiscountCode(null)}
        />
      )}
      {coupon.acceptedCount > countBefore && disable_coupon_animation !== 'true' && <Celebration key={coupon.acceptedCount} />}
    </View>
  );
}

const styles = StyleSheet.create({
  overlay: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', overflow: 'hidden', pointerEvents: 'none' },
  confetti: { width: responsiveWidth(130), height: responsiveWidth(130) },
});
