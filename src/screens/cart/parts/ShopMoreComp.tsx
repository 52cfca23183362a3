/*
 * Shows a bar that urges the shopper to buy more from one collection, or tells her that its coupon
 * can now be applied. `useShopMore` first checks that a coupon is promoted for this cart, then
 * asks which selected products belong to the collection and passes only their subtotal to
 * `checkShopMoreEligibility`. An invitation leaves a stored flag behind, and the unlocked text
 * needs that flag. The bar renders nothing while there is no offer to show.
 */
import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { dataOf } from '@/api/answers';
import { ProductApi } from '@/api/products';
import { AppText, Span } from '@/components/AppText';
import { useOptional } from '@/components/async';
import { Sweep } from '@/components/timers/AnimatedCircle';
import { useStatics, type ShopMoreSettings } from '@/config/homeStatics';
import { KEYS } from '@/config/storageKeys';
import { subtotalOf } from '@/features/cart/lineValues';
import { getPinkInnerProgressIcon } from '@/icons/library/offers';
import { keyValue } from '@/platform/keyValue';
import { nativeMotion } from '@/platform/motion';
import { SvgText } from '@/platform/SvgText';
import type { CartItem } from '@/records';
import type { CouponEntry } from '@/records/purchase';
import { LINE, PINK } from '@/utils/colors';
import { isAmong } from '@/utils/ids';
import { getDynamicWidth, responsiveWidth } from '@/utils/sizing';
import { checkShopMoreEligibility, promotedCoupon } from './shopMore';

const SIDE = responsiveWidth(8);
/**
 * Leaves a ring that is `responsiveWidth(1.2)` thick on either side of the white disc.
 */
const HOLE = SIDE - 2 * responsiveWidth(1.2);

function ProgressCircleShopMore({ progress }: { progress: number }) {
  // Starts empty on each mount. `ShopMoreComp` keys the circle by `triggered`, so it fills from 0
  // again when the goal is reached.
  const [fill] = useState(() => new Animated.Value(0));
  // `progress` is a percentage but the sweep takes a share: 25 becomes 0.25. A new value animates
  // on from wherever the fill is.
  useEffect(() => Animated.timing(fill, { toValue: progress / 100, duration: 500, useNativeDriver: nativeMotion }).start(), [fill, progress]);
  return (
    <View style={styles.middle}>
      <View style={styles.track}>
        <Sweep progress={fill} size={SIDE} fill={PINK} />
      </View>
      <View style={[styles.middle, styles.hole]}>
        <SvgText xml={getPinkInnerProgressIcon()} width={SIDE / 2} height={SIDE / 2} />
      </View>
    </View>
  );
}

type ShopMoreCompProps = { selected: CartItem[]; coupons: CouponEntry[] };

/**
 * Has no `collection_id`, so `promotedCoupon` returns undefined and no bar appears.
 */
const NO_SETTINGS: ShopMoreSettings = {};

function useShopMore({ selected, coupons }: ShopMoreCompProps) {
  const settings = useStatics().shop_more_coupon_data ?? NO_SETTINGS;
  const isPromoted = !!promotedCoupon(settings, coupons);
  const product_ids = selected.map(({ id }) => id);
  const ask = () => dataOf(ProductApi.getProductsInCollection({ product_ids, collection_id: settings.collection_id ?? '' }));
  // Sorting gives the same key for the same products in another order, and a new quantity doesn't
  // change the key either. Until the answer is there, `included` is empty and no line counts.
  const { included_products: included = [] } = useOptional(isPromoted ? [...product_ids].sort().join() : null, ask, {}).data;
  const offer = isPromoted ? checkShopMoreEligibility(settings, subtotalOf(selected.filter(({ id }) => isAmong(id, included)))) : null;

  // False for a missing offer as well as for a triggered one.
  const isInvited = offer?.triggered === false;
  useEffect(() => {
    // Remembers the invitation for the moment when the subtotal leaves the range. If storing
    // fails, the bar still shows the invitation.
    if (isInvited) keyValue.set(KEYS.wasInActivationRange, 'true').catch(() => undefined);
  }, [isInvited]);
  const wasInvited = useOptional(`${isInvited}`, () => keyValue.get(KEYS.wasInActivationRange), '').data === 'true';
  // With a range of 500 to 900 and a goal of 999, a cart that goes from 600 to 1000 gets the
  // unlocked text. One that starts at 1000 gets nothing unless the flag was stored earlier.
  return isInvited || wasInvited ? offer : null;
}

const Strong = ({ children }: { children: string }) => (
  <Span font="demi" color={PINK}>
    {children}
  </Span>
);

/** Above the checkout button: how much more to buy from a collection to get its coupon. */
export function ShopMoreComp(props: ShopMoreCompProps) {
  const offer = useShopMore(props);
  if (!offer) return null;
  const discount = <Strong>{`₹${offer.discount_amount}`}</Strong>;
  return (
    <View style={styles.bar}>
      <ProgressCircleShopMore key={String(offer.triggered)} progress={offer.progress} />
      {offer.triggered ? (
        <AppText size={13} style={styles.words}>
          FLAT {discount} off Unlocked! Apply <Strong>{offer.trigger_offer_code}</Strong>
        </AppText>
      ) : (
        <AppText size={13} style={styles.words}>
          Shop for <Strong>{`₹${offer.shop_more_amount}`}</Strong> more to get Extra {discount} or more off
        </AppText>
      )}
    </View>
  );
}

/**
 * `hole` lies over the middle of `track`, so that only a ring of the sweep stays visible. The
 * rotation of `track` moves the point where the sweep begins.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingVertical: 8,
    paddingHorizontal: getDynamicWidth(16),
    backgroundColor: '#FFFCE8',
  },
  middle: { alignItems: 'center', justifyContent: 'center' },
  track: { width: SIDE, height: SIDE, overflow: 'hidden', borderRadius: SIDE / 2, backgroundColor: LINE, transform: [{ rotate: '215deg' }] },
  hole: { position: 'absolute', width: HOLE, height: HOLE, borderRadius: HOLE / 2, backgroundColor: 'white' },
  words: { flex: 1 },
});
