/*
 * Lays out what stands below the cart's lines, from the coupon down to the bill and the cashback.
 * Conditions on `cart` decide about the payment and membership sections, and two sections also
 * depend on a remote flag, while the bill is always drawn. Changes go out through the setters of
 * `cart`, and the new values come back through the same prop.
 */
import { StyleSheet, View } from 'react-native';
import { SupportButton } from '@/components/buttons';
import { useRemoteConfig } from '@/config/remoteConfig';
import { BillDetails, OstraCashbackComp } from '@/features/bill';
import { CartDynamicContent } from '@/features/sections';
import { GiftBoxIcon } from '@/icons/features/menu';
import { useAppSelector } from '@/store';
import { GREY, MIST } from '@/utils/colors';
import type { Cart } from '../useCart';
import { CartWalletComp } from './CartWalletComp';
import { CouponBlock, savedText } from './CouponBlock';
import { MembershipCheckbox } from './MembershipCheckbox';
import { TavinBenefit } from './TavinBenefit';

/**
 * One shared array, so that a buy-now cart passes the same reference in each render. A literal
 * `[]` in the JSX would be a new prop value every time.
 */
const NONE: never[] = [];

const Divider = () => <View style={styles.divider} />;

/** The sections that the server composes. */
export function MorePieces({ cart, pageName }: { cart: Cart; pageName?: string }) {
  const wishes = useAppSelector((state) => state.cart.wishlistItems);
  return (
    cart.wasOpen && (
      <CartDynamicContent
        pageName={pageName}
        addonItems={cart.isBuyNow ? NONE : cart.candleProds}
        addonTitle={cart.candleTitle}
        wishlistItems={wishes}
        updateCart={cart.updateCart}
        removeOos
      />
    )
  );
}

/** Below the lines: coupon, gift card, wallet and membership, then the bill. */
export function CartListFooterComp({ cart }: { cart: Cart }) {
  const { billData, isLoyalty, variant } = cart;
  const { show_tavin_benfit_comp, show_loyalty_benefit_cart } = useRemoteConfig();
  // A single line with `afterSellItem` hides the coupon for the whole cart. The gift card row has
  // its own conditions and stays.
  const hideCoupon = isLoyalty || cart.hasRestrictedCard || cart.lines.some(({ afterSellItem }) => afterSellItem);
  // A gift card amount of 0 spreads null, which adds no props, so the row shows only its title.
  // The wallet can't be switched on for a total of 0 unless the variant has `hasWalletAtZero`.
  return (
    <>
      <Divider />
      {!hideCoupon && <CouponBlock cart={cart} />}
      {cart.enabledGateways.qwickcilver && !isLoyalty && (
        <SupportButton
          icon={() => <GiftBoxIcon width={24} height={24} color={GREY} />}
          title="Redeem RUVO Gift Card"
          {...(billData.giftCardAmount ? savedText(billData.giftCardAmount) : null)}
          onPress={() => cart.setSheet('giftCards')}
        />
      )}
      {cart.walletEnabled && (
        <CartWalletComp active={cart.useWallet} setActive={cart.setUseWallet} canPay={variant.hasWalletAtZero || billData.totalAmount !== 0} />
      )}
      {variant.hasTavinBenefit && show_tavin_benfit_comp === 'yes' && <TavinBenefit />}
      {cart.offersMembership && (
        <>
          <Divider />
          <MembershipCheckbox value={cart.membershipAdded} onChange={cart.toggleMembership} />
        </>
      )}
      {!cart.hasSpecialLine && <MorePieces cart={cart} />}
      <Divider />
      <BillDetails data={billData} />
      {show_loyalty_benefit_cart === 'yes' && <OstraCashbackComp cashback={billData.cashbackAmount} />}
    </>
  );
}

const styles = StyleSheet.create({ divider: { height: 4, backgroundColor: MIST } });
