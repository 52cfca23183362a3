/*
 * Draws what stands above the cart's lines: the savings, the free gift or its placeholder, the
 * count of items and, for a box, a title with a picture. The count is computed once in
 * `CartListHeaderComp` and handed to `BoxHeader`, so both places show the same number. Whether the
 * gift is claimed is kept in `cart.coupon`, and this header only passes the value and its setter
 * on.
 */
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { HeaderButton } from '@/components/headers/HeaderButton';
import { CachedImage } from '@/components/pictures';
import { useRemoteConfig } from '@/config/remoteConfig';
import { SavingsBox } from '@/features/bill';
import { CloseIcon } from '@/icons/CloseIcon';
import { useGo } from '@/navigation/go';
import { GREY, INK, MIST } from '@/utils/colors';
import { formatIndianCurrency } from '@/utils/format';
import { getDynamicWidth, responsiveWidth } from '@/utils/sizing';
import type { Cart } from '../useCart';
import { FreeGift, FreeGiftPlaceholder } from './FreeGift';

/**
 * `count` already includes the free gifts, so it can be higher than the number of products in the
 * box.
 */
function BoxHeader({ count, picture }: { count: number; picture?: string }) {
  const go = useGo();
  return (
    <>
      <View style={styles.boxTitles}>
        <View style={styles.words}>
          <AppText role="heading" font="demi" size={18} numberOfLines={2}>
            Build Your Own Box
          </AppText>
          <AppText color={GREY} numberOfLines={2}>{`Your Gift Box Contains (${count} items)`}</AppText>
        </View>
        <HeaderButton label="Close" onPress={go.back} hitSlop={12}>
          <CloseIcon clr={INK} size={22} />
        </HeaderButton>
      </View>
      <CachedImage uri={picture} contentFit="fill" style={styles.boxPicture} />
    </>
  );
}

/** Above the lines: the savings, the free gift and the number of lines. */
export function CartListHeaderComp({ cart }: { cart: Cart }) {
  const { isLoyalty, isByob, freeGiftInfo, coupon } = cart;
  // The flag and the variant must both allow a selection, and a box always gets the plain count.
  const countsSelected = useRemoteConfig().item_check_cart_Ui === 'yes' && cart.variant.hasSelection && !isByob;
  // Gifts are added to both sides of the count, as if they were selected. With 2 of 3 lines
  // selected and a referral gift the text is "3/4 Items Selected".
  const gifts = (cart.referralGift ? 1 : 0) + (coupon.freeProduct ? 1 : 0);
  // `??` passes over only null and undefined, so an empty `boxRows` still replaces `lines` and
  // counts as 0.
  const count = (cart.boxRows ?? cart.lines).length + gifts;
  return (
    <>
      {!isLoyalty && <SavingsBox savings={formatIndianCurrency(cart.savings, false)} isZennoMember={cart.isZennoMember} />}
      {cart.freeGiftActive && freeGiftInfo && (
        <FreeGift
          offer={freeGiftInfo}
          currentAmount={cart.billData.totalWithoutTransactions ?? 0}
          offerUnlocked={coupon.offerUnlocked}
          setOfferUnlocked={coupon.setOfferUnlocked}
        />
      )}
      {cart.awaitsFreeGift && <FreeGiftPlaceholder />}
      <View style={[styles.count, !isLoyalty && styles.ruled]}>
        <AppText role="heading" font="demi">
          {countsSelected ? `${cart.selected.length + gifts}/${count} Items Selected` : `Items (${count})`}
        </AppText>
      </View>
      {isByob && <BoxHeader count={count} picture={cart.params.byobImage} />}
    </>
  );
}

/**
 * Shared by the count and the box titles, which keeps their left edges aligned.
 */
const SIDE = getDynamicWidth(16);

const styles = StyleSheet.create({
  count: { paddingTop: 14, paddingHorizontal: SIDE },
  ruled: { borderTopWidth: 4, borderTopColor: MIST },
  boxTitles: { flexDirection: 'row', alignItems: 'flex-start', padding: SIDE },
  words: { flex: 1, gap: 4 },
  boxPicture: { width: '100%', height: responsiveWidth(50) },
});
